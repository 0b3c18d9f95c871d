export * from './lib/icon/icon.component';
export * from './lib/input-list/input-list.component';
export * from './lib/list-modal/list-modal.component';
export type { TextValueItem } from './lib/list-modal/text-value-item';
export * from './lib/pay-alert';
export * from './lib/pay-input-list/pay-input-list.component';
export type { CodeDescItem } from './lib/pay-list-modal/code-desc-item';
export * from './lib/pay-list-modal/pay-list-modal.component';
export * from './lib/qo-alert';

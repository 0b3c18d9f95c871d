export * from './lib/icon/icon-button.component';
export * from './lib/countdown/countdown';
export * from './lib/icon/icon.component';
export * from './lib/pay-alert';
export * from './lib/qo-alert';

export * from './lib/icon/icon.component';
export * from './lib/pay-alert';
export * from './lib/pay-keyboard/pay-keyboard.component';
export * from './lib/qo-alert';
export * from './lib/qo-button/qo-button.component';
export * from './lib/qo-keyboard/qo-keyboard.component';

export * from './lib/bottom-overlay/bottom-overlay.component';
export * from './lib/icon/icon.component';
export * from './lib/page-overlay/page-overlay.component';
export * from './lib/pay-alert';
export * from './lib/qo-alert';
export * from './lib/sheet/modal.directive';
export * from './lib/sheet/pull.directive';

export * from './qo-alert.module';
export * from './qo-alert.service';

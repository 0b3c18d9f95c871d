export * from './alert.model';
export * from './pay-alert.component';
export * from './pay-alert.module';
export * from './pay-alert.service';

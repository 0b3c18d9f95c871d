export * from './countdown-circle.component';
export * from './countdown-circle.module';
export * from './otp-counter';

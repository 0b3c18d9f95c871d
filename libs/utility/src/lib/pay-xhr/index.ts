export * from './endpoint';
export * from './payload';
export * from './pay-xhr.module';
export * from './pay-xhr.service';
export * from './pay-xhr-response.status';
export * from './refusal-texts';
export { ReplyAlerts } from './reply-alerts';
export * from './xhr-host';
export * from './when-answered';

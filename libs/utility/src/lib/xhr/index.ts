export * from './xhr.module';
export * from './xhr.service';

export * from './broadcast.service';

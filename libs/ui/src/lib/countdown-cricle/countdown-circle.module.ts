/*
 * Lets code built on NgModules import the standalone countdown ring.
 */
import { NgModule } from '@angular/core';
import { CountdownCircleComponent } from './countdown-circle.component';

@NgModule({ imports: [CountdownCircleComponent], exports: [CountdownCircleComponent] })
export class CountdownCircleModule {}

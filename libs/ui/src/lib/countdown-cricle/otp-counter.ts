import { InjectionToken } from '@angular/core';

/** The length in seconds of a countdown that is given none of its own. */
export const OTP_COUNTER = new InjectionToken<number>('OTP_COUNTER');

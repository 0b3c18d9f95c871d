import { Component } from '@angular/core';
@Component({ selector: 'orva-otpToken', standalone: false, template: '' })
export class OtptokenComponent {}

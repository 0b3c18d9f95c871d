import { Component } from '@angular/core';
import { RouterOutlet } from '@angular/router';

/** The ground on which the screens before the login stand. */
@Component({
  selector: 'qo-auth',
  imports: [RouterOutlet],
  template: `<div class="ground"><router-outlet /></div>`,
  styleUrl: './authenticate.component.scss',
})
export class AuthenticateComponent {}

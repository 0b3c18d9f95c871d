/*
 * Asks the back end to start the reset of a forgotten password, for the user name given and the
 * device in hand. The reply may carry the authentication by which the customer goes on.
 */
import { inject, Service } from '@angular/core';
import { DeviceService, oneAtATime, XhrService } from '@quorvin-mobile/utility';
import { Observable } from 'rxjs';
import { AuthenticationReply } from '../services/authentication-info';

@Service()
export class ForgotPasswordService {
  private readonly xhr = inject(XhrService);
  private readonly device = inject(DeviceService);
  private readonly once = oneAtATime();

  prepareForgotPass({
    formData,
  }: {
    formData: { username: string };
  }): Observable<AuthenticationReply> {
    const body = {
      codeVersion: '',
      deviceId: this.device.getDeviceUUID(),
      platform: this.device.getDevicePlatform(),
      username: formData.username,
    };
    // The request is handed over as a function, so the guard decides whether it is made at all.
    return this.once(() => this.xhr.call({ endPoint: 'users/forgot-password/prepare', body }));
  }
}

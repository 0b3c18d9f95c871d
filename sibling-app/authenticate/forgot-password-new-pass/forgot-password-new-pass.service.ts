import { inject, Service } from '@angular/core';
import { oneAtATime, XhrService } from '@quorvin-mobile/utility';
import { Observable } from 'rxjs';
import { AuthenticationReply } from '../services/authentication-info';

type NewPassword = {
  functionId?: string;
  transactionId?: string;
  formData: { password: string; confirmPassword: string };
};

@Service()
export class ForgotPasswordNewPassService {
  private readonly xhr = inject(XhrService);
  private readonly once = oneAtATime();

  /** The back end compares the two passwords. */
  forgotNewPass(options: NewPassword): Observable<AuthenticationReply> {
    const { functionId, transactionId, formData } = options;
    const endPoint = 'users/forgot-password/submit-new-password';
    const body = {
      functionId,
      transactionId,
      newPassword: formData.password,
      confirmedPassword: formData.confirmPassword,
    };
    return this.once(() => this.xhr.call({ method: 'PUT', endPoint, body }));
  }
}

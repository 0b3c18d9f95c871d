import { inject, Service } from '@angular/core';
import { oneAtATime, Reply, XhrService } from '@quorvin-mobile/utility';
import { Observable } from 'rxjs';

type Verification = { transactionId?: string; type?: string; info: string; functionId?: string };

@Service()
export class ForgotPasswordVerificationService {
  private readonly xhr = inject(XhrService);
  private readonly once = oneAtATime();

  verify({ transactionId, type, info, functionId }: Verification): Observable<Reply> {
    const endPoint = 'users/forgot-password/second-level-authentication';
    const body = { transactionId, type, info, functionId };
    return this.once(() => this.xhr.call({ endPoint, body }));
  }
}

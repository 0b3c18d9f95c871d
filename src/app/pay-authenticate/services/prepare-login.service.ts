import { inject, Service } from '@angular/core';
import { AuthenticateTokenService, PayXhrService, Reply } from '@quorvin-mobile/utility';
import { Observable } from 'rxjs';
import { PaySharedDataService } from '../../pay-shared/services/pay-shared-data.service';

export type PreparedLogin = { passwordEncryptionKey: string; passwordEncryptionPrefix: string };

/** Opens a fresh session at the bank. Stands alone because the start needs nothing else of the login. */
@Service()
export class PrepareLoginService {
  private readonly xhr = inject(PayXhrService);
  private readonly token = inject(AuthenticateTokenService);
  private readonly shared = inject(PaySharedDataService);

  /** Without the busy overlay at the start of the application, where nobody waits for it yet. */
  quorvinPayPrepareLogin(spinEnabled = false): Observable<Reply<PreparedLogin>> {
    this.token.resetToken();
    return this.xhr.call<PreparedLogin>({
      endPoint: 'authentication/v1/login/prepare',
      body: this.shared.deviceInfo(),
      spinEnabled,
      movesMoney: false,
    });
  }
}

import { Location } from '@angular/common';
import { Component, DestroyRef, inject, signal } from '@angular/core';
import { succeeded, whenAnswered } from '@quorvin-mobile/utility';
import { accountRows } from '../local-rows';
import { LocalTransferService } from '../services/local-transfer.service';

/** Another nickname for a saved beneficiary. Everything else stays as it is. */
@Component({
  selector: 'local-transfer-edit-beneficiary',
  standalone: false,
  templateUrl: './edit-beneficiary.component.html',
})
export class EditLocalBeneficiaryferComponent {
  private readonly service = inject(LocalTransferService);
  private readonly location = inject(Location);
  private readonly destroyed = inject(DestroyRef);
  private readonly benef = this.service.currentBenef();

  protected readonly blocks = [{ rows: accountRows(this.benef).slice(0, 3) }];
  protected readonly newNickname = signal(this.benef.nickname ?? '');
  /** Until the customer has typed. */
  protected readonly disableNext = signal(true);

  protected changeNickname(nickname: string): void {
    this.newNickname.set(nickname);
    this.disableNext.set(!nickname);
  }

  protected save(): void {
    this.service
      .editLocalBeneficiaryNickname(this.benef.beneficiaryCode ?? '', this.newNickname())
      .subscribe(
        whenAnswered((reply) => {
          if (succeeded(reply) && !this.destroyed.destroyed) this.location.back();
        }),
      );
  }
}

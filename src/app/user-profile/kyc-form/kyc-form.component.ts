import { Location } from '@angular/common';
import { booleanAttribute, Component, inject, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { IconButtonComponent, QoButtonComponent } from '@quorvin-mobile/ui';
import { HeaderComponent } from '../../pay-shared/components/header/header.component';
import { UserProfileData } from '../services/user-profile-data';

/** What the profile forms have in common, as screens of their own and as steps in a sheet. */
@Component({
  selector: 'pay-kyc-form',
  imports: [HeaderComponent, IconButtonComponent, QoButtonComponent, TranslatePipe],
  templateUrl: './kyc-form.component.html',
  styleUrl: './kyc-form.component.scss',
  host: { '[attr.title]': 'null' },
})
export class KycFormComponent {
  private readonly location = inject(Location);
  protected readonly viewAsSteps = inject(UserProfileData).viewAsSteps;

  /** These two are text keys. */
  readonly title = input.required<string>();
  readonly step = input.required<string>();
  readonly hasStepBefore = input(false, { transform: booleanAttribute });
  readonly disabled = input(false);
  readonly submitted = output();

  protected goBack(): void {
    this.location.back();
  }
}

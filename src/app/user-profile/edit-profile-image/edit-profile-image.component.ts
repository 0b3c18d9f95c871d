import { Location } from '@angular/common';
import { Component, DestroyRef, inject, signal } from '@angular/core';
import { CameraRefused, choosePhoto, PhotoSource } from '@quorvin-mobile/utility';
import { LOCALSTORAGEENUM } from '../../pay-shared/enums/local-storage.keys.enum';
import { CustomerMessages } from '../../pay-shared/services/customer-messages.service';
import { storedText } from '../../pay-shared/services/stored-text';
import { UserProfileData } from '../services/user-profile-data';

/** Takes or chooses another photo of the customer. */
@Component({
  selector: 'orva-profileImage',
  standalone: false,
  templateUrl: './edit-profile-image.component.html',
  styleUrl: './edit-profile-image.component.scss',
})
export class EditProfileImageComponent {
  private readonly profile = inject(UserProfileData);
  private readonly location = inject(Location);
  private readonly destroyed = inject(DestroyRef);
  private readonly messages = inject(CustomerMessages);

  protected readonly showSources = signal(false);
  protected readonly stored = storedText(LOCALSTORAGEENUM.PROFILE_PHOTO);
  /** A data URL, once a photo is chosen. */
  protected readonly imgURL = signal('');

  /** After a cancelled choice the photo chosen before still counts. */
  protected choose(source: PhotoSource): void {
    choosePhoto(source).then(
      (photo) => this.imgURL.set(photo),
      (failure: unknown) => {
        if (failure instanceof CameraRefused)
          this.messages.askForPermission('CAMERA_PERM_ERR').subscribe();
      },
    );
  }

  protected uploadImage(): void {
    this.profile.updateProfileImage(this.imgURL()).subscribe(() => {
      if (!this.destroyed.destroyed) this.location.back();
    });
  }
}

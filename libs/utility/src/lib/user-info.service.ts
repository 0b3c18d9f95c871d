import { inject, Service } from '@angular/core';
import { DomSanitizer, SafeResourceUrl } from '@angular/platform-browser';
import { BehaviorSubject } from 'rxjs';

/** A customer of the sibling app; the picture comes as Base64 text. */
export type SiblingUser = {
  profileImage?: string | null;
  hasDefaultImage?: boolean;
  [member: string]: unknown;
};
export type ShownSiblingUser = Omit<SiblingUser, 'profileImage'> & {
  profileImage: SafeResourceUrl;
};

/** Who is logged in to the sibling app. */
@Service()
export class UserInfoService {
  private readonly sanitizer = inject(DomSanitizer);

  readonly USER_DATA$ = new BehaviorSubject<ShownSiblingUser | null>(null);

  setUserData(user?: SiblingUser | null): void {
    if (!user) return;
    user.hasDefaultImage = user.profileImage !== null && user.profileImage !== 'null';
    const address = `data:image/jpeg;base64,${user.profileImage}`;
    const profileImage = this.sanitizer.bypassSecurityTrustResourceUrl(address);
    this.USER_DATA$.next({ ...user, profileImage });
  }

  getUserData(): ShownSiblingUser | null {
    return this.USER_DATA$.value;
  }
}

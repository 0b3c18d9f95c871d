import { LOCALSTORAGEENUM } from '../../pay-shared/enums/local-storage.keys.enum';

const { APP_THEME, GIFTSNO, MOBILENUMBER, WALLETNUMBER } = LOCALSTORAGEENUM;

/** All other entries are about the owner, those of later features included. */
const OF_THE_PHONE = ['LANG', 'ONBOARDING_DONE', 'firstAppLaunch', 'LaunchTime', APP_THEME];

/** The next login on this phone is for this wallet. Nothing is left of an earlier owner. */
export function bindPhone(mobileNumber: string, walletNumber: string): void {
  if (localStorage.getItem(MOBILENUMBER) !== mobileNumber) forgetOwner();
  localStorage.setItem(MOBILENUMBER, mobileNumber);
  localStorage.setItem(WALLETNUMBER, walletNumber);
}

export function forgetOwner(): void {
  for (const key of Object.keys(localStorage))
    if (!OF_THE_PHONE.includes(key)) localStorage.removeItem(key);
  localStorage.setItem(GIFTSNO, '[]');
}

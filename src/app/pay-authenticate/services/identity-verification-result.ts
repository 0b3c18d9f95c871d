/** Whom the identity portal has recognised. Dates and gender stay as the bank's gateway writes them. */
export type IdentityVerificationResult = {
  userid?: string | number;
  englishFirstName?: string;
  englishFatherName?: string;
  englishGrandFatherName?: string;
  englishFamilyName?: string;
  englishName?: string;
  arabicFirstName?: string;
  arabicFatherName?: string;
  arabicGrandFatherName?: string;
  arabicFamilyName?: string;
  arabicName?: string;
  /** Of a citizen's identity card. */
  idExpiryDateGregorian?: string;
  idExpiryDateHijri?: string;
  /** Of a resident's permit. */
  iqamaExpiryDateGregorian?: string;
  iqamaExpiryDateHijri?: string;
  dob?: string;
  dobHijri?: string;
  gender?: string;
  nationalityCode?: string;
};

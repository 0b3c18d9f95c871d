export type SamplePerson = { displayName: string; mobileNumber: string };

/** Persons that the local bank knows, some of them with a wallet. */
export const SAMPLE_CONTACTS: SamplePerson[] = [
  { displayName: 'ريم الساير', mobileNumber: '0550001234' },
  { displayName: 'ماجد النخيلي', mobileNumber: '0550005678' },
  { displayName: 'هند الوادي', mobileNumber: '0550009012' },
  { displayName: 'Yousef Alharbi', mobileNumber: '0550003456' },
];

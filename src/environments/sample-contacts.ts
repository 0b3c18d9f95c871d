/** Sixteen persons for a browser. The local bank has wallets for the first eight. */
export const SAMPLE_CONTACTS = [
  { displayName: 'ريم الساير', numbers: ['0550001234'] },
  { displayName: 'ماجد النخيلي', numbers: ['0550005678'] },
  { displayName: 'هند الوادي', numbers: ['0550009012'] },
  { displayName: 'Yousef Alharbi', numbers: ['0550003456'] },
  { displayName: 'نورة العتيبي', numbers: ['0550007890'] },
  { displayName: 'Salem Alqahtani', numbers: ['0550002345'] },
  { displayName: 'عائشة الزهراني', numbers: ['0550006789'] },
  { displayName: 'Faris Alotaibi', numbers: ['0550000123'] },
  { displayName: 'عمر الشهري', numbers: ['0550004567'] },
  { displayName: 'Lina Aldosari', numbers: ['0550008901'] },
  { displayName: 'سارة المطيري', numbers: ['0550001357'] },
  { displayName: 'Khalid Alghamdi', numbers: ['0550002468'] },
  { displayName: 'منى الحربي', numbers: ['0550003579'] },
  { displayName: 'Badr Alshammari', numbers: ['0550004680'] },
  { displayName: 'جود البلوي', numbers: ['0550005791'] },
  { displayName: 'Huda Alanazi', numbers: ['0550006802'] },
];

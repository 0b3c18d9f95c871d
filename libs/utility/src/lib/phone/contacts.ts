import { Service } from '@angular/core';

export type PhoneContact = { displayName: string; numbers: string[] };

/** The phone's contacts, names and numbers alone. The first reading asks for the permission and fails without it; a browser has none and fails. */
@Service()
export class PhoneContacts {
  async read(): Promise<PhoneContact[]> {
    const { CapacitorContacts } = await import('@capgo/capacitor-contacts');
    // Android asks nobody when contacts are read.
    await CapacitorContacts.requestPermissions({ permissions: ['readContacts'] });
    const { contacts } = await CapacitorContacts.getContacts({
      fields: ['displayName', 'phoneNumbers'],
    });
    return contacts.map(({ displayName = '', phoneNumbers = [] }) => ({
      displayName,
      numbers: phoneNumbers.map(({ value }) => value),
    }));
  }
}

import { Service } from '@angular/core';

export type PhoneContact = { displayName: string; numbers: string[] };

/** The phone's contacts, names and numbers alone. The first reading asks for the permission and fails without it; a browser has none and fails. */
@Service()
export class PhoneContacts {
  async read(): Promise<PhoneContact[]> {
    const { Contacts } = await import('@capacitor-community/contacts');
    const { contacts } = await Contacts.getContacts({ projection: { name: true, phones: true } });
    return contacts.map(({ name, phones = [] }) => ({
      displayName: name?.display ?? '',
      numbers: phones.map(({ number }) => number ?? ''),
    }));
  }
}

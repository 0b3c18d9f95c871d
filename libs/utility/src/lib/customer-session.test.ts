import { TestBed } from '@angular/core/testing';
import { CustomerSession } from './customer-session';

beforeEach(() => sessionStorage.clear());

it.each(['end', 'open'] as const)(
  'forgets the last customer and drops late answers on %s',
  (change) => {
    const session = TestBed.inject(CustomerSession);
    const bills = session.state<string[]>(() => []);
    const wallet = session.state<{ number?: string; tier?: string }>((last) => ({
      number: last?.number,
    }));
    session.open();
    bills.update((last) => [...last, 'water']);
    wallet.set({ number: '966', tier: 'G' });
    const dropped = vi.fn();
    session.answersDropped.subscribe(dropped);
    expect(session.isOpen).toBe(true);

    session[change]();
    expect(bills()).toEqual([]);
    expect(wallet()).toEqual({ number: '966' });
    expect(dropped).toHaveBeenCalledOnce();
    expect(session.isOpen).toBe(change === 'open');
  },
);

import { Component } from '@angular/core';
import { rxResource } from '@angular/core/rxjs-interop';
import { TestBed } from '@angular/core/testing';
import { AlertService, QoAlertToken } from '@quorvin-mobile/ui';
import { Reply } from '@quorvin-mobile/utility';
import { of, throwError } from 'rxjs';
import { provideFrame, startIn, TEXTS } from '../../../../../libs/utility/src/lib/testing/frame';
import { BeneficiariesComponent } from './beneficiaries.component';
import { BeneficiaryKind, SavedBeneficiary } from './saved-beneficiary';

const WORDS = TEXTS.en.International_transfers.Beneficiaries_transactions;
const saved = (nickname: string, beneficiaryStatus = 'active'): SavedBeneficiary => ({
  beneficiaryCode: nickname.toLowerCase(),
  nickname,
  fullName: `${nickname} 12`,
  beneficiaryStatus,
});

let stored: SavedBeneficiary[];
let isRefused: boolean;

@Component({
  imports: [BeneficiariesComponent],
  template: `
    <pay-beneficiaries
      [list]="list"
      [kind]="kind"
      (send)="done = 'send ' + $event.nickname"
      (activate)="done = 'activate ' + $event.nickname"
      (edit)="done = 'edit ' + $event.nickname"
    />
  `,
})
class Screen {
  done = '';
  readonly list = rxResource({
    stream: () => (stored.length ? of([...stored]) : throwError(() => new Error('refused'))),
    defaultValue: [],
  });
  readonly kind: BeneficiaryKind<SavedBeneficiary> = {
    searched: ({ nickname, fullName }) => [nickname, fullName],
    facts: () => [],
    tags: {},
    steps: { active: 'send', newBeneficiary: 'activate' },
    question: ({ nickname }) => ({ title: '', message: nickname, yes: '', no: '' }),
    remove: (code) => {
      if (!isRefused) stored = stored.filter(({ beneficiaryCode }) => beneficiaryCode !== code);
      return of({ status: { type: isRefused ? 'ERROR' : 'SUCCESS', code: 'I000000' } } as Reply);
    },
  };
}

async function open() {
  const fixture = TestBed.createComponent(Screen);
  const page = fixture.nativeElement as HTMLElement;
  await fixture.whenStable();
  const all = <T extends HTMLElement>(selector: string) => [...page.querySelectorAll<T>(selector)];
  const row = (name: string) =>
    all('li.row').find(({ textContent }) => textContent.includes(name))!;
  const steps = {
    tap: (name: string) => row(name).querySelector('input')!.click(),
    dots: (name: string) => row(name).querySelector('button')!.click(),
    search: (text: string) => {
      const box = all<HTMLInputElement>('qo-search input')[0];
      box.value = text;
      box.dispatchEvent(new Event('input'));
    },
    close: () => all('.dim')[0].click(),
    next: () => all('.foot button')[0].click(),
    choose: (words: string) =>
      all('qo-bottom-overlay .row')
        .find(({ textContent }) => textContent.includes(words))!
        .click(),
  };
  return {
    screen: fixture.componentInstance,
    names: () => all('li.row b').map(({ textContent }) => textContent),
    marked: () => all('li.row:has(:checked) b').map(({ textContent }) => textContent),
    button: () => all('.foot button')[0]?.textContent.trim(),
    text: () => page.textContent,
    walk: async (walk: string) => {
      for (const step of walk.split(', ')) {
        const [name, ...words] = step.split(' ') as [keyof typeof steps, ...string[]];
        steps[name](words.join(' '));
        await fixture.whenStable();
      }
    },
  };
}

beforeEach(() => {
  startIn('en');
  stored = [saved('Reem'), saved('Hind', 'newBeneficiary'), saved('Majed'), saved('Rent', 'gone')];
  isRefused = false;
  TestBed.configureTestingModule({
    providers: [
      provideFrame(),
      { provide: QoAlertToken, useValue: { closeOnEscape: true, animationDuration: 0 } },
    ],
  });
});

it.each([
  { walk: 'tap Reem, next', done: 'send Reem' },
  { walk: 'tap Reem, dots Majed, close, next', done: 'send Majed' },
  { walk: 'tap Reem, dots Hind, close, next', done: 'activate Hind' },
  { walk: 'search ١٢, tap Majed, next', done: 'send Majed' },
  { walk: 'search maj, tap Majed, next', done: 'send Majed' },
  { walk: 'search maj, dots Majed, close, next', done: 'send Majed' },
  { walk: `tap Reem, dots Majed, choose ${WORDS.edit_nickname}`, done: 'edit Majed' },
  { walk: `dots Hind, choose ${WORDS.Activate_beneficiary}`, done: 'activate Hind' },
])('$walk: $done', async ({ walk, done }) => {
  const { screen, ...page } = await open();
  await page.walk(walk);
  expect(screen.done).toBe(done);
  expect(page.marked()).toEqual([done.split(' ')[1]]);
});

it.each(['tap Reem, search reem', 'search m, tap Majed, search '])('%s: nobody', async (walk) => {
  const page = await open();
  await page.walk(walk);
  expect(page.marked()).toEqual([]);
  expect(page.button()).toBeUndefined();
});

it('offers nothing for a status that the kind has no step for', async () => {
  const page = await open();
  await page.walk('tap Rent');
  expect(page.marked()).toEqual(['Rent']);
  expect(page.button()).toBeUndefined();
});

it.each([
  { answer: 'accepted', left: ['Reem', 'Hind', 'Rent'] },
  { answer: 'declined', left: ['Reem', 'Hind', 'Majed', 'Rent'] },
  { answer: 'accepted', refused: true, left: ['Reem', 'Hind', 'Majed', 'Rent'] },
] as const)('removes whom the question names: $answer', async ({ answer, left, ...rest }) => {
  isRefused = 'refused' in rest;
  const ask = vi.spyOn(TestBed.inject(AlertService), 'showAlert').mockReturnValue(of(answer));
  const page = await open();
  await page.walk(`tap Reem, dots Majed, choose ${WORDS.Remove_beneficiary}`);
  expect(ask.mock.calls[0][0]).toBe('Majed');
  expect(page.names()).toEqual(left);
  expect(page.marked()).toEqual(left.length === 3 ? [] : ['Majed']);
});

it('says that loading has failed, not that nobody is saved', async () => {
  stored = [];
  const page = await open();
  expect(page.text()).toContain(WORDS.failed);
  expect(page.text()).not.toContain(WORDS.No_beneficiaries);
});

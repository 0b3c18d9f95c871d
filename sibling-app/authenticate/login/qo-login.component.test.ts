/*
 * Opens the login at its route, fills in the form and submits it while the back end offers a key
 * that cannot be used. Two preparations are answered on the way: the first for the resolver before
 * the screen opens, the second for the submit. After that no login request may exist, and the host
 * must have shown one error dialog.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { RouterTestingHarness } from '@angular/router/testing';
import { XhrModule } from '@quorvin-mobile/utility';
import { provideFrame, RecordingHost, startIn } from '../../../libs/utility/src/lib/testing/frame';
import { AuthenticateModule } from '../authenticate.module';
import { VOREL_WEB_HOST } from '../register-page';

it('sends no password without a readable key, and tells the customer', async () => {
  startIn('en');
  const host = new RecordingHost();
  const { providers = [] } = XhrModule.forRoot({ BACKEND_URL: '/vorel/' });
  TestBed.configureTestingModule({
    providers: [
      provideFrame(host),
      providers,
      provideRouter([{ path: 'authenticate', loadChildren: () => AuthenticateModule }]),
      { provide: VOREL_WEB_HOST, useValue: '/' },
    ],
  });
  const network = TestBed.inject(HttpTestingController);
  // Fails unless exactly one such request is open, so each use also checks that a preparation was
  // asked for once.
  const prepare = (passwordEncryptionKey?: string): void =>
    network
      .expectOne('/vorel/login/prepare')
      .flush({ status: { type: 'SUCCESS' }, response: { passwordEncryptionKey } });

  // Not awaited yet: the resolver holds the navigation until its preparation is answered, and
  // waiting here would never end.
  const opening = RouterTestingHarness.create('/authenticate');
  // The module loads lazily, so the request appears a little later; this tries again until it is
  // there.
  await vi.waitFor(() => prepare());
  const { routeNativeElement: page, fixture } = await opening;
  for (const [name, text] of [
    ['username', 'reem'],
    ['password', 'Riyadh-24'],
  ]) {
    const field = page!.querySelector<HTMLInputElement>(`input[name=${name}]`)!;
    field.value = text;
    // Setting the value from code fires no event of its own, and the form would stay empty.
    field.dispatchEvent(new Event('input'));
  }
  fixture.detectChanges();
  page!.querySelector('form')!.dispatchEvent(new Event('submit', { cancelable: true }));
  prepare(btoa('[false, 5]'));
  network.expectNone('/vorel/login');
  expect(host.told).toEqual(['dialog: Something went wrong. Please try again later']);
});

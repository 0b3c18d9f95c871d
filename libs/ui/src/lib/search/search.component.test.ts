import { TestBed } from '@angular/core/testing';
import { LocaleService } from '@quorvin-mobile/utility';
import { provideFrame, startIn } from '../../../../utility/src/lib/testing/frame';
import { SearchComponent } from './search.component';

beforeEach(() => vi.useFakeTimers());
afterEach(() => vi.useRealTimers());

it.each<{ language: 'ar' | 'en'; found: number[]; says: string[] }>([
  { language: 'en', found: [0, 1, 12], says: ['No results', '1 result', '12 results'] },
  { language: 'ar', found: [0, 3], says: ['لا توجد نتائج', 'عدد النتائج: 3'] },
])('says how much it has found once the customer pauses ($language)', (given) => {
  startIn(given.language);
  TestBed.configureTestingModule({ providers: [provideFrame()] });
  TestBed.inject(LocaleService);
  const search = TestBed.createComponent(SearchComponent);
  search.componentRef.setInput('label', 'Limits.search');
  const field = (search.nativeElement as HTMLElement).querySelector('input')!;
  const said = (pause: number): string => {
    TestBed.tick();
    vi.advanceTimersByTime(pause);
    TestBed.tick();
    return (search.nativeElement as HTMLElement).querySelector('[role=status]')!.textContent;
  };
  search.componentRef.setInput('found', 50);
  expect(said(2000)).toBe('');
  for (const [index, count] of given.found.entries()) {
    field.value += 'a';
    field.dispatchEvent(new Event('input'));
    search.componentRef.setInput('found', count);
    expect(said(500)).toBe('');
    expect(said(500)).toBe(given.says[index]);
  }
});

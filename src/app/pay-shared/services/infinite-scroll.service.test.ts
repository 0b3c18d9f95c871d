import { TestBed } from '@angular/core/testing';
import { provideFrame } from '../../../../libs/utility/src/lib/testing/frame';
import { InfiniteScrollService } from './infinite-scroll.service';

let service: InfiniteScrollService;

beforeEach(() => {
  TestBed.configureTestingModule({ providers: provideFrame() });
  service = TestBed.inject(InfiniteScrollService);
});

it('reports the end of a list once for every other movement near it, and only to who listens', () => {
  const sizes = { scrollHeight: 1000, clientHeight: 400, scrollTop: 0 };
  const list = Object.defineProperties(
    document.createElement('div'),
    Object.fromEntries(
      Object.keys(sizes).map((name) => [name, { get: () => sizes[name as keyof typeof sizes] }]),
    ),
  ) as HTMLElement;
  const reports: boolean[] = [];
  const listening = service.getDataWithScroll(list).subscribe((isEnd) => reports.push(isEnd));
  for (const scrollTop of [529, 530, 560, 600, 100]) {
    sizes.scrollTop = scrollTop;
    list.dispatchEvent(new Event('scroll'));
  }
  expect(reports).toEqual([false, false, true, false, true, false]);

  listening.unsubscribe();
  sizes.scrollTop = 600;
  list.dispatchEvent(new Event('scroll'));
  expect(service.scrolledToEnd.value).toBe(false);
});

it('asks for the next page after the rows that stand', () => {
  service.renderedData.set(Array.from({ length: 50 }));
  service.increasePage();
  expect(service.paginationInfo()).toMatchObject({ page: 1, offset: 51 });
  service.resetPageInfo();
  expect(service.paginationInfo()).toMatchObject({ records: 50, page: 0, offset: 1 });
  expect(service.renderedData()).toEqual([]);
});

import { TestBed } from '@angular/core/testing';
import { InfiniteScrollService } from './infinite-scroll.service';

it('reports the end of a list at every second scroll, while somebody listens', () => {
  const service = TestBed.inject(InfiniteScrollService);
  const page = document.createElement('div');
  const size = { scrollHeight: 900, clientHeight: 400, scrollTop: 429 };
  for (const name of Object.keys(size) as (keyof typeof size)[])
    Object.defineProperty(page, name, { get: () => size[name] });
  const told: boolean[] = [];
  const listening = service.getDataWithScroll(page).subscribe((isEnd) => told.push(isEnd));
  for (size.scrollTop of [429, 430, 500, 430]) page.dispatchEvent(new Event('scroll'));
  expect(told).toEqual([false, false, true, false, true]);
  listening.unsubscribe();
  size.scrollTop = 0;
  page.dispatchEvent(new Event('scroll'));
  expect([service.scrolledToEnd.value, service.loading]).toEqual([true, true]);
});

it('asks next for the record after the last one shown', () => {
  const service = TestBed.inject(InfiniteScrollService);
  service.resetPageInfo();
  service.renderedData = Array(50).fill({});
  service.increasePage();
  expect(service.paginationInfo).toMatchObject({ records: 50, page: 1, offset: 51 });
});

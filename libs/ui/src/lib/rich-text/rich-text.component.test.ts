import { TestBed } from '@angular/core/testing';
import { RichTextComponent } from './rich-text.component';

it.each([
  { html: '<b>Open</b> the shop<br>', shown: '<b>Open</b> the shop<br>' },
  { html: '<p onclick="pay()">One<script>pay()</script></p>', shown: '<p>One</p>' },
  {
    html: '<a href="https://shop.example/a?b=1" target="_self">shop</a>',
    shown: '<a href="https://shop.example/a?b=1" target="_blank" rel="noopener">shop</a>',
  },
  { html: '<a href="/home/home">home</a>', shown: '<a>home</a>' },
  { html: '<a href="//shop.example">shop</a>', shown: '<a>shop</a>' },
  { html: '<a href=" javascript:pay()">pay</a>', shown: '<a>pay</a>' },
  { html: '<map><area href="quorvinpay://pay"></map>', shown: '<map><area></map>' },
  { html: null, shown: '' },
])('shows $html as $shown', ({ html, shown }) => {
  const text = TestBed.createComponent(RichTextComponent);
  text.componentRef.setInput('html', html);
  TestBed.tick();
  expect((text.nativeElement as HTMLElement).innerHTML).toBe(shown);
});

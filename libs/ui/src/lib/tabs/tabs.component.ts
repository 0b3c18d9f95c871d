import { Component, input, linkedSignal, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';

export type ChannelTab = 'one' | 'two';

const IMAGES = 'shared-assets/img/vorel/';

/** The two remittance channels of the sibling application, side by side. */
@Component({
  selector: 'qo-tabs',
  imports: [TranslatePipe],
  templateUrl: './tabs.component.html',
  styleUrl: './tabs.component.scss',
})
export class TabsComponent {
  /** Which one is open; none without it. */
  readonly activeTab = input<ChannelTab | ''>('');
  /** Empty: for a dark page, with the channels' marks. "tabs-white-theme": light, without them. */
  readonly theme = input<'tabs-white-theme' | ''>('');
  readonly tabOneName = input('');
  readonly tabTwoName = input('');
  readonly tabActivated = output<ChannelTab>();

  protected readonly active = linkedSignal(this.activeTab);
  protected readonly tabs = [
    { id: 'one', name: this.tabOneName, look: 'vorel-active border-r-5', mark: `${IMAGES}vorel` },
    { id: 'two', name: this.tabTwoName, look: 'wu-active border-r-5', mark: `${IMAGES}w-u` },
  ] as const;

  activateTab(tab: ChannelTab): void {
    this.active.set(tab);
    this.tabActivated.emit(tab);
  }
}

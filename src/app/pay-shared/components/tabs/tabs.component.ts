import { Component, input, linkedSignal, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';

/** Switches between the views of a screen. The screen shows the view itself. */
@Component({
  selector: 'pay-tabs',
  imports: [TranslatePipe],
  templateUrl: './tabs.component.html',
  styleUrl: './tabs.component.scss',
})
export class TabsComponent {
  /** The names of the views. */
  readonly tabsNames = input(['Main', 'Secondary']);
  /** The name of the view that is open. */
  readonly activeTab = input('Main');
  /** How many wait behind a tab, by its name. None are not counted. */
  readonly counts = input<Record<string, number>>({});
  /** Also for a tap on the tab that is active already. */
  readonly tabActivated = output<string>();

  protected readonly active = linkedSignal(this.activeTab);

  protected activateTab(name: string): void {
    this.active.set(name);
    this.tabActivated.emit(name);
  }
}

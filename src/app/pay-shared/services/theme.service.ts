import { inject, Service } from '@angular/core';
import { colourStatusBar, DEBUG_LOG } from '@quorvin-mobile/utility';
import { LOCALSTORAGEENUM } from '../enums/local-storage.keys.enum';
import { PAY_THEMES_IMAGES } from '../enums/pay-themes.const';
import { PAY_THEMES, PayTheme } from '../enums/pay-themes.enum';
import { PaySharedDataService } from './pay-shared-data.service';

const STATUS_BAR = { [PAY_THEMES.FOUNDING]: '#B0A383', [PAY_THEMES.DEFAULT]: '#7aabde' };

/** Changes colours, pictures and the phone's status bar together; the next start begins with the same theme. */
@Service()
export class ThemeService {
  private readonly shared = inject(PaySharedDataService);
  private readonly log = inject(DEBUG_LOG);

  apply(theme: PayTheme): void {
    localStorage.setItem(LOCALSTORAGEENUM.APP_THEME, theme);
    const founding = theme === PAY_THEMES.FOUNDING;
    document.body.classList.toggle('founding-theme', founding);
    this.shared.activeTheme.set(theme);
    this.shared.activeThemeImgs.set(PAY_THEMES_IMAGES[founding ? 'FOUNDING' : 'DEFAULT']);
    colourStatusBar(STATUS_BAR[theme]).catch(this.log);
  }
}

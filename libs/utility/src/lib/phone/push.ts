import { onIPhone, onPhone } from './host';

type PushAccount = { applicationCode: string; projectNumber: string };
export type PushSettings = { PUSHWOOSH_APP_ID: string; PUSHWOOSH_PROJ_NUM: string };

/** The bank's push service, as its kit in the phone project puts it on the window. */
export type PushService = { register(phone: PushAccount & { token: string }): void };

/**
 * Asks for the permission to notify and tells the push service where to reach this phone. In a
 * browser, or without an account at the service, nothing happens.
 */
export async function registerForPush(settings: PushSettings): Promise<void> {
  if (!onPhone() || !settings.PUSHWOOSH_APP_ID) return;
  const account: PushAccount = {
    applicationCode: settings.PUSHWOOSH_APP_ID,
    projectNumber: onIPhone() ? '' : settings.PUSHWOOSH_PROJ_NUM,
  };
  const { PushNotifications } = await import('@capacitor/push-notifications');
  const { receive } = await PushNotifications.requestPermissions();
  if (receive !== 'granted') return;
  const listener = await PushNotifications.addListener('registration', ({ value }) => {
    void listener.remove();
    const { pushService } = window as { pushService?: PushService };
    pushService?.register({ ...account, token: value });
  });
  await PushNotifications.register();
}

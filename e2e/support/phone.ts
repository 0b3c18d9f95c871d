import { readFileSync } from 'node:fs';
import type { Page } from '@playwright/test';
import { PHONE_CONTACTS, type PhoneContact } from './contacts.ts';

type Wishes = {
  platform?: 'android' | 'ios';
  contacts?: PhoneContact[] | 'refused';
  /** What the phone answers, by plug-in and method such as "App.getInfo"; the text "fails" refuses, also with a code after it. */
  answers?: Record<string, unknown>;
};

const DEVICES = {
  android: { platform: 'android', manufacturer: 'Samsung', model: 'SM-S921B', osVersion: '15' },
  ios: { platform: 'ios', manufacturer: 'Apple', model: 'iPhone16,1', osVersion: '18.1' },
};

/**
 * Lets the browser pass for a phone: the plug-in host, its plug-ins and the kits of the phone
 * project stand on the window before the application starts.
 */
export async function pretendPhone(page: Page, wishes: Wishes = {}): Promise<void> {
  const { platform = 'android', contacts = PHONE_CONTACTS } = wishes;
  const permission = { readContacts: contacts === 'refused' ? 'denied' : 'granted' };
  await page.addInitScript(install, {
    platform,
    answers: {
      'App.getInfo': { version: '2.4.1' },
      'AppLauncher.openUrl': { completed: true },
      'AppReview.requestReview': {},
      'BiometricAuthNative.checkBiometry': { isAvailable: true },
      'BiometricAuthNative.internalAuthenticate': {},
      'Camera.checkPermissions': { camera: 'prompt' },
      'Camera.requestPermissions': { camera: 'granted' },
      'CapacitorContacts.requestPermissions': permission,
      'CapacitorContacts.getContacts': contacts === 'refused' ? 'fails' : { contacts },
      'Device.getId': { identifier: 'd3b0-7384' },
      'Device.getInfo': DEVICES[platform],
      'Device.getLanguageCode': { value: 'ar' },
      'NativeSettings.open': { status: true },
      'Network.getStatus': { connected: true, connectionType: 'wifi' },
      'PushNotifications.requestPermissions': { receive: 'granted' },
      'PushNotifications.register': {},
      'Share.share': {},
      'StatusBar.setBackgroundColor': {},
      ...wishes.answers,
    },
  });
}

/**
 * What Android's plug-in host does to a frame inside the page: it takes over the requests there too,
 * and answers none that is sent to another origin than the application's own.
 */
export async function pretendAndroidFrames(page: Page): Promise<void> {
  const host = 'node_modules/@capacitor/android/capacitor/src/main/assets/native-bridge.js';
  await page.addInitScript(`if (window !== top) {
    window.androidBridge = { postMessage() {} };
    window.CapacitorHttpAndroidInterface = { isEnabled: () => true };
    window.WEBVIEW_SERVER_URL = 'https://localhost';
    ${readFileSync(host, 'utf8')}
  }`);
}

/** Everything that the application has asked the phone for, in order: "Plugin.method" and its arguments. */
export function phoneCalls(page: Page): Promise<[string, ...unknown[]][]> {
  return page.evaluate(() => (window as unknown as PretendedWindow).phoneCalls);
}

/** Lets a plug-in report an event, by its name such as "App.backButton". */
export async function phoneTells(page: Page, event: string, data: object = {}): Promise<void> {
  await page.evaluate(
    ([name, told]) => (window as unknown as PretendedWindow).phoneTells(name, told),
    [event, data] as const,
  );
}

type Options = Record<string, string>;
type Answer = (options: Options) => unknown;
type PretendedWindow = {
  phoneCalls: [string, ...unknown[]][];
  phoneTells(event: string, data: unknown): void;
};

/** Runs in the page, so it can use nothing from outside itself. */
function install(phone: { platform: string; answers: Record<string, unknown> }): void {
  const calls: PretendedWindow['phoneCalls'] = [];
  // Cookies outlive a start, and stay out of the local storage's reach as on a phone.
  const kept = (key: string): string | null => {
    const name = `${encodeURIComponent(key)}=`;
    const found = document.cookie.split('; ').find((cookie) => cookie.startsWith(name));
    return found === undefined ? null : decodeURIComponent(found.slice(name.length));
  };
  const keep = (key: string, value: string, seconds = 3600): void => {
    const entry = [key, value].map(encodeURIComponent).join('=');
    document.cookie = `${entry}; path=/; max-age=${seconds}`;
  };
  const documents = (): string[] => document.cookie.match(/[\w-]+\.pdf/g) ?? [];
  const keeps = {
    'Filesystem.readdir': () => ({ files: documents().map((name) => ({ name, type: 'file' })) }),
    'Filesystem.deleteFile': ({ path }) => keep(path, '', 0),
    'Preferences.get': ({ key }) => ({ value: kept(key) }),
    'Preferences.set': ({ key, value }) => keep(key, value),
    'Preferences.remove': ({ key }) => keep(key, '', 0),
    'SecureStorage.internalGetItem': ({ prefixedKey }) => ({ data: kept(prefixedKey) }),
    'SecureStorage.internalSetItem': ({ prefixedKey, data }) => keep(prefixedKey, data),
    'SecureStorage.internalRemoveItem': ({ prefixedKey }) => {
      const success = kept(prefixedKey) !== null;
      keep(prefixedKey, '', 0);
      return { success };
    },
  } as Record<string, Answer>;

  const methods = [...Object.keys(keeps), ...Object.keys(phone.answers)];
  const plugins = new Set(methods.map((method) => method.split('.')[0]));
  const headers = [...plugins].map((name) => ({
    name,
    methods: [
      ...methods
        .filter((method) => method.startsWith(`${name}.`))
        .map((method) => ({ name: method.split('.')[1], rtype: 'promise' })),
      { name: 'addListener' },
      { name: 'removeListener' },
      { name: 'removeAllListeners', rtype: 'promise' },
    ],
  }));

  const listeners: Record<string, (data: unknown) => void> = {};
  const ask = (plugin: string, method: string, options: Options = {}): unknown => {
    const name = `${plugin}.${method}`;
    calls.push([name, options]);
    if (keeps[name]) return keeps[name](options);
    const [fails, code] = String(phone.answers[name]).split(' ');
    if (fails === 'fails') throw Object.assign(new Error(`${name} fails`), { code });
    if (name === 'PushNotifications.register')
      setTimeout(() => listeners['PushNotifications.registration']?.({ value: 'push-token' }));
    return phone.answers[name];
  };

  /** A kit of the phone project that only writes down what it is asked. */
  const kit = (name: string): object =>
    new Proxy(
      {},
      {
        get:
          (_, method) =>
          (...given: unknown[]) =>
            calls.push([
              `${name}.${String(method)}`,
              ...given.filter((value) => typeof value !== 'function'),
            ]),
      },
    );

  const bridge = { postMessage: () => undefined };
  const smsRetriever = {
    getAppHash: (done: (hash: string) => void) => done('Qp4vN8sT2xa'),
    startWatching: () => undefined,
  };
  Object.assign(window, {
    phoneCalls: calls,
    phoneTells: (event: string, data: unknown) => listeners[event]?.(data),
    ...(phone.platform === 'android'
      ? { androidBridge: bridge }
      : { webkit: { messageHandlers: { bridge } } }),
    cordova: phone.platform === 'android' ? { plugins: { smsRetriever } } : {},
    fraudDetectionDevice: kit('FraudDetection'),
    pushService: kit('PushService'),
    Capacitor: {
      PluginHeaders: headers,
      nativePromise: async (plugin: string, method: string, options?: Options) =>
        ask(plugin, method, options),
      nativeCallback: async (
        plugin: string,
        _method: string,
        { eventName }: Options,
        callback: (data: unknown) => void,
      ) => {
        listeners[`${plugin}.${eventName}`] = callback;
        return eventName;
      },
    },
  });
  addEventListener('DOMContentLoaded', () =>
    setTimeout(() => document.dispatchEvent(new Event('deviceready'))),
  );
}

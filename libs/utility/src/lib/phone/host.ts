/** What the phone's plug-in host puts on the window before the application starts. */
export type PhoneDevice = {
  uuid: string;
  manufacturer: string;
  model: string;
  platform: string;
  version: string;
};

export type HostWindow = typeof globalThis & { cordova?: object; device?: PhoneDevice };

export const hostWindow = (): HostWindow => window as unknown as HostWindow;

export const onIPhone = (): boolean => hostWindow().device?.platform === 'iOS';

/** True inside the phone's application, false in a browser. */
export const onPhone = (): boolean => !!hostWindow().cordova;

/** The application's own version, as the phone's store names it. None in a browser. */
export const installed: { version?: string } = {};

/** Called once at the start on a phone: the first request to the bank names the version. */
export async function readAppVersion(): Promise<void> {
  const { App } = await import('@capacitor/app');
  installed.version = (await App.getInfo()).version;
}

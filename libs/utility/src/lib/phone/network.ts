/** The phone's connection. In a browser it stays "unknown" and the browser's own online flag counts. */
export const networkState = { type: 'unknown' };

/** Called once at the start on a phone: the connection type must be known without waiting. */
export async function watchNetwork(): Promise<void> {
  const { Network } = await import('@capacitor/network');
  await Network.addListener('networkStatusChange', (status) => {
    networkState.type = status.connectionType;
  });
  networkState.type = (await Network.getStatus()).connectionType;
}

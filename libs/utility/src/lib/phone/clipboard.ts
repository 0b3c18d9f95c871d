/** In a browser it is the browser's own clipboard. Fails when nothing was copied. */
export async function copyText(text: string): Promise<void> {
  const { Clipboard } = await import('@capacitor/clipboard');
  await Clipboard.write({ string: text });
}

/** One to three bytes for each UTF-16 unit, as the back end reads them. */
function bytesOf(unit: number): number[] {
  if (unit < 0x80) return [unit];
  const last = 0x80 | (unit & 0x3f);
  if (unit < 0x800) return [0xc0 | (unit >> 6), last];
  return [0xe0 | (unit >> 12), 0x80 | ((unit >> 6) & 0x3f), last];
}

function unitOf(sequence: string): string {
  const [first, ...rest] = Array.from(sequence, (byte) => byte.charCodeAt(0));
  const begin = first & (rest.length === 1 ? 0x1f : 0x0f);
  return String.fromCharCode(rest.reduce((unit, byte) => (unit << 6) | (byte & 0x3f), begin));
}

export const Base64 = {
  encode(text: string): string {
    const units = text.replaceAll('\r\n', '\n').split('');
    const bytes = units.flatMap((unit) => bytesOf(unit.charCodeAt(0)));
    return btoa(bytes.map((byte) => String.fromCharCode(byte)).join(''));
  },

  decode(text: string): string {
    const bytes = atob(text.replace(/[^A-Za-z0-9+/=]/g, ''));
    return bytes.replace(/[\xc0-\xdf][\x80-\xbf]|[\xe0-\xef][\x80-\xbf]{2}/g, unitOf);
  },
};

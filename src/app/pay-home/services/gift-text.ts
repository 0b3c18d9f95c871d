/** What the sender of a gift has written, and the id of the envelope's template behind the last "#". */
export function splitGift(description = ''): { message: string; template?: string } {
  const [, message, template] = /^(.*)#(\d*)$/s.exec(description) ?? [];
  return message === undefined ? { message: description } : { message, template };
}

/**
 * Makes the next requests to a path go wrong, for tests and for trying out by hand.
 *  fail: HTTP status in a proxy's words, not in the bank's (500 when none is given)
 *  hang: no answer at all
 *  cut:  the bank does what it is asked and closes the connection; a browser's own copy gets the answer
 *  lose: the same, but the copy's answer is lost too
 *  slow: answers after `delay` milliseconds
 *  code: an ordinary reply that refuses with this code, of the given type
 */
export type Switch = {
  /** Part of the service path, or a whole one. */
  path: string;
  do: 'fail' | 'hang' | 'cut' | 'lose' | 'slow' | 'code';
  status?: number;
  delay?: number;
  code?: string;
  type?: 'ERROR' | 'WARNING';
  times?: number;
  /** Only requests of this wallet, so that tests beside each other don't meet. */
  walletNumber?: string;
};

let switches: (Switch & { times: number })[] = [];

export function setSwitch(next: Switch): void {
  switches.push({ times: 1, ...next });
}

export function clearSwitches(): void {
  switches = [];
}

export function takeSwitch(path: string, walletNumber?: string): Switch | undefined {
  const found = switches.find(
    (next) =>
      path.includes(next.path) && (!next.walletNumber || next.walletNumber === walletNumber),
  );
  if (found && --found.times <= 0) switches = switches.filter((next) => next !== found);
  return found;
}

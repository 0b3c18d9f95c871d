type Outcome<Told extends unknown[]> = (...told: Told) => void;
type Failed = Outcome<[reason?: unknown]>;

/** Account identifier, cardholder, last digits, description, payment network. */
export type CardForWallet = [string, string, string, string, string];
/** Pass data, activation data and wrapped key, as the bank has made them. */
export type CardData = [string, string, string];

/** The phone's wallet, as the iOS project puts it on the window. */
export type PhoneWalletKit = {
  isDeviceEligible(done: Outcome<[isEligible: boolean]>, failed: Failed): void;
  /** Shows the wallet's own sheet. Its challenge is for the bank: nonce, signature, certificates. */
  addCardToWallet(
    done: Outcome<[nonce: string, nonceSig: string, ...certificates: string[]]>,
    failed: Failed,
    ...card: CardForWallet
  ): void;
  sendPassRequestData(done: Outcome<[isAdded: boolean]>, failed: Failed, ...data: CardData): void;
};

/** Fails where the phone has no such wallet. */
function ask<Told extends unknown[]>(
  question: (kit: PhoneWalletKit, done: Outcome<Told>, failed: Failed) => void,
): Promise<Told> {
  return new Promise((resolve, reject) => {
    const { phoneWallet } = window as { phoneWallet?: PhoneWalletKit };
    if (!phoneWallet) throw new Error('No wallet on this phone');
    question(phoneWallet, (...told) => resolve(told), reject);
  });
}

/** Whether this phone's wallet can take a card. */
export async function walletTakesCards(): Promise<boolean> {
  const [isEligible] = await ask<[boolean]>((kit, ...outcome) => kit.isDeviceEligible(...outcome));
  return isEligible;
}

/** Begins to add a card, and answers what the bank needs to encrypt it for this phone. */
export async function startAddingCard(
  card: CardForWallet,
): Promise<{ nonce: string; nonceSig: string; certificates: string }> {
  const [nonce, nonceSig, certificates] = await ask<[string, string, ...string[]]>(
    (kit, ...outcome) => kit.addCardToWallet(...outcome, ...card),
  );
  return { nonce, nonceSig, certificates };
}

/** Hands over the encrypted card. Answers whether the wallet has it now. */
export async function finishAddingCard(data: CardData): Promise<boolean> {
  const [isAdded] = await ask<[boolean]>((kit, ...outcome) =>
    kit.sendPassRequestData(...outcome, ...data),
  );
  return isAdded;
}

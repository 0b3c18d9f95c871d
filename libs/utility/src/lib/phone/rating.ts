import { onPhone } from './host';

/** Shows the store's own rating question over the application. Fails in a browser. */
export async function requestRating(): Promise<void> {
  if (!onPhone()) throw new Error('No store to ask for a rating');
  const { AppReview } = await import('@capawesome/capacitor-app-review');
  await AppReview.requestReview();
}

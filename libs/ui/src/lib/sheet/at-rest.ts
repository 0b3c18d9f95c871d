/** Waits until the element has moved to its place; without motion that is at once. */
export async function atRest(element: Element): Promise<void> {
  await Promise.allSettled(element.getAnimations().map(({ finished }) => finished));
}

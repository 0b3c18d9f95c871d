import { closesOnBack } from '../route.service';

/**
 * In a browser: what a phone shows over the whole application. Its button, Escape and Back close it;
 * the answer takes it away.
 */
export function showLayer(
  className: string,
  closeCaption: string,
  content: HTMLElement[],
  closed: () => void,
): { layer: HTMLDialogElement; remove: () => void } {
  const layer = document.createElement('dialog');
  const close = document.createElement('button');
  layer.className = className;
  close.textContent = closeCaption;
  close.addEventListener('click', () => layer.close());
  layer.addEventListener('close', closed);
  layer.append(close, ...content);
  document.body.append(layer);
  layer.showModal();
  // Not the button: a key that is still held down would close the layer at once.
  layer.tabIndex = -1;
  layer.focus();
  const leaveBack = closesOnBack(() => layer.close());
  const remove = (): void => {
    leaveBack();
    // Gives the focus back.
    layer.close();
    layer.remove();
  };
  return { layer, remove };
}

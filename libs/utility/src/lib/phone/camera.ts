/** The phone no longer asks whether the wallet may use the camera: only its settings can change that. */
export class CameraRefused extends Error {}

/** Asks before a plug-in does, so that the wallet explains a refusal, in its own language. False after a no for now. */
export async function mayUseCamera(): Promise<boolean> {
  const { Camera } = await import('@capacitor/camera');
  const before = await Camera.checkPermissions();
  const { camera } = await Camera.requestPermissions({ permissions: ['camera'] });
  if (camera === 'denied' && before.camera === 'denied') throw new CameraRefused();
  return camera === 'granted';
}

import { onPhone } from './host';

const PDF = 'application/pdf';
/** As long as a new tab may need to read the document. */
const TAB_OPENS = 60_000;

/**
 * Shows a PDF, given as Base64 text. A phone keeps it in the application's own folder, over an older one of
 * that name, and opens its viewer; a browser opens a new tab, or saves the file where it allows none.
 */
export async function openPdf(name: string, base64: string): Promise<void> {
  if (!onPhone()) {
    openTab(name, base64);
    return;
  }
  const { Directory, Filesystem } = await import('@capacitor/filesystem');
  const { FileOpener } = await import('@capacitor-community/file-opener');
  const file = { path: name, data: base64, directory: Directory.External };
  const { uri } = await Filesystem.writeFile(file);
  await FileOpener.open({ filePath: uri, contentType: PDF });
}

/** Takes all of them off the phone again. In a browser they are the customer's own downloads. */
export async function removePdfs(): Promise<void> {
  if (!onPhone()) return;
  const { Directory, Filesystem } = await import('@capacitor/filesystem');
  const directory = Directory.External;
  const { files } = await Filesystem.readdir({ path: '', directory });
  for (const { name, type } of files)
    if (type === 'file') await Filesystem.deleteFile({ path: name, directory });
}

function openTab(name: string, base64: string): void {
  const bytes = Uint8Array.from(atob(base64), (letter) => letter.charCodeAt(0));
  const url = URL.createObjectURL(new Blob([bytes], { type: PDF }));
  setTimeout(() => URL.revokeObjectURL(url), TAB_OPENS);
  const tab = window.open(url);
  // A new tab begins with a copy of the session, and stays when the customer has logged out.
  if (tab) tab.sessionStorage.clear();
  else Object.assign(document.createElement('a'), { href: url, download: name }).click();
}

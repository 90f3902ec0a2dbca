import type { PageRequest } from '../webview/types';

/** The file behind an address, as Base64 text. */
export async function readDocument({ uri, headers }: PageRequest): Promise<string> {
  const reply = await fetch(uri, { headers });
  if (!reply.ok) throw new Error(`${reply.status} ${reply.statusText}`);
  const content = await reply.blob();
  return new Promise((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(String(reader.result).replace(/^.*,/, ''));
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(content);
  });
}

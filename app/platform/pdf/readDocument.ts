import { File, Paths } from 'expo-file-system';
import type { PageRequest } from '../webview/types';

let read = 0;

/**
 * The file behind an address, as Base64 text. Nothing of it stays on the phone. Each has a file of its own: a slow one that
 * was left must not end up in the next.
 */
export async function readDocument({ uri, headers }: PageRequest): Promise<string> {
  read += 1;
  const file = new File(Paths.cache, `shown-${read}.pdf`);
  try {
    await File.downloadFileAsync(uri, file, { headers, idempotent: true });
    return await file.base64();
  } finally {
    // What broke off on the way may have left a part.
    if (file.exists) file.delete();
  }
}

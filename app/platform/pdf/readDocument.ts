import { File, Paths } from 'expo-file-system';
import type { PageRequest } from '../webview/types';

/** The file behind an address, as Base64 text. Nothing of it stays on the phone. */
export async function readDocument({ uri, headers }: PageRequest): Promise<string> {
  const file = await File.downloadFileAsync(uri, new File(Paths.cache, 'shown.pdf'), { headers, idempotent: true });
  try {
    return await file.base64();
  } finally {
    file.delete();
  }
}

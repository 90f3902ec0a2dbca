import { loadAsync } from 'expo-font';

/** Font files by family name. */
export type FontFiles = Record<string, number>;

/** Without a font the system's own one is drawn, so a failure is no reason to wait. */
export async function loadFonts(files: FontFiles): Promise<void> {
  try {
    await loadAsync(files);
  } catch {
    return;
  }
}

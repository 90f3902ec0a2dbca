import { BarcodeDetector, prepareZXingModule } from 'barcode-detector/ponyfill';
import { Asset } from 'expo-asset';
import program from 'zxing-wasm/reader/zxing_reader.wasm';

// Left to itself the reader fetches its program from a foreign address.
prepareZXingModule({ overrides: { locateFile: () => Asset.fromModule(program).uri } });

const PAUSE = 100;

/**
 * Reads what the picture shows, again and again, until it is stopped. However long a look takes, a code that the next one
 * shows too has stayed: only looks that found nothing count as time without a code.
 */
export function readCodes(picture: HTMLVideoElement, onCode: (text: string, unseen: number) => void): () => void {
  const detector = new BarcodeDetector();
  let timer: ReturnType<typeof setTimeout> | undefined;
  let isStopped = false;
  let emptySince: number | undefined = -Infinity;
  let unseen = Infinity;

  async function read() {
    const lookedAt = performance.now();
    const [code] = await detector.detect(picture).catch(() => []);
    if (isStopped) return;
    if (code) {
      onCode(code.rawValue, unseen);
      emptySince = undefined;
      unseen = 0;
    } else {
      emptySince ??= lookedAt;
      unseen = lookedAt - emptySince;
    }
    timer = setTimeout(read, PAUSE);
  }
  void read();

  return () => {
    isStopped = true;
    clearTimeout(timer);
  };
}

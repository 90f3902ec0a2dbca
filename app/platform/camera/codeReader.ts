import { BarcodeDetector, prepareZXingModule } from 'barcode-detector/ponyfill';
import { Asset } from 'expo-asset';
import program from 'zxing-wasm/reader/zxing_reader.wasm';

// Left to itself the reader fetches its program from a foreign address.
prepareZXingModule({ overrides: { locateFile: () => Asset.fromModule(program).uri } });

const PAUSE = 100;

/** Reads what the picture shows, again and again, until it is stopped. */
export function readCodes(picture: HTMLVideoElement, onCode: (text: string) => void): () => void {
  const detector = new BarcodeDetector();
  let timer: ReturnType<typeof setTimeout> | undefined;
  let isStopped = false;

  async function read() {
    const codes = await detector.detect(picture).catch(() => []);
    if (isStopped) return;
    codes.forEach(({ rawValue }) => onCode(rawValue));
    timer = setTimeout(read, PAUSE);
  }
  void read();

  return () => {
    isStopped = true;
    clearTimeout(timer);
  };
}

const START = 0xff;

/** From the start of a frame to the end of its width. */
const FRAME = 9;

/** The segments that describe the picture itself; three numbers among them stand for tables. */
const isFrame = (kind: number) => kind >= 0xc0 && kind <= 0xcf && ![0xc4, 0xc8, 0xcc].includes(kind);

/** Width and height of a JPEG picture in pixels, from its Base64 text; none when it is no such picture. */
export function jpegSize(picture: string): [width: number, height: number] | undefined {
  const bytes = atob(picture);
  const number = (at: number) => bytes.charCodeAt(at) * 256 + bytes.charCodeAt(at + 1);
  let segment = 2;
  while (segment + FRAME <= bytes.length && bytes.charCodeAt(segment) === START) {
    if (isFrame(bytes.charCodeAt(segment + 1))) return [number(segment + 7), number(segment + 5)];
    segment += 2 + number(segment + 2);
  }
  return undefined;
}

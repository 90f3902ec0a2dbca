/*
 * Turns a text from the query into a QR code, either as an SVG or as one frame of uncompressed
 * video. Both forms share draw, which hides the module array behind a size and a test for dark
 * cells, margin included, so the renderers need not know about the margin.
 */
import type { FastifyInstance } from 'fastify';
import { toQR } from 'toqr';
import { fields, text } from '../http/fields';

const QUIET_ZONE = 4;

interface Code {
  size: number;
  isDark(x: number, y: number): boolean;
}

function draw(content: string): Code {
  const modules = toQR(content);
  const side = Math.sqrt(modules.length);
  // The bounds are needed because the modules lie in one flat array, row after row. With 21
  // modules a side, x = 25 would otherwise read the first module of the next row instead of the
  // margin.
  const isDark = (x: number, y: number) =>
    x >= QUIET_ZONE &&
    y >= QUIET_ZONE &&
    x < side + QUIET_ZONE &&
    y < side + QUIET_ZONE &&
    modules[(y - QUIET_ZONE) * side + x - QUIET_ZONE] === 1;
  return { size: side + 2 * QUIET_ZONE, isDark };
}

function svg({ size, isDark }: Code): string {
  const cells = Array.from({ length: size * size }, (_, index) => [index % size, Math.floor(index / size)] as const);
  const dark = cells.filter(([x, y]) => isDark(x, y)).map(([x, y]) => `M${x} ${y}h1v1h-1z`);
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${size} ${size}" width="480" shape-rendering="crispEdges"><path fill="#fff" d="M0 0h${size}v${size}H0z"/><path d="${dark.join('')}"/></svg>`;
}

const [WIDTH, HEIGHT] = [640, 480];

/** One still frame of raw video, which a browser can play as its camera. */
function video({ size, isDark }: Code): Buffer {
  // Whole pixels per cell keep the edges sharp. A code of 21 modules has 29 cells with its margin:
  // the scale is 16, the picture 464 pixels wide, left 88 and top 8.
  const scale = Math.floor(HEIGHT / size);
  const [left, top] = [WIDTH, HEIGHT].map((length) => Math.floor((length - size * scale) / 2)) as [number, number];
  // Brightness uses the video range, where 235 is white and 16 is black. Pixels beside the code
  // give cells outside it, which isDark reports as light.
  const light = Buffer.alloc(WIDTH * HEIGHT, 235);
  for (let y = 0; y < HEIGHT; y += 1) {
    for (let x = 0; x < WIDTH; x += 1) {
      if (isDark(Math.floor((x - left) / scale), Math.floor((y - top) / scale))) light[y * WIDTH + x] = 16;
    }
  }
  // In 4:2:0 the two colour planes hold a quarter of the pixels each, together half; 128 is
  // neutral, so the picture is grey scale. The planes must follow the brightness.
  const colour = Buffer.alloc((WIDTH * HEIGHT) / 2, 128);
  return Buffer.concat([Buffer.from(`YUV4MPEG2 W${WIDTH} H${HEIGHT} F10:1 Ip A1:1 C420jpeg\nFRAME\n`), light, colour]);
}

/** A text as a QR code, to hold before a camera. */
export function mountPictures(app: FastifyInstance) {
  app.get('/control/qr.svg', (request, reply) =>
    reply.type('image/svg+xml').send(svg(draw(text(fields(request.query).text)))),
  );
  app.get('/control/qr.y4m', (request, reply) =>
    reply.type('application/octet-stream').send(video(draw(text(fields(request.query).text)))),
  );
}

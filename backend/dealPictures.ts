/*
 * Draws the pictures of deals on request instead of keeping image files. The file name in the
 * address carries a deal type and a part; the type picks two colours, and the part picks either a
 * full background or a strip that is transparent above its bottom edge.
 */
import type { FastifyInstance } from 'fastify';
import { fields, text } from './http/fields';

type Colours = readonly [from: string, to: string];

const colours: Record<string, Colours> = {
  flash_sale: ['#ff5a36', '#ffb02e'],
  round_trip: ['#1273c4', '#4fc3d9'],
  new_user: ['#7a3fd0', '#d77cf0'],
  discount: ['#13803f', '#7cc84a'],
  last_min: ['#b3261e', '#f0734f'],
  early_bird: ['#0b7f7a', '#7fd8b0'],
  default: ['#3d5166', '#8ba3ba'],
};

const frame = (content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="240" height="240" viewBox="0 0 240 240">${content}</svg>`;

const background = ([from, to]: Colours) =>
  frame(
    `<defs><linearGradient id="a" x2="1" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient></defs>` +
      '<path fill="url(#a)" d="M0 0h240v240H0z"/><circle cx="210" cy="40" r="70" fill="#fff" fill-opacity=".16"/><circle cx="30" cy="190" r="50" fill="#fff" fill-opacity=".12"/>',
  );

/** Lies over the background. */
const tag = ([from]: Colours) =>
  frame(`<path fill="${from}" d="M0 206h240v34H0z"/><path fill="#fff" fill-opacity=".9" d="M60 220h120v6H60z"/>`);

/** The pictures of each type of deal, among the maker's public files. */
export function mountDealPictures(app: FastifyInstance) {
  app.get('/files/production/slx/:name', (request, reply) => {
    // The end of the name is fixed, so the type may contain underscores itself:
    // "flash_sale_bottom_tag.png" gives "flash_sale" and "bottom_tag". A name of another form
    // leaves the type empty, which finds no colours.
    const [, type = '', part] = /^(\w+?)_(bg|bottom_tag)\.png$/.exec(text(fields(request.params).name)) ?? [];
    const found = colours[type];
    // A type without colours is answered as not found; the entry "default" serves only its own
    // name.
    if (!found) return reply.callNotFound();
    // Browsers go by the type, not by the name.
    return reply.type('image/svg+xml').send(part === 'bg' ? background(found) : tag(found));
  });
}

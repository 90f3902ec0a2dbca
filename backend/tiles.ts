import type { FastifyInstance } from 'fastify';
import { fields, number } from './http/fields';

const SIDE = 256;
const streets = `M64 0V${SIDE}M184 0V${SIDE}M0 48H${SIDE}M0 160H${SIDE}`;
const lanes = `M124 0V${SIDE}M0 104H${SIDE}M0 216H${SIDE}`;
const places = ['M76 60h36v32H76z', 'M136 172h36v32h-36z', 'M196 60h48v88h-48z', 'M8 172h44v32H8z'];

/** Every tile has the same streets, so that they go on in the next one; what lies between them tells the tiles apart. */
function draw(column: number, row: number): string {
  const park = places[(column * 5 + row * 3) % places.length];
  return [
    `<svg xmlns="http://www.w3.org/2000/svg" width="${SIDE}" height="${SIDE}">`,
    `<path fill="#f1f0ea" d="M0 0h${SIDE}v${SIDE}H0z"/><path fill="#cfe6c5" d="${park}"/>`,
    `<path stroke="#fff" stroke-width="5" d="${lanes}"/><path stroke="#f6d98b" stroke-width="9" d="${streets}"/></svg>`,
  ].join('');
}

/** A plain map for browsers, of a country that is nothing but town. */
export function mountTiles(app: FastifyInstance) {
  app.get('/tiles/:zoom/:column/:row', ({ params }, reply) => {
    const { column, row } = fields(params);
    return reply.type('image/svg+xml').send(draw(Math.abs(number(column)), Math.abs(number(row))));
  });
}

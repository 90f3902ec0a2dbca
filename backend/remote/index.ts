/*
 * Lists the world's remote services for callers that send Basic credentials, each with an id built
 * from its code.
 */
import { withOrigin } from '../http/address';
import { Refusal } from '../http/refusal';
import type { Call, Service } from '../http/service';

/** The remote service list: which screens stand behind which codes. */
function configs({ world, authorization, origin }: Call) {
  if (!/^Basic \S/.test(authorization)) throw new Refusal(403, 'Thiếu thông tin xác thực');
  // Read once, so that all entries carry the same time.
  const written = world.clock.iso();
  // `defaultParam` is taken out of each service because clients get it as JSON text, not as an
  // object.
  return {
    results: world.remoteServices.map(({ defaultParam, ...service }) => ({
      ...service,
      objectId: `cfg-${service.code}`,
      defaultParam: withOrigin(JSON.stringify(defaultParam), origin),
      createdAt: written,
      updatedAt: written,
    })),
  };
}

export const remoteServiceList: Service = { prefix: '/parse', open: { 'GET /parse/classes/Config': configs } };

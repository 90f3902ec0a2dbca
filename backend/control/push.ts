/*
 * Makes pushes for a user, from a ready sample or from fields in the request. A push first becomes
 * a notice in the world; then it is either sent through the push service or, for a launch,
 * returned as an address to open. Samples are rebuilt from the world on each request, with the
 * caller's origin put into their addresses.
 */
import { withOrigin } from '../http/address';
import { fields, text } from '../http/fields';
import { notFound } from '../http/refusal';
import { addNotice, contentIn } from '../world/notices/notices';
import { pushSamples, type PushSample } from '../world/notices/pushSamples';
import { userNamed } from './accounts';
import type { Steering, Switches } from './switches';

/** Somebody may hand one to a phone, which opens whole addresses only. */
const samplesFor = ({ world, origin }: Steering) =>
  JSON.parse(withOrigin(JSON.stringify(pushSamples(world)), origin)) as Record<string, PushSample>;

export const pushSwitches: Switches = {
  'GET push-samples': {
    does: 'A ready push of each notice type, made from the tickets of the case "today", and one about an online booking; send one by its name.',
    run: samplesFor,
  },
  'POST push': {
    does: 'Sends a push to a user. "how" is "message" (arrives in the open app), "tap" (its notice was tapped) or "launch" (its tap started the app: open the page that the answer names). Take a "sample", or give "id", "title", "body" and "data" yourself.',
    example: { user: 'manager.demo', how: 'message', sample: 'cancelled_ticket' },
    run: (steering, asked) => {
      const { world, push } = steering;
      const { personId, companyId } = userNamed(world, { user: asked.user ?? 'manager.demo' });
      const name = text(asked.sample);
      const sample = name ? (samplesFor(steering)[name] ?? notFound(`No sample "${name}"`)) : undefined;
      // The record is nested as JSON text inside the data, beside its type. Fields of "more" come
      // last and win over both.
      const about = sample && { type: sample.type, data: JSON.stringify(sample.about), ...sample.more };
      // Fields sent by the caller replace those of the sample one by one; the others stay.
      const data = { ...about, ...fields(asked.data) };
      // With a sample, the content comes from its own record, so "data" in the request changes the
      // push but not this content.
      const content = contentIn(sample?.about ?? data);
      // The notice is added before "how" is looked at, so a launch leaves one behind too. Its id
      // also serves the push when the caller gives none: notice 7 becomes "push-7".
      const notice = addNotice(world, { companyId, personId, type: text(data.type), content });
      const id = text(asked.id) || `push-${notice.id}`;
      // A launch ends here and sends nothing; the whole data travels encoded in the address.
      if (asked.how === 'launch') return { open: `/pages/launch?notice=${encodeURIComponent(JSON.stringify(data))}` };
      const message = {
        how: asked.how === 'tap' ? ('tap' as const) : ('message' as const),
        id,
        title: text(asked.title ?? sample?.title),
        body: text(asked.body ?? sample?.body),
        data,
      };
      return { reached: push.send(personId, message), message };
    },
  },
};

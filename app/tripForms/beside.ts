import { DialogAlertHolder } from '@/core/dialogs';
import { fill, strings } from '@/core/texts';
import type { Form } from '@/ui/form';

/** What a user reads in a field; one without a reader is not compared. */
type Readers<Values> = { readonly [Name in keyof Values]?: (values: Values) => string };

/**
 * Two people change the same trip. What a colleague has written into a field since the user began to change it is shown
 * once, before anything is sent; what was typed stays, and the next press counts.
 */
export function besideColleagues<Values extends object>(form: Form<Values>, sent: Values, readers: Readers<Values>) {
  const changed = [...form.changed];
  const written = (now: Values) =>
    changed.flatMap((name) => {
      const read = readers[name];
      const text = read?.(now);
      return !read || text === read({ ...now, ...form.seen }) || text === read(sent) ? [] : [text || '-'];
    });
  return {
    isSeen: (now: Values) => written(now).length === 0,
    tell(now: Values) {
      DialogAlertHolder.alert('', fill(strings('text_written_meanwhile'), written(now).join(' • ')));
      form.see(now);
    },
  };
}

import { useEffect, useState } from 'react';
import { Toast } from '@/core/dialogs';
import { sameCompany } from '@/core/session';
import { strings } from '@/core/texts';
import { useForm, useUnsaved, type Form, type FormOptions } from '@/ui/form';
import type { Navigation } from '@/ui/screen';

interface SettingsOptions<Values extends object> extends FormOptions<Values> {
  /** What the company has by now, by parts that come each in its time; nothing for one that is not newer. */
  loads: readonly (() => Promise<Partial<Values> | undefined>)[];
  /** Writes what the user has changed over the company's settings. A failure was told. */
  write: (changed: Partial<Values>, form: Form<Values>) => Promise<boolean>;
  /** Says that it was saved. */
  toast: string;
  /** Of the question before the changed form is left. */
  title?: string;
}

/**
 * A form of company settings. It opens with those that the app knows, and fills in the newest ones when they are there,
 * but for what the user has changed.
 */
export function useSettings<Values extends object, Options extends SettingsOptions<Values>>(
  navigation: Navigation,
  open: () => Options & SettingsOptions<Values>,
) {
  const [options] = useState(open);
  const [isCurrent] = useState(sameCompany);
  const form = useForm<Values>(() => options);
  useUnsaved(navigation, form, { isKeyOnly: true, title: options.title });

  useEffect(() => {
    for (const load of options.loads) {
      void load().then((loaded) => {
        if (loaded) form.fill(loaded);
      });
    }
  }, [form, options]);

  async function save() {
    if (!isCurrent()) {
      // The user was moved to another company: what stands here belongs to the former one.
      Toast.show(strings('toast_left_company'));
      navigation.goBack();
      return;
    }
    const outcome = await form.save(async (values) => {
      const changed = Object.entries(values).filter(([name]) => form.changed.has(name as keyof Values));
      return (await options.write(Object.fromEntries(changed) as Partial<Values>, form)) ? 'saved' : 'failed';
    });
    if (outcome === 'saved') Toast.show(options.toast);
  }
  return { form, save, options };
}

import { FormBody } from '@/ui/form';
import { Chips } from './Chips';
import { useDesk } from './desk';
import { contactRows } from './rows/contactRows';
import { DocumentRows } from './document/rows';
import type { Row } from './rows/fields';
import { moneyRows } from './rows/moneyRows';

/** From top to bottom. */
const body: Record<'detail' | 'pay', readonly Row[]> = {
  detail: [Chips, ...contactRows, ...moneyRows, DocumentRows],
  pay: [Chips, ...moneyRows],
};

export function Form() {
  const desk = useDesk();
  return (
    // Each row knows the room above it: amounts stand closer than other fields.
    <FormBody form={desk} style={{ gap: 0 }}>
      {body[desk.view().mode].map((Part, index) => (
        <Part key={index} />
      ))}
    </FormBody>
  );
}

import { documentFormLabel } from './draft';
import { track, type Desk } from '../desk';

/** Stands for no form at all. */
const NO_FORM = { id: '', name: '-----' };

const named = (name: string) => ({ id: name, name });

const open = <Item extends { id: string | number; name: string }>(
  desk: Desk,
  list: { event: string; heading: string; items: readonly Item[]; chosen?: string | number },
  onPicked: (item: Item) => void,
) => {
  track(`click_item_${list.event}`);
  desk.frame.lists.current?.open<Item>(
    { title: () => list.heading, source: () => list.items, text: 'name' },
    list.items.filter(({ id }) => String(id) === String(list.chosen ?? '')),
    ([item]) => item && onPicked(item),
  );
};

/** The sellers' tax codes under which the company issues this kind of document. */
const sellersOf = ({ document, config }: ReturnType<Desk['view']>) =>
  (config.taxCodeData ?? [])
    .filter(({ form }) => String(form) === document.kind.sellers)
    .flatMap(({ tax_code }) => tax_code || []);

export function openForms(desk: Desk) {
  const view = desk.view();
  const { kind, forms, form } = view.document;
  const items = forms.map((each) => ({ id: each.id, name: documentFormLabel(kind, each) }));
  open(
    desk,
    { event: 'invoiceForm', heading: `Chọn mẫu ${kind.word} điện tử`, items: [NO_FORM, ...items], chosen: form?.id },
    ({ id }) => {
      const picked = forms.find((each) => each.id === id);
      const isSeller = sellersOf(view).includes(picked?.taxCode ?? '');
      desk.dispatch({ type: 'formPicked', form: picked, isSeller });
    },
  );
}

export function openSellers(desk: Desk) {
  const view = desk.view();
  open(
    desk,
    {
      event: 'sellerTaxCode',
      heading: 'Chọn mã số thuế',
      items: sellersOf(view).map(named),
      chosen: view.document.sellerTaxCode,
    },
    ({ name }) => desk.dispatch({ type: 'sellerPicked', taxCode: name }),
  );
}

export function openFormNumbers(desk: Desk) {
  const { formNumbers, formNumber } = desk.view().document;
  open(
    desk,
    { event: 'form', heading: 'Chọn mẫu số hóa đơn', items: formNumbers.map(named), chosen: formNumber },
    ({ name }) => desk.dispatch({ type: 'formNumberPicked', formNumber: name }),
  );
}

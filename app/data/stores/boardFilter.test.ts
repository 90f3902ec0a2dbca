import { clearCompanyData, keyStore } from '@/core/session';
import { defaultClassifier } from '@/domain/trips';
import { boardFilter } from '.';

const KEY = '@operator_classifier';

test.each([undefined, '', '{', '[]', '{}', '{"routes":"12"}', '{"statuses":5}'])('%s is no filter to use', (text) => {
  keyStore.set({ [KEY]: text ?? '' });
  expect(boardFilter.read()).toEqual(defaultClassifier);
});

test('after a change of company the filter names nothing of the former one, and the rest stays', () => {
  const bus = { id: '5', license: '51B-123.45', template: '41~1|1|40' };
  const rest = { groupBy: [], ranges: [0, 1200], categories: [1] };
  boardFilter.save({ ...rest, group: 2, routes: [{ id: '12', name: 'Đà Lạt' }], vehicles: [bus] });
  expect(boardFilter.read()).toEqual({
    ...rest,
    group: 2,
    routes: [{ id: '12', name: 'Đà Lạt' }],
    vehicles: [{ id: '5', license: '51B-123.45' }],
  });
  clearCompanyData();
  expect(boardFilter.read()).toEqual(rest);
});

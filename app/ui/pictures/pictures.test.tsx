import { ImageUtil } from '.';

const shipped = (name: string) => ImageUtil.images.get(name);
const loading = ImageUtil.getImage('');
const inline = 'data:image/png;base64,AAAA';

test.each([
  ['ic_bus', shipped('ic_bus')],
  ['https://files.example/menu/ic_bus.png', shipped('ic_bus')],
  ['https://files.example/menu/ic_bus.png?v=3', shipped('ic_bus')],
  ['https://files.example/menu/harbour.png', { uri: 'https://files.example/menu/harbour.png' }],
  ['https://files.example/menu/ic_bus', { uri: 'https://files.example/menu/ic_bus' }],
  [inline, { uri: inline }],
  ['constructor', loading],
  ['ic_loading', loading],
  [undefined, loading],
])('getImage(%s)', (reference, found) => {
  expect(found).toBeDefined();
  expect(ImageUtil.getImage(reference)).toEqual(found);
});

test('every shipped picture is there, and every path can be drawn', () => {
  expect(ImageUtil.images.size).toBeGreaterThanOrEqual(109);
  const path = /^M[-\d. ]+([MLHVCSQTAZlhvcsqtaz][-\d. ]*)*$/;
  const broken = [...ImageUtil.images].filter(([, { layers }]) => layers.some(({ d }) => !path.test(d)));
  expect(broken.map(([name]) => name)).toEqual([]);
});

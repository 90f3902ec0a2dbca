/*
 * Pins down the exact blocks of a support message, first without a picture, then with a picture
 * but no category.
 */
import { categories, supportMessage } from './message';

/**
 * The category at index 1 is the idea, whose text gives the heading "Góp ý:" below.
 */
const call = { category: categories[1], message: 'Thêm báo cáo', picture: undefined, username: 'lan.nguyen' };

test('a call for help as the chat takes it, with a picture only where one can be seen', () => {
  expect(supportMessage(call)).toEqual({
    text: 'Thêm báo cáo',
    blocks: [
      { type: 'section', text: { type: 'mrkdwn', text: 'Góp ý:' } },
      { type: 'section', text: { type: 'mrkdwn', text: 'Thêm báo cáo\n' }, block_id: 'section567' },
      { type: 'section', block_id: 'section789', fields: [{ type: 'mrkdwn', text: '*Account*\nlan.nguyen' }] },
    ],
  });
  const picture = 'https://a.example/1.jpg';
  // Only the first two blocks depend on category and picture, so the third is not looked at again.
  const [first, second] = supportMessage({ ...call, category: undefined, picture }).blocks;
  expect(first).toMatchObject({ text: { text: 'Category:' } });
  expect(second).toMatchObject({
    text: { text: `Thêm báo cáo\n${picture}` },
    accessory: { type: 'image', image_url: picture, alt_text: 'screenshot' },
  });
});

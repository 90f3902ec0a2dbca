/*
 * Tests the way from HTML to blocks, then from blocks to what can be tapped. `told` shortens
 * blocks to strings and arrays so that the table of cases stays readable.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { readHtml, type Block } from './html';
import { RichText } from './RichText';

/** "*bold", "/italic", "text>link"; entries of lists with their marker, headings with their level. */
function told(block: Block): unknown {
  // A picture's text is left out here, as is a paragraph's depth below, so the cases do not check
  // either.
  if (block.kind === 'picture') return { picture: block.uri };
  if (block.kind === 'cells') return { row: block.cells.map((cell) => cell.map(told)) };
  const { spans, marker, heading } = block;
  const words = spans.map(
    ({ text, isBold, isItalic, link }) =>
      `${isBold ? '*' : ''}${isItalic ? '/' : ''}${text}${link === undefined ? '' : `>${link}`}`,
  );
  // An absent marker or heading adds no item: `[2, 'Thể lệ']` is a second-level heading, `['c']` a
  // paragraph without a marker.
  return [...(marker ? [marker] : []), ...(heading ? [heading] : []), ...words];
}

// Some cases sit on an edge. A lone `<` becomes a span of its own. 1114112 is one above the last
// code point and stays as written. In the numbered list `b` uses up the marker `2.`, so `c` has
// none. Closing tags without an opening one must not throw or lose the text after them.
test.each([
  ['plain', [['plain']]],
  ['<p>a <b>b</b></p><p>c</p>', [['a ', '*b'], ['c']]],
  ['a<br/>b', [['a', '\n', 'b']]],
  ['<p>\n a\nb <em> c</em></p>\n<p>&nbsp;</p>', [['a b ', '/c']]],
  ['1 < 2 &amp;&#x26; &#1114112; &nope; b&aacute;n v&eacute;', [['1 ', '<', ' 2 && &#1114112; &nope; bán vé']]],
  ['<h2>Thể lệ</h2>a', [[2, 'Thể lệ'], ['a']]],
  ['<ol><li>a<li><p>b</p><p>c</p></ol><ul><li>d</li></ul>e', [['1.', 'a'], ['2.', 'b'], ['c'], ['•', 'd'], ['e']]],
  ['<table><tr><th>a</th><td>b<br>c</td></tr></table>d', [{ row: [[['*a']], [['b', '\n', 'c']]] }, ['d']]],
  ['a<img alt="x>y" src="https://a.example/b.png">c', [['a'], { picture: 'https://a.example/b.png' }, ['c']]],
  ['<a href="https://a.example/b?c=1&amp;d">e</a>', [['e>https://a.example/b?c=1&d']]],
  ['<a href="code~{&quot;a&quot;:1}">b</a>', [['b>code~{"a":1}']]],
  ['<script>alert(1)</script>a<style>p { color: red }</style><!-- b -->', [['a']]],
  ['<a href="javascript:alert(1)">a</a><a href=" java&#115;cript:alert(1)">b</a>', [['a', 'b']]],
  ['<img src=x onerror="alert(1)"><img src="data:image/png;base64,AAAA"><img src="file:///a.png">', []],
  ['<constructor>a</constructor></td></ul>b', [['a'], ['b']]],
  ['', []],
])('readHtml(%s)', (html, expected) => {
  expect(readHtml(html).map(told)).toEqual(expected);
});

// Goes through the rendered component, since the handlers are attached there and not in
// `readHtml`.
test('a tap on a link or a picture tells its address, and nothing else can be tapped', () => {
  const [onLink, onPicture] = [jest.fn(), jest.fn()];
  const html =
    '<p onclick="alert(1)">Xem <a href="https://a.example/b">tại đây</a> hoặc <a href="javascript:alert(1)">kia</a></p>' +
    '<ul><li>Một</li></ul><img src="https://a.example/c.png" alt="Xe mới">';
  render(<RichText html={html} onLink={onLink} onPicture={onPicture} />);
  // Presses plain words, a link, a link whose address was dropped, and a list entry; only the
  // second may reach `onLink`.
  for (const text of ['Xem ', 'tại đây', 'kia', 'Một']) fireEvent.press(screen.getByText(text));
  fireEvent.press(screen.getByLabelText('Xe mới'));
  expect(onLink.mock.calls).toEqual([['https://a.example/b']]);
  expect(onPicture.mock.calls).toEqual([['https://a.example/c.png']]);
});

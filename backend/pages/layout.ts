import { text, type Fields } from '../http/fields';
import type { World } from '../world';

/** A page by what it was opened with. */
export type Page = (query: Fields, world: World) => string;

const entities: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;' };

export const escape = (text: string) => text.replace(/[&<>"]/g, (sign) => entities[sign] ?? sign);

/** A page can speak to the app that shows it, in a web view or in a frame. */
const speak = `
  function tell(text) {
    if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(text);
    else if (window.parent !== window) window.parent.postMessage(text, '*');
  }
  document.addEventListener('click', (event) => {
    const message = event.target.dataset && event.target.dataset.message;
    if (message) tell(message);
  });`;

const style = `
  :root { color-scheme: light dark; }
  body { font: 16px/1.5 system-ui, sans-serif; max-width: 640px; margin: 0 auto; padding: 20px; }
  h1 { font-size: 22px; line-height: 1.3; }
  button, .button { display: inline-block; font: inherit; padding: 10px 16px; margin: 0 8px 8px 0; border: 0;
    border-radius: 8px; background: #0061c5; color: #fff; text-decoration: none; }
  details { margin-top: 24px; font-size: 14px; }
  summary { padding: 8px 0; opacity: 0.7; }
  dt { font-weight: 600; } dd { margin: 0 0 8px; overflow-wrap: anywhere; }`;

export const button = (label: string, message: string) =>
  `<button data-message="${escape(message)}">${escape(label)}</button>`;

export const leaveButton = button('Rời khỏi trang', 'EXIT');

export const page = (title: string, content: string, script = '') => `<!doctype html>
<html lang="vi">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${escape(title)}</title>
<style>${style}</style>
</head>
<body>
<h1>${escape(title)}</h1>
${content}
<script>${speak}
${script}</script>
</body>
</html>`;

/** What only whoever tests the app looks for stands folded below what everybody sees. */
export const forTests = (content: string) => `<details><summary>Dành cho kiểm thử</summary>${content}</details>`;

/** What a page was opened with. Tests read here whether a token came along. */
export const received = (query: Fields) =>
  `<p>Tham số nhận được</p><dl id="query">${Object.entries(query)
    .map(([name, value]) => `<dt>${escape(name)}</dt><dd>${escape(text(value) || JSON.stringify(value))}</dd>`)
    .join('')}</dl>`;

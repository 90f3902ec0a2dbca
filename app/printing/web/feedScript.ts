import { AppEnvironment } from '@/core/settings';

/** A value as a script names it. Nothing in it can end the script. */
const embedded = (value: unknown) =>
  JSON.stringify(value).replace(/[<\u2028\u2029]/g, (sign) => `\\u${sign.charCodeAt(0).toString(16).padStart(4, '0')}`);

const printOrigin = () => {
  const address = AppEnvironment.PRINT_PAGE_URL;
  return URL.canParse(address) ? new URL(address).origin : '';
};

/** Images and boxes of tickets that are wider than the paper. */
export const narrowTickets = `
  document.querySelectorAll('img').forEach((image, index) => {
    if (index % 2 === 1) image.style.cssText = 'width:100%;height:auto';
    if (image.className === 'img-responsive') image.style.cssText = 'width:100px;height:auto';
  });
  document.querySelectorAll('div').forEach((box) => {
    const second = box.childNodes[1];
    if (box.style.width === '72mm') {
      [box, second, second && second.childNodes[1]].forEach((one) => one && one.style && (one.style.width = ''));
    } else if (box.style.width === '16%') box.style.width = '';
    else if (box.style.maxWidth === '78mm') box.style.maxWidth = '';
  });`;

/** The same for e-tickets. */
export const narrowETickets = `
  const eTicket = document.querySelector('.eTicket');
  if (eTicket) {
    eTicket.style.cssText = '';
    const second = eTicket.childNodes[1];
    if (second && second.style) second.style.width = '';
  }`;

interface Feed {
  message: object;
  /** Fits the page to the paper, before the user's own script. */
  fix?: string;
  userscript: string;
}

/**
 * Hands the tickets to the print page, gives it a second to lay them out, and asks how high it is then. Wherever the
 * screen was led: a page of another address gets nothing.
 */
export const feedScript = ({ message, fix = '', userscript }: Feed) => `(() => {
  if (window.location.origin !== ${embedded(printOrigin())}) return;
  window.postMessage(${embedded(message)}, window.location.origin);
  const tell = (text) =>
    window.ReactNativeWebView ? window.ReactNativeWebView.postMessage(text) : window.parent.postMessage(text, '*');
  setTimeout(() => {
    try {
      ${fix}
      ${userscript}
    } finally {
      tell(String(document.documentElement.scrollHeight));
    }
  }, 1000);
})(); true;`;

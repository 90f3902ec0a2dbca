import type { Walker } from './journey';

/**
 * The faintest text in sight that reads so, as its contrast with what lies behind it. `within` narrows the search to
 * parts of the page.
 */
export const faintest = ({ page }: Walker, reads: RegExp, within = 'body') =>
  page.evaluate(`(() => {
    const parts = (colour) => colour.match(/[\\d.]+/g).map(Number);
    const linear = (part) => (part <= 0.04045 ? part / 12.92 : ((part + 0.055) / 1.055) ** 2.4);
    const brightness = ([red, green, blue]) =>
      0.2126 * linear(red / 255) + 0.7152 * linear(green / 255) + 0.0722 * linear(blue / 255);
    const parents = (element) => (element ? [element, ...parents(element.parentElement)] : []);
    const over = ([red, green, blue, share = 1], ground) =>
      [red, green, blue].map((part, index) => part * share + ground[index] * (1 - share));
    // What the text stands on need not be around it: a bar may lie below.
    const behind = (element, { x, y, width, height }) => {
      const layers = document.elementsFromPoint(x + Math.min(width / 2, 8), y + height / 2);
      return layers.includes(element) ? layers.slice(layers.indexOf(element)) : parents(element);
    };
    const contrastOf = (element) => {
      const { color } = getComputedStyle(element);
      const share = parents(element).reduce((whole, one) => whole * Number(getComputedStyle(one).opacity), 1);
      const ground = behind(element, element.getBoundingClientRect())
        .map((layer) => parts(getComputedStyle(layer).backgroundColor))
        .reduceRight((below, colour) => over(colour, below), [255, 255, 255]);
      const [red, green, blue, own = 1] = parts(color);
      const [a, b] = [over([red, green, blue, own * share], ground), ground].map(brightness);
      return (Math.max(a, b) + 0.05) / (Math.min(a, b) + 0.05);
    };
    return [...document.querySelectorAll(${JSON.stringify(within)})]
      .flatMap((part) => [...part.querySelectorAll('*')])
      .filter((element) => element.getClientRects().length > 0)
      .filter(({ childNodes }) => [...childNodes].some(({ nodeType, textContent }) => nodeType === 3 && textContent.trim()))
      .filter(({ textContent }) => ${String(reads)}.test(textContent))
      .map((element) => ({ text: element.textContent, contrast: contrastOf(element) }))
      .sort((one, other) => one.contrast - other.contrast)[0];
  })()`) as Promise<{ text: string; contrast: number } | undefined>;

/*
 * Gives the company pages their style sheet, number formats and small HTML blocks. Blocks are
 * plain functions from values to strings, which callers join in the order of display. Labels,
 * names and values are escaped here, so callers pass them raw; escaping them beforehand would show
 * the entities. The class names in the markup must match those of the style sheet.
 */
import { escape } from './layout';

/** The looks of pages that show a company its figures and people. */
export const partsStyle = `<style>
  :root { --ground: #f2f2f5; --card: #fff; --line: #e3e4ea; --soft: #62636b; --ink: #0061c5; }
  @media (prefers-color-scheme: dark) {
    :root { --ground: #1c1c28; --card: #28293d; --line: #46475f; --soft: #c7c9d9; --ink: #2f6fe0; }
  }
  body { background: var(--ground); padding: 16px; }
  h1 { margin: 0 0 12px; }
  .lead { margin: -6px 0 14px; color: var(--soft); font-size: 14px; }
  .chips { display: flex; gap: 8px; overflow-x: auto; margin: 0 -16px 16px; padding: 0 16px; scrollbar-width: none; }
  .chips a { flex: none; padding: 6px 14px; border-radius: 18px; background: var(--card); color: inherit;
    text-decoration: none; font-size: 14px; border: 1px solid var(--line); }
  .chips a[aria-current] { background: var(--ink); border-color: var(--ink); color: #fff; font-weight: 600; }
  .tiles { display: grid; grid-template-columns: 1fr 1fr; gap: 10px; margin-bottom: 10px; }
  .tile, section { background: var(--card); border-radius: 12px; padding: 12px 14px; }
  .tile b { display: block; font-size: 21px; line-height: 1.3; }
  .tile span { display: block; color: var(--soft); font-size: 13px; line-height: 1.35; }
  section { margin-bottom: 10px; }
  section > :first-child { margin-top: 0; }
  section > :last-child { margin-bottom: 0; }
  ul { padding-left: 20px; }
  h2 { font-size: 16px; margin: 0 0 10px; }
  .columns { display: flex; align-items: flex-end; gap: 4px; height: 130px; }
  .columns div { flex: 1; min-width: 0; text-align: center; font-size: 11px; color: var(--soft); white-space: nowrap; }
  .columns i { display: block; border-radius: 4px 4px 0 0; background: var(--ink); margin-bottom: 4px; }
  .row { padding: 9px 0; border-top: 1px solid var(--line); }
  .row:first-of-type { border-top: 0; padding-top: 0; }
  .row:last-child { padding-bottom: 0; }
  .row p { display: flex; justify-content: space-between; gap: 12px; margin: 0; overflow-wrap: anywhere; }
  .row p > :last-child { flex: none; text-align: right; }
  .row small { color: var(--soft); font-size: 13px; }
  .bar { height: 6px; border-radius: 3px; margin-top: 6px; background: var(--line); }
  .bar i { display: block; height: 100%; border-radius: 3px; background: var(--ink); }
  form { display: flex; gap: 8px; margin-bottom: 12px; }
  form.stacked { flex-direction: column; }
  form.stacked input { flex: none; }
  img { display: block; width: 100%; }
  input { flex: 1; min-width: 0; font: inherit; padding: 9px 12px; border: 1px solid var(--line); border-radius: 8px;
    background: var(--card); color: inherit; }
  input::placeholder { color: var(--soft); }
  form button { margin: 0; }
</style>`;

/**
 * Vietnamese style with at most one decimal: 1234.56 becomes "1.234,6".
 */
const grouped = (value: number) => value.toLocaleString('vi-VN', { maximumFractionDigits: 1 });

/** Large sums in the short form in which people speak of them. */
export function money(value: number): string {
  // 2500000000 gives "2,5 tỷ", 1240000 gives "1,2 tr" and 999999 stays "999.999 đ". Sums below
  // zero fail both tests and so are written out in full.
  if (value >= 1e9) return `${grouped(value / 1e9)} tỷ`;
  return value >= 1e6 ? `${grouped(value / 1e6)} tr` : `${grouped(value)} đ`;
}

export function quantity(value: number, unit = ''): string {
  // Money has its own short form. A percent sign stands right after the number, other units after
  // a space, which trim removes when there is no unit.
  if (unit === 'đ') return money(value);
  return unit === '%' ? `${grouped(value)}%` : `${grouped(value)} ${unit}`.trim();
}

/**
 * An empty text gives no paragraph at all, so its margins leave no gap.
 */
export const lead = (text: string) => (text ? `<p class="lead">${escape(text)}</p>` : '');

/**
 * The title is escaped but the content goes in as markup, so it must be built from blocks that
 * have escaped their own texts.
 */
export const section = (title: string, content: string) => `<section><h2>${escape(title)}</h2>${content}</section>`;

export const tiles = (shown: readonly (readonly [label: string, value: string])[]) =>
  `<div class="tiles">${shown
    .map(([label, value]) => `<div class="tile"><b>${escape(value)}</b><span>${escape(label)}</span></div>`)
    .join('')}</div>`;

/**
 * The entry with isShown gets aria-current, which tells screen readers where they are and is also
 * what the style sheet colours.
 */
export interface Chip {
  name: string;
  href: string;
  isShown: boolean;
}

/**
 * Escaping the address turns the & between query fields into an entity, which the browser reads
 * back as &.
 */
export const chips = (entries: readonly Chip[]) =>
  `<nav class="chips">${entries
    .map(
      ({ name, href, isShown }) =>
        `<a href="${escape(href)}"${isShown ? ' aria-current="page"' : ''}>${escape(name)}</a>`,
    )
    .join('')}</nav>`;

export interface Row {
  name: string;
  value: string;
  note?: string;
  /** What stands below the value. */
  side?: string;
  /** From 0 to 1, drawn as a bar. */
  share?: number;
}

/**
 * Rounds to whole percents, 0.336 to "34%", and does not limit the range: the caller must keep the
 * share between 0 and 1.
 */
const percent = (share: number) => `${Math.round(share * 100)}%`;

export const rows = (shown: readonly Row[]) =>
  shown
    .map(({ name, value, note = '', side = '', share }) => {
      // If either text is there, both elements are written. The empty one holds its place, so a
      // lone side text still stands at the right edge.
      const below = note || side ? `<p><small>${escape(note)}</small><small>${escape(side)}</small></p>` : '';
      // Only a missing share leaves the bar out; a share of 0 draws an empty one.
      const bar = share === undefined ? '' : `<div class="bar"><i style="width:${percent(share)}"></i></div>`;
      return `<div class="row"><p><span>${escape(name)}</span><b>${escape(value)}</b></p>${below}${bar}</div>`;
    })
    .join('');

/** Values side by side, such as those of some days; with many of them not each has room for its name. */
export function columns(values: readonly (readonly [name: string, value: number])[]): string {
  // The extra 1 covers an empty list, where the maximum would be -Infinity, and a list of zeros,
  // where the division would give NaN.
  const highest = Math.max(...values.map(([, value]) => value), 1);
  // At most 7 names are written: 7 values name each column, 30 values give a step of 5 and names
  // at 0, 5, 10, 15, 20 and 25.
  const step = Math.ceil(values.length / 7);
  // The highest bar takes 105 of the 130 pixels, which leaves room for the name below. Columns
  // without a name get a space that does not collapse, or their bars would sink below the others.
  const drawn = values.map(
    ([name, value], index) =>
      `<div><i style="height:${Math.round((value / highest) * 105)}px"></i>${index % step === 0 ? escape(name) : '&nbsp;'}</div>`,
  );
  return `<div class="columns">${drawn.join('')}</div>`;
}

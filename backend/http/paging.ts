import { number, type Fields } from './fields';

/** The page that was asked for; services name its size in two ways. */
export function pageOf<Item>(items: readonly Item[], asked: Fields): Item[] {
  const size = number(asked.per_page) || number(asked.page_size) || 1000;
  const page = number(asked.page) || number(asked.page_index) || 1;
  return items.slice((page - 1) * size, page * size);
}

import type { Walker } from './journey';

/** The button of the screen in front. Those of the screens below it come first. */
export const last = ({ page }: Walker, name: string | RegExp) => page.getByRole('button', { name, exact: true }).last();
export const press = (walker: Walker, name: string | RegExp) => last(walker, name).click();
export const field = ({ page }: Walker, name: string | RegExp) =>
  page.getByRole('textbox', { name, exact: true }).last();

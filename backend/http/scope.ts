import { number } from './fields';
import { Refusal } from './refusal';
import type { Caller } from './service';

/** The company that a call is about: the caller's own, or any for the maker's staff. */
export function companyOf({ companyId, user }: Caller, asked: unknown): number {
  const id = number(asked) || companyId;
  if (id === companyId || user.isStaff) return id;
  throw new Refusal(403, 'Không có quyền xem dữ liệu của nhà xe khác');
}

/** What the caller asks for takes a right that they have not. */
export const forbid = (): never => {
  throw new Refusal(403, 'Bạn không có quyền thực hiện thao tác này');
};

/** Refuses whoever has none of these permission codes. */
export function permit({ user }: Caller, ...codes: readonly string[]) {
  if (!codes.some((code) => user.rights.has(code))) forbid();
}

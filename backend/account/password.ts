import { text } from '../http/fields';
import { notFound, refuse } from '../http/refusal';
import { permit } from '../http/scope';
import type { UserCall } from '../http/service';
import { isListed } from '../world/people/people';
import { worksFor } from '../world/people/sellers';
import { holderNamed } from '../world/people/users';

/**
 * With the old password it is the caller's own that changes, otherwise that of somebody else in the company. Open
 * sessions go on.
 */
export function changePassword({ world, body, caller }: UserCall) {
  const oldPassword = text(body.oldPass);
  if (!oldPassword) permit(caller, '120004');
  const holder = holderNamed(world, text(body.username));
  if (!holder || !isListed(holder) || !worksFor(caller, holder.companyId)) return notFound('Không tìm thấy tài khoản');
  const { account } = holder;
  if (oldPassword && (account.id !== caller.user.id || account.password !== oldPassword)) {
    return refuse('Mật khẩu hiện tại không đúng');
  }
  const password = text(body.newPass);
  if (password.trim().length < 8) return refuse('Mật khẩu mới không hợp lệ');
  account.password = password;
  return { data: true };
}

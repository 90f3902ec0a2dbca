import { text } from '../http/fields';
import { notFound, refuse } from '../http/refusal';
import { permit } from '../http/scope';
import type { UserCall } from '../http/service';

/**
 * With the old password it is the caller's own that changes, otherwise that of somebody else in the company. Open
 * sessions go on.
 */
export function changePassword({ world, body, caller }: UserCall) {
  const oldPassword = text(body.oldPass);
  if (!oldPassword) permit(caller, '120004');
  const user = world.users.find(({ username }) => username === text(body.username));
  if (!user || user.companyId !== caller.companyId || user.state === 'deleted')
    return notFound('Không tìm thấy tài khoản');
  if (oldPassword && (user !== caller.user || user.password !== oldPassword)) {
    return refuse('Mật khẩu hiện tại không đúng');
  }
  const password = text(body.newPass);
  if (password.trim().length < 8) return refuse('Mật khẩu mới không hợp lệ');
  user.password = password;
  return { data: true };
}

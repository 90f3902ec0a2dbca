/*
 * Opens, renews and ends sessions. A token request is sent by its `grant_type` either to the
 * password check or to the renewal of a session. The password way checks name and password first,
 * then the lock, then the device, and opens a session only when all of them pass. Switching the
 * office opens a further session for the same user with another office.
 */
import { fields, number, parseJson, text, type Fields } from '../http/fields';
import { refuse } from '../http/refusal';
import { permit } from '../http/scope';
import type { Call, UserCall } from '../http/service';
import type { Device, World } from '../world';
import { announce } from '../world/notices/notices';
import { ALLOWED, blankDevice, WAITS } from '../world/people/devices';
import { isListed, isLocked, type Holder } from '../world/people/people';
import { worksFor } from '../world/people/sellers';
import { holderNamed } from '../world/people/users';

const WRONG_PASSWORD = 'Tên đăng nhập hoặc mật khẩu không đúng';

const askers = ['11032', '60007'];

/** All who may let the device in hear of it. */
const askForAccess = (world: World, { companyId, username }: Device) =>
  announce(
    world,
    { companyId, type: 'login_request', content: { username, product: 'Ứng dụng Điều hành Nhà xe' } },
    ({ rights }) => askers.some((code) => rights.has(code)),
  );

/**
 * Whether the account may be used from the device that asks. While nobody is checked, whoever comes is known from then
 * on: otherwise the whole company would stand outside once somebody turns the check on.
 */
function isLetIn(world: World, { companyId, account: { username } }: Holder, asked: Fields): boolean {
  const isChecked = number(world.settings.get(companyId)?.ACCOUNT?.CHECK_DEVICE_LOGIN) > 0;
  // The name of the device stands in when it sends no `finger_id`. With neither there is nothing
  // to know it by, so while the check is off it is let in without a record.
  const finger = text(asked.finger_id) || text(asked.device_name);
  if (!isChecked && !finger) return true;
  // A record belongs to a user and a device together, so a phone shared by two users needs one for
  // each.
  const known = world.devices.find((device) => device.username === username && device.finger === finger);
  const device = known ?? {
    ...blankDevice,
    id: 7001 + world.devices.length,
    companyId,
    username,
    finger,
    createdUser: username,
  };
  // The record is brought up to date on every try that gets here, refused ones too. With the check
  // off, a waiting device becomes allowed; any other status stays as it is.
  Object.assign(device, {
    name: text(asked.device_name),
    model: text(asked.device_model),
    os: text(asked.os),
    osVersion: text(asked.os_version),
    ip: text(asked.ip),
    requestedAt: world.clock.iso(),
    ...(!isChecked && device.status === WAITS && { status: ALLOWED }),
  });
  if (!known) world.devices.push(device);
  // Only a new record is announced, otherwise each further try of a waiting device would send the
  // notice again.
  if (!known && isChecked) askForAccess(world, device);
  return !isChecked || device.status === ALLOWED;
}

function signIn({ world, body }: Call) {
  const holder = holderNamed(world, text(body.username));
  // An unknown name, a wrong password and an unlisted person get the same answer, so it does not
  // tell which of them it was. That the account is locked is told only after the password matched.
  if (!holder || holder.account.password !== text(body.password) || !isListed(holder)) return refuse(WRONG_PASSWORD);
  if (isLocked(holder.account)) return refuse('Tài khoản đã bị khóa', 'ACCOUNT_LOCKED');
  // This comes last because it writes: a try with a wrong password leaves no device record and no
  // notice.
  if (!isLetIn(world, holder, fields(parseJson(body.device)))) {
    return refuse('Thiết bị chưa được duyệt', 'DEVICE_NOT_APPROVED');
  }
  return world.sessions.open({ userId: holder.account.id, officeId: holder.officeId });
}

const grants: Record<string, (call: Call) => unknown> = {
  password: signIn,
  refresh_token: ({ world, body }) =>
    world.sessions.refresh(text(body.refresh_token)) ?? refuse('Phiên đăng nhập đã kết thúc', 'INVALID_GRANT'),
};

export const giveTokens = (call: Call) =>
  (grants[text(call.body.grant_type)] ?? (() => refuse('Không hỗ trợ cách đăng nhập này')))(call);

/** The user chose the office to sell for today. */
export function switchOffice({ world, body, caller }: UserCall) {
  // The ids in the user's list are compared strictly, so the one sent has to be a number first. A
  // missing one becomes NaN and is refused.
  const officeId = Number(body.subaccountId);
  if (!caller.user.subAccounts.includes(officeId)) return refuse('Tài khoản không thuộc văn phòng này');
  return world.sessions.open({ userId: caller.user.id, officeId });
}

export function endSessions({ world, body, caller }: UserCall) {
  const holder = holderNamed(world, text(body.username));
  if (!holder || !worksFor(caller, holder.companyId)) return refuse('Không tìm thấy tài khoản');
  permit(caller, '120003', '120005', '120006');
  world.sessions.end(holder.account.id);
  return { data: true };
}

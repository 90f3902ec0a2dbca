import { fields, number, parseJson, text, type Fields } from '../http/fields';
import { refuse } from '../http/refusal';
import type { Call, UserCall } from '../http/service';
import type { Device, User, World } from '../world';

const WRONG_PASSWORD = 'Tên đăng nhập hoặc mật khẩu không đúng';

/** The record of the device that asks, made or brought up to date by its asking. */
function deviceOf(world: World, user: User, asked: Fields): Device {
  const finger = text(asked.finger_id) || text(asked.device_name);
  const known = world.devices.find((device) => device.username === user.username && device.finger === finger);
  const device: Device = known ?? {
    id: 7001 + world.devices.length,
    companyId: user.companyId,
    username: user.username,
    finger,
    name: '',
    model: '',
    os: '',
    osVersion: '',
    ip: '',
    product: 'orn',
    status: 0,
    requestedAt: '',
    createdUser: user.username,
    updatedUser: '',
  };
  if (!known) world.devices.push(device);
  return Object.assign(device, {
    name: text(asked.device_name),
    model: text(asked.device_model),
    os: text(asked.os),
    osVersion: text(asked.os_version),
    ip: text(asked.ip),
    requestedAt: world.clock.iso(),
  });
}

function signIn({ world, body }: Call) {
  const user = world.users.find(({ username }) => username === text(body.username));
  if (!user || user.password !== text(body.password) || user.state === 'deleted') return refuse(WRONG_PASSWORD);
  if (user.state === 'locked') return refuse('Tài khoản đã bị khóa', 'ACCOUNT_LOCKED');
  const checksDevices = number(world.settings.get(user.companyId)?.ACCOUNT?.CHECK_DEVICE_LOGIN) > 0;
  if (checksDevices && deviceOf(world, user, fields(parseJson(body.device))).status !== 1) {
    return refuse('Thiết bị chưa được duyệt', 'DEVICE_NOT_APPROVED');
  }
  return world.sessions.open({ userId: user.id, officeId: user.officeId });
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
  const officeId = Number(body.subaccountId);
  if (!caller.user.subAccounts.includes(officeId)) return refuse('Tài khoản không thuộc văn phòng này');
  return world.sessions.open({ userId: caller.user.id, officeId });
}

export function endSessions({ world, body, caller }: UserCall) {
  const user = world.users.find(({ username, id }) => username === text(body.username) || id === Number(body.id));
  if (!user || (user.companyId !== caller.companyId && !caller.user.isStaff)) return refuse('Không tìm thấy tài khoản');
  world.sessions.end(user.id);
  return { data: true };
}

/*
 * Lists the devices that asked to sign in to a company and lets a permitted user answer such a
 * request. Both handlers work on the records in `world.devices` and reply in the field names of
 * the service. The status written here is what a later sign-in from that device is judged by.
 */
import { fields, number, text } from '../http/fields';
import { notFound } from '../http/refusal';
import { companyOf, permit } from '../http/scope';
import type { UserCall } from '../http/service';
import type { Device } from '../world';

const answer = (device: Device) => ({
  id: device.id,
  company_id: device.companyId,
  username: device.username,
  product: device.product,
  device_name: device.name,
  device_model: device.model,
  ip: device.ip,
  last_request_login: device.requestedAt,
  os: device.os,
  os_version: device.osVersion,
  browser: device.browser,
  browser_version: device.browserVersion,
  status: device.status,
  created_user: device.createdUser,
  updated_user: device.updatedUser,
});

export function devices({ world, query, caller }: UserCall) {
  const { username, company_id: asked } = fields(fields(query.filter).where);
  const companyId = companyOf(caller, asked);
  const items = world.devices
    .filter((device) => device.companyId === companyId && (!username || device.username === text(username)))
    .sort((a, b) => b.requestedAt.localeCompare(a.requestedAt))
    .map(answer);
  return { data: { items, total: items.length } };
}

export function answerDevice({ world, path, query, body, caller }: UserCall) {
  permit(caller, '11032', '60007');
  const company = companyOf(caller, query.company_id);
  // The id in the path is text and has to become a number for the strict comparison. A device of
  // another company than the one asked for counts as not found.
  const device = world.devices.find(({ id, companyId }) => id === Number(path.id) && companyId === company);
  if (!device) return notFound('Không tìm thấy yêu cầu đăng nhập');
  Object.assign(device, { status: number(body.status), updatedUser: caller.user.username });
  return { data: answer(device) };
}

import { DialogAlertHolder } from '@/core/dialogs';
import { JsonUtil } from '@/core/json';
import { alertText } from '@/core/texts';
import { sendOutside, type OutsideRequest } from './outside';

/**
 * Posts what the user has written to an address outside the company; true when it was taken. A refusal is told. When no
 * answer comes nothing is: the form is still there to be sent again.
 */
export async function postOutside(request: OutsideRequest): Promise<boolean> {
  const reply = await sendOutside({ ...request, showLoading: true });
  const isAnswered = reply.status > 0;
  if (!reply.ok && isAnswered) DialogAlertHolder.alert(...alertText('request'));
  return reply.ok;
}

/** Hands a JPEG picture, as Base64 text, to a host; where it can be seen then, or nothing where it was not taken. */
export async function publishPicture(
  picture: string,
  host: Pick<OutsideRequest, 'url' | 'headers' | 'showLoading'> | undefined,
): Promise<string | undefined> {
  if (!host || !picture) return undefined;
  const reply = await sendOutside({ ...host, form: { image: picture, name: String(Date.now()) } });
  const { data } = JsonUtil.recordIn(reply.ok ? reply.data : '');
  const { url } = JsonUtil.recordIn(JsonUtil.recordIn(data).image);
  return typeof url === 'string' && url ? url : undefined;
}

import { isInDoubt, overlayOnly, type Reply } from '@/core/http';
import { KWBAuth } from '@/core/services';
import { lastSignIn } from '@/core/session';

interface PasswordChange {
  username: string;
  newPassword: string;
  /** One's own password is changed with the present one, */
  password?: string;
  /** somebody else's with the id of that person. */
  id?: string;
}

/**
 * Sets a password. What failed is for the caller to tell. Sign-in cuts off the blanks at the ends of what is typed, so
 * none may be kept.
 */
export async function setPassword({ id, username, password, newPassword }: PasswordChange): Promise<Reply<unknown>> {
  const newPass = newPassword.trim();
  const send = (oldPass?: string) =>
    KWBAuth.password({ ...(id && { id }), username, ...(oldPass && { oldPass }), newPass }, overlayOnly);
  let reply = await send(password?.trim());
  // The answer may have got lost behind a change: then the new password is the present one. Somebody else's is set once
  // more, or the manager would think that the old one holds.
  if (isInDoubt(reply)) {
    const again = await send(password && newPass);
    if (again.ok) reply = again;
  }
  const last = lastSignIn.read();
  // The next sign-in by fingerprint uses what the device remembers.
  if (reply.ok && last?.username.trim() === username) lastSignIn.save({ ...last, password: newPass });
  return reply;
}

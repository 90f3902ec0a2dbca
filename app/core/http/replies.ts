import { unexpected, type Failure, type Reply } from './types';

/** The part of an answer that the app uses. An answer that cannot be read is a failed one. */
export function readReply<Sent, Read>(reply: Reply<Sent>, read: (data: Sent) => Read | null | undefined): Reply<Read> {
  if (!reply.ok) return reply;
  try {
    const data = read(reply.data);
    return data == null ? unexpected(200) : { ...reply, data };
  } catch {
    return unexpected(200);
  }
}

/** What a load comes to. One that breaks off over an odd answer has failed: whoever waits for it must hear so. */
export async function ended<T>(read: () => Promise<Reply<T>>): Promise<Reply<T>> {
  try {
    return await read();
  } catch {
    return unexpected(200);
  }
}

/** The service may have done what was asked, and only its answer got lost on the way. */
export const isInDoubt = (reply: Reply<unknown>) =>
  !reply.ok && reply.kind !== 'refused' && reply.kind !== 'unauthorised';

type Answers<Replies extends readonly Reply<unknown>[]> = {
  -readonly [Index in keyof Replies]: Replies[Index] extends Reply<infer Data> ? Data : never;
};

/** Requests that belong together: all of their answers, or the first failure. */
export async function together<const Replies extends readonly Reply<unknown>[]>(
  ...requests: { readonly [Index in keyof Replies]: Promise<Replies[Index]> }
): Promise<Reply<Answers<Replies>>> {
  const replies = await Promise.all(requests);
  const failure = replies.find((reply): reply is Failure => !reply.ok);
  if (failure) return failure;
  const data = replies.flatMap((reply) => (reply.ok ? [reply.data] : [])) as Answers<Replies>;
  return { ok: true, status: 200, data };
}

type Came<Replies extends readonly Reply<unknown>[]> = {
  -readonly [Index in keyof Replies]: (Replies[Index] extends Reply<infer Data> ? Data : never) | undefined;
};

/** Requests that only share a page: of each its answer, or nothing where it failed. */
export async function apart<const Replies extends readonly Reply<unknown>[]>(
  ...requests: { readonly [Index in keyof Replies]: Promise<Replies[Index]> }
): Promise<{ ok: true; status: 200; data: Came<Replies> }> {
  const replies = await Promise.all(requests);
  const data = replies.map((reply) => (reply.ok ? reply.data : undefined)) as Came<Replies>;
  return { ok: true, status: 200, data };
}

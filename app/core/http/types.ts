export type FailureKind = 'network' | 'timeout' | 'unauthorised' | 'refused' | 'server' | 'unexpected';

export interface Failure {
  ok: false;
  kind: FailureKind;
  /** 0 when no answer came */
  status: number;
  /** the reply's own error code, "" when it has none */
  code: string;
  /** what the service says to the user, "" when it says nothing */
  message: string;
  /** It was not the service that spoke, but a network's sign-in page or a gateway's. */
  isStray?: boolean;
}

/** An answer that nobody can use. */
export const unexpected = (status: number): Failure => ({
  ok: false,
  kind: 'unexpected',
  status,
  code: '',
  message: '',
});

/** What every call to a service resolves to. Nothing above this layer needs a try. */
export type Reply<T> = { ok: true; status: 200; data: T } | Failure;

export interface CallFlags {
  /** Show the loading overlay while the request runs. */
  showLoading?: boolean;
  /** Show a dialog when the request fails. */
  alertOnError?: boolean;
  /** Sent in place of the app's own product code. */
  product?: string;
  /** Sent in place of the session's token. */
  token?: string;
}

export const quiet: CallFlags = { showLoading: false, alertOnError: false };
export const overlayOnly: CallFlags = { showLoading: true, alertOnError: false };
export const dialogOnly: CallFlags = { showLoading: false, alertOnError: true };

export interface Request extends CallFlags {
  baseUrl: string;
  path: string;
  method: 'GET' | 'POST' | 'PUT' | 'DELETE';
  /** In the query of GET and DELETE, in the body of all but GET. */
  params?: object;
  /** A credential of the app itself; such a request never touches the user's session. */
  basicCredential?: string;
  /** A refusal means a wrong password, not a session that ended. */
  isSignIn?: boolean;
}

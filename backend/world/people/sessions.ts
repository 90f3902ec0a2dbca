import { randomUUID } from 'node:crypto';

export interface Session {
  userId: number;
  officeId: number;
  /** Milliseconds of the real clock: a fixed day of the world must not keep tokens alive. */
  ends: number;
}

export interface Tokens {
  access_token: string;
  refresh_token: string;
  expires_in: number;
}

const ONE_DAY = 86_400;

export class Sessions {
  /** Seconds that a new access token lasts. */
  life = ONE_DAY;
  private readonly byAccess = new Map<string, Session>();
  private readonly byRefresh = new Map<string, Session>();

  open({ userId, officeId }: Omit<Session, 'ends'>): Tokens {
    const session = { userId, officeId, ends: Date.now() + this.life * 1000 };
    const tokens = { access_token: randomUUID(), refresh_token: randomUUID(), expires_in: this.life };
    this.byAccess.set(tokens.access_token, session);
    this.byRefresh.set(tokens.refresh_token, session);
    return tokens;
  }

  find(accessToken: string): Session | undefined {
    const session = this.byAccess.get(accessToken);
    return session && session.ends > Date.now() ? session : undefined;
  }

  /** A refresh token works once: whoever brings it a second time has to sign in again. */
  refresh(refreshToken: string): Tokens | undefined {
    const session = this.byRefresh.get(refreshToken);
    this.byRefresh.delete(refreshToken);
    return session && this.open(session);
  }

  /** Access tokens end now; refresh tokens stay good. */
  expire() {
    for (const session of this.byAccess.values()) session.ends = 0;
  }

  /** Both kinds of tokens of one user end now. */
  end(userId: number) {
    for (const tokens of [this.byAccess, this.byRefresh]) {
      for (const [token, session] of tokens) if (session.userId === userId) tokens.delete(token);
    }
  }
}

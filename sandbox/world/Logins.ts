import { randomBytes } from 'node:crypto';
import { answerCode, Refusal } from '../wire/answerCodes';
import type { Text } from '../wire/Language';

const pleaseLogIn: Text = { en: 'Please log in.', zh: '请登录。' };
export const loggedOut: Text = {
  en: 'You have been logged out. Please log in again.',
  zh: '您已退出登录，请重新登录。',
};

type Login = { userId: number; ended: boolean };

/** The tokens given out. An ended login stays known, so that it can be told from a made-up one. */
export class Logins {
  private readonly byToken = new Map<string, Login>();

  start(userId: number): string {
    const token = randomBytes(24).toString('hex');
    this.byToken.set(token, { userId, ended: false });
    return token;
  }

  userIdOf(token: string | null): number {
    if (!token) throw new Refusal(answerCode.notSignedIn, pleaseLogIn);
    const login = this.byToken.get(token);
    if (!login) throw new Refusal(answerCode.loginUnknown, loggedOut);
    if (login.ended) throw new Refusal(answerCode.loginEnded, loggedOut);
    return login.userId;
  }

  /** Goes on with the logins of the server before this one. */
  takeOver(earlier: Logins): void {
    for (const [token, login] of earlier.byToken) this.byToken.set(token, login);
  }

  end(token: string): void {
    const login = this.byToken.get(token);
    if (login) login.ended = true;
  }

  /** On every phone; without a customer, those of everybody. */
  endAll(userId?: number): void {
    for (const login of this.byToken.values()) {
      if (userId === undefined || login.userId === userId) login.ended = true;
    }
  }
}

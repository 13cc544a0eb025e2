import { randomBytes } from 'node:crypto';
import { answerCode, Refusal } from '../wire/answerCodes';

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
    if (!token) throw new Refusal(answerCode.notSignedIn, 'Please sign in.');
    const login = this.byToken.get(token);
    if (!login) throw new Refusal(answerCode.loginUnknown, 'Please sign in again.');
    if (login.ended) throw new Refusal(answerCode.loginEnded, 'Your login has ended.');
    return login.userId;
  }

  end(token: string): void {
    const login = this.byToken.get(token);
    if (login) login.ended = true;
  }

  endAll(): void {
    for (const login of this.byToken.values()) login.ended = true;
  }
}

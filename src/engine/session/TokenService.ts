import { deleteToken, getToken } from './tokenStorage';

type Token = string | null;
export type TokenObserver = (token: Token | undefined) => void;

const MAX_OBSERVERS = 15;

/** Holds the login token of this process and tells its observers of every change. */
export class TokenService {
  private static instance: TokenService | undefined;

  private readonly observers: TokenObserver[] = [];
  /** Undefined until the stored token was read or a login began or ended. */
  private tokenCache: Token | undefined;
  private login = 0;
  private isLoginOpen = false;

  static getInstance(): TokenService {
    TokenService.instance ??= new TokenService();
    return TokenService.instance;
  }

  private constructor() {
    console.info('TokenService constructor');
    getToken().then(
      (stored) => {
        console.info('TokenService constructor - res');
        // A login that began or ended while the storage was read is newer than what it held.
        if (this.tokenCache === undefined) this.changeToken(stored);
      },
      (failure) => console.warn('[token] stored value not read', failure),
    );
  }

  /** Observers stay for the life of the process, and each is held once, however often it comes. */
  onTokenChange(observer?: TokenObserver): void {
    console.info('onTokenChange', this.observers.length);
    if (this.observers.length >= MAX_OBSERVERS) {
      throw new Error(`Excess onTokenChange Observer, Max ${MAX_OBSERVERS}`);
    }
    if (observer && !this.observers.includes(observer)) this.observers.push(observer);
  }

  /** Begins a login, or renews the token of the present one. */
  async setToken(token: string): Promise<void> {
    console.info('setToken');
    if (!this.isLoginOpen) this.countLogin(true);
    this.changeToken(token);
  }

  /**
   * Nothing belongs to the present login any more from now on, also while its token stays for the
   * request that tells the server. The next token begins another login.
   */
  endLogin(): void {
    if (this.isLoginOpen) this.countLogin(false);
  }

  /** The token is gone from memory and its observers know before the first wait. */
  async removeToken(): Promise<void> {
    this.endLogin();
    this.changeToken(null);
    await deleteToken();
  }

  /** Whether a login is under way; a token that an earlier version stored begins none. */
  hasLogin(): boolean {
    return this.isLoginOpen;
  }

  getTokenCache(): Token | undefined {
    return this.tokenCache;
  }

  /**
   * A number that changes with every login and its end, but not with a renewed token. Whoever keeps
   * it while waiting for an answer can tell afterwards whether the answer still belongs to the
   * present login.
   */
  getLogin(): number {
    return this.login;
  }

  emitTokenChange(token: Token | undefined): void {
    console.info('emitTokenChange');
    for (const observer of this.observers) observer(token);
  }

  private countLogin(isOpen: boolean): void {
    this.login += 1;
    this.isLoginOpen = isOpen;
  }

  /** While the observers run, the cache still holds the previous token. */
  private changeToken(token: Token): void {
    console.info('tokenCache');
    this.emitTokenChange(token);
    this.tokenCache = token;
  }
}

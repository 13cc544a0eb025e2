/** One value that is trusted for `timeout` milliseconds after it was set. */
export class SecureCache<Value> {
  private entry: { value: Value; setAt: number } | null = null;

  constructor(private readonly timeout: number) {}

  set(value: Value): void {
    this.entry = { value, setAt: Date.now() };
  }

  get(): Value | null {
    if (this.entry && Date.now() - this.entry.setAt > this.timeout) this.clear();
    return this.entry?.value ?? null;
  }

  clear(): void {
    this.entry = null;
  }
}

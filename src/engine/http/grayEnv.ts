let grayEnv = '';

/** The tag that sends a test build's requests to a gray release; empty when there is none. */
export function getGrayEnv(): string {
  return grayEnv;
}

export function setGrayEnvMem(tag: string): void {
  grayEnv = tag;
}

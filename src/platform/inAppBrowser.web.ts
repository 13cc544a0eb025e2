/** The application is in a browser already: pages open beside it. */
export async function hasInAppBrowser(): Promise<boolean> {
  return false;
}

export async function openInAppBrowser(address: string, _toolbarColor: string): Promise<string> {
  throw new Error(`There is no browser inside this one for ${address}`);
}

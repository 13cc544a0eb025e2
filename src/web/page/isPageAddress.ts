const LABEL = '[A-Za-z\\d](?:-?[A-Za-z\\d])+';

/** A scheme in lower case, a host name of at least two labels, perhaps a port, and the rest. */
const PAGE_ADDRESS = new RegExp(`^https?://(?:${LABEL}\\.)+[A-Za-z]+(?::\\d+)?(?:[/?#].*)?$`);

/** Whether the web page screen opens the address at all. */
export function isPageAddress(address: string): boolean {
  return PAGE_ADDRESS.test(address);
}

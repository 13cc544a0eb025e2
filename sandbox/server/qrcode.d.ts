/** The package's types are one of its own; this is what the sandbox calls. */
declare module 'qrcode' {
  /** The picture of a code as a PNG file. */
  export function toBuffer(
    text: string,
    options: { width: number; margin: number },
  ): Promise<Buffer>;
}

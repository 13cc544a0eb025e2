/** The library's core object, which each of its parts adds itself to; the types cover only the whole. */
declare module 'node-forge/lib/forge' {
  import forge from 'node-forge';

  export default forge;
}

declare module 'node-forge/lib/rsa';
declare module 'node-forge/lib/pki';

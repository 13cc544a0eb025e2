/** Elements whose key follows `{...props}` are created by this. */
export { createElement } from 'react';

/** The one entry to the result views for screens. */
export { ResultBadge } from './ResultBadge';
export { ResultBlock } from './ResultBlock';
export { ResultPage } from './ResultPage';

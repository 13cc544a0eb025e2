/** The views that tell how something ended. */
export { ResultBadge } from './ResultBadge';
export { ResultBlock } from './ResultBlock';
export { ResultPage } from './ResultPage';

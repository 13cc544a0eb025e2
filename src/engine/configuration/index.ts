export { appConfigCache } from './appConfigCache';
export { refreshAppConfig } from './refreshAppConfig';
export { useAppConfig } from './useAppConfig';

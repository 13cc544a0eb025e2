import { buildSettings } from '@/platform/buildSettings';
import { ENV } from './env';

/** The address of a page made for the application, of the environment that it speaks to now. */
export function pageAddress(path: string): string {
  const isBuiltIn = ENV.baseUrl === buildSettings.baseUrl;
  return `${isBuiltIn ? buildSettings.pagesUrl : ENV.baseUrl}${path}`;
}

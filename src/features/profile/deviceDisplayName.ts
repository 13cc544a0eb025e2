import type { DeviceRecord } from './api';

/** Names that a device has from the factory; they tell one from another as little as no name. */
const GENERIC_NAMES = ['iphone', 'ipad', 'ipod touch'];

/** What a device is called in the list: the name its owner gave it, or else its model. */
export function deviceDisplayName({ deviceName = '', deviceModel }: DeviceRecord): string {
  const name = deviceName.trim().toLowerCase();
  if (name && !GENERIC_NAMES.includes(name)) return deviceName;
  return deviceModel || deviceName;
}

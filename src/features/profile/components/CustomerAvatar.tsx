import { ENV } from '@/engine/environment/env';
import { Avatar } from '@/kit';

/** Everybody has the same picture. */
export function CustomerAvatar() {
  return <Avatar size={60} source={{ uri: `${ENV.staticUrl}/avatar.png` }} />;
}

import type { Area } from '../Area';
import { uploadsOf } from './Uploads';

export const uploads: Area = {
  open: {
    '/velk-service-user/minio/gen/upload/url': ({ world, fields, origin }) =>
      `${origin}${uploadsOf(world).openFor(fields.text('fileName'))}`,
  },
};

import { makeIcon } from '@/design/icons/makeIcon';

/** A camera between two arrows that turn it round. */
export const SwitchCameraIcon = makeIcon(
  '0 0 24 24',
  'M9 4.5L7.6 6.5H4.5A2 2 0 0 0 2.5 8.5V17.5A2 2 0 0 0 4.5 19.5H19.5A2 2 0 0 0 21.5 17.5V8.5A2 2 0 0 0 19.5 6.5H16.4L15 4.5ZM12 8.2A4.8 4.8 0 0 1 16.6 11.7H18.2L15.8 14.4L13.4 11.7H15A3.2 3.2 0 0 0 9.9 10.5L8.8 9.4A4.8 4.8 0 0 1 12 8.2ZM8.2 11.2L10.6 13.9H9A3.2 3.2 0 0 0 14.1 15.1L15.2 16.2A4.8 4.8 0 0 1 7.4 13.9H5.8Z',
  'SwitchCameraIcon',
  'evenodd',
);

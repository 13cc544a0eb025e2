import { colors } from '@/design/colors';
import { makeFrameIcon } from '@/design/icons/makeIcon';

/** Two speech bubbles: somebody asks, somebody answers. */
export const LiveChatIcon = makeFrameIcon(
  'LiveChatIcon',
  { viewBox: '0 0 68 68', width: 68, height: 68 },
  [
    {
      d: 'M27 7h26a10 10 0 0 1 10 10v15a10 10 0 0 1-10 10v8l-9-8h-17a10 10 0 0 1-10-10v-15a10 10 0 0 1 10-10z',
      fill: '#99BFFF',
    },
    {
      d: 'M15 22h27a10 10 0 0 1 10 10v14a10 10 0 0 1-10 10h-17l-9 7v-7h-1a10 10 0 0 1-10-10v-14a10 10 0 0 1 10-10z',
      fill: colors.icon.brand,
    },
    {
      d: 'M18.5 35.5a3.2 3.2 0 1 1 0 6.4a3.2 3.2 0 0 1 0-6.4zM28.5 35.5a3.2 3.2 0 1 1 0 6.4a3.2 3.2 0 0 1 0-6.4zM38.5 35.5a3.2 3.2 0 1 1 0 6.4a3.2 3.2 0 0 1 0-6.4z',
      fill: 'white',
    },
  ],
);

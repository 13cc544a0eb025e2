import { useEffect, useState } from 'react';
import { markMsgCenterVisited } from '@/features/three-ds/offers/hintMarks';
import { VerificationList } from '@/features/three-ds/offers/VerificationList';
import { useLocalization } from '@/hooks';
import { TabbedPages } from '@/kit/display/TabbedPages';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { trackThreeDSOob } from '@/tracking/trackThreeDSOob';
import { MessagesList } from '../components/MessagesList';

export type NotificationParams = {
  /** "verification" shows the history of online payments first. */
  tab?: string;
};

const VERIFICATION = 1;

const indexOf = (tab: string | undefined) => (tab === 'verification' ? VERIFICATION : 0);

/** The message centre: messages to the customer, and the online payments that were approved here. */
export function Notification({ route }: RouteScreenProps<'Notification'>) {
  const { t } = useLocalization();
  const tab = route.params?.tab;
  const [shown, setShown] = useState({ tab, index: indexOf(tab) });
  // Opened again for another tab while it is on screen.
  if (shown.tab !== tab) setShown({ tab, index: indexOf(tab) });
  const { index } = shown;

  useEffect(markMsgCenterVisited, []);

  return (
    <TabbedPages
      activeIndex={index}
      onChange={(next, way) => {
        if (way === 'tap' && next === VERIFICATION) {
          trackThreeDSOob('notificationCenterClickVerificationTab');
        }
        setShown({ tab, index: next });
      }}
      pages={[
        {
          label: t('notification__tab_messages'),
          page: <MessagesList active={index === 0} />,
        },
        {
          label: t('notification__tab_verification'),
          page: <VerificationList active={index === VERIFICATION} />,
        },
      ]}
    />
  );
}

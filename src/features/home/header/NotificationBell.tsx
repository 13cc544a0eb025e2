/*
 * Shows the bell with its unread dot, opens the notification page and records where the bell
 * stands for the payment approval feature. The store supplies the unread count, which sets the dot
 * and the label, and the waiting challenge, which picks the tab to open.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '@/design/colors';
import { RingIcon } from '@/design/icons/applicationIcons';
import { routeNavigate } from '@/engine/navigation/navigationRef';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { setHomeBellAnchor } from '@/features/three-ds/offers/homeBellAnchor';
import { useLocalization } from '@/hooks';
import { IconButton } from '@/kit';
import { useWindowRect } from '@/kit/layout/useWindowRect';
import { trackHome } from '../offers/trackHome';
import { useIsVip } from '../vipFlagContext';

/** Opens the messages; a dot tells of unread ones. */
export function NotificationBell() {
  const { t } = useLocalization();
  const isVip = useIsVip();
  const unreadCount = useAppSelector(({ global }) => global.notificationCount);
  const pendingChallenge = useAppSelector(({ threeDS }) => threeDS.bannerChallengeId);
  // A rectangle without size is ignored, so an earlier anchor isn't replaced by a useless one. A
  // bell 24 wide and high at x 338 and y 50 gives centerX 350 and bottom 74.
  const measureBell = useWindowRect(({ x, y, width, height }) => {
    if (width > 0 && height > 0) setHomeBellAnchor({ centerX: x + width / 2, bottom: y + height });
  });

  // A missing count is tracked as 0. Without a waiting challenge the page is opened with no
  // parameters.
  const open = () => {
    trackHome('notificationClick', { unread_count: unreadCount || 0 });
    routeNavigate('Notification', pendingChallenge ? { tab: 'verification' } : undefined);
  };

  // Setting collapsable to false keeps Android from flattening the view away, which would leave
  // nothing to measure. The dot stays mounted and is hidden by its opacity.
  return (
    <IconButton
      accessibilityLabel={t('notification__title') + (unreadCount > 0 ? ` (${unreadCount})` : '')}
      onPress={open}
      icon={
        <View {...measureBell} collapsable={false}>
          <RingIcon width={24} color={isVip ? 'icon-on-primary' : 'icon-default'} />
          <View style={[styles.dot, { opacity: unreadCount > 0 ? 1 : 0 }]} />
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  dot: {
    position: 'absolute',
    top: -1,
    right: -1,
    width: 10,
    height: 10,
    borderRadius: 5,
    backgroundColor: colors.status.error,
  },
});

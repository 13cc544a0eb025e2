import type { NavigationProp } from '@react-navigation/native';
import { appConfigCache } from '@/engine/configuration/appConfigCache';
import { EXTERNAL_URLS } from '@/engine/environment/externalUrls';
import type { RootRoutes } from '@/engine/navigation/routeParams';
import { useLocalization } from '@/hooks';
import { Dialog } from '@/kit';
import { openAddress } from '@/platform/links';
import { LiveChatIcon } from '../LiveChatIcon';

type HomeLinkWeChatProps = {
  isOpen: boolean;
  navigation: Pick<NavigationProp<RootRoutes>, 'navigate'>;
  onClose: () => void;
};

/** Offers the two ways to customer service: a live chat outside, and the support pages inside. */
export function HomeLinkWeChat({ isOpen, navigation, onClose }: HomeLinkWeChatProps) {
  const { t } = useLocalization();

  const openChat = () => {
    onClose();
    // A phone without a browser has nowhere to go.
    openAddress(appConfigCache.get().whatsAppUrl).catch(() => {});
  };

  /** The dialog goes first, so that it isn't there when the customer comes back from the page. */
  const openSupport = () => {
    onClose();
    setTimeout(() => {
      navigation.navigate('WebviewPage', { url: EXTERNAL_URLS.support.contactUs });
    });
  };

  return (
    <Dialog
      isOpen={isOpen}
      onClose={onClose}
      illustration={<LiveChatIcon />}
      buttonLayout="column"
      primary={{ label: t('home_link_Livechat_open'), onPress: openChat }}
      secondary={{ label: t('home_link_Support_open'), onPress: openSupport }}
    />
  );
}

/*
 * Lays out the profile tab as a scrolling column: the customer's header, the rows from
 * `useProfileRows`, a support card and the sign-out button. One impression scope is shared by the
 * scroll container and the three blocks. The state of the help dialog lives in `ProfilePage`: the
 * support card opens it, and `HomeLinkWeChat` at the end of the page receives that state and the
 * way to close it.
 */
import { BottomTabBarHeightContext } from '@react-navigation/bottom-tabs';
import { useNavigation } from '@react-navigation/native';
import { use } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { useUserInfo } from '@/engine/user/useUserInfo';
import { HomeLinkWeChat } from '@/features/customer-service/offers/HomeLinkWeChat';
import { useCallServiceDialog } from '@/features/customer-service/offers/useCallServiceDialog';
import { useHelpDialog } from '@/features/customer-service/offers/useHelpDialog';
import { useLocalization } from '@/hooks';
import { Box, ChevronRightCenterIcon, Container, MineIcons, Text, VStack } from '@/kit';
import { RowCard } from '@/kit/display/RowCard';
import { useImpressionScope } from '@/tracking/useImpressionScope';
import { CustomerAvatar } from '../components/CustomerAvatar';
import { ProfileBlock } from '../components/ProfileBlock';
import { RowSuffix } from '../components/RowSuffix';
import { SignOutButton } from '../components/SignOutButton';
import { trackPersonalCenter } from '../trackPersonalCenter';
import { useOpenMyInformation, useProfileRows } from '../useProfileRows';
import { useProfileVisit } from '../useProfileVisit';

/** The tab of the customer's own account: who is signed in, the settings, help, and the way out. */
export function ProfilePage() {
  const navigation = useNavigation();
  const { top } = useSafeAreaInsets();
  // Outside a bottom tab navigator the context has no height, and 0 leaves just the 16 points of
  // padding below.
  const tabBarHeight = use(BottomTabBarHeightContext) ?? 0;
  const user = useUserInfo();
  const help = useHelpDialog();
  const scope = useImpressionScope();
  // The header and the first row of the settings card use the same opener, so both lead to the
  // same screen and report the same click.
  const openMyInformation = useOpenMyInformation();
  const rows = useProfileRows();
  useProfileVisit();

  // The bottom inset is switched off because the padding already clears the tab bar. With a top
  // inset of 47 and a tab bar of 80, the paddings come to 63 and 96.
  return (
    <Container
      scroll
      safeAreaBottom={false}
      scrollProps={scope.scrollProps}
      contentContainerStyle={[
        styles.page,
        { paddingTop: top + 16, paddingBottom: tabBarHeight + 16 },
      ]}
    >
      <ProfileBlock scope={scope} module="profile_header" onPress={openMyInformation}>
        <CustomerHeader name={user?.username} phoneNumber={user?.displayPhoneNumber} />
      </ProfileBlock>
      <ProfileBlock scope={scope} module="account_settings">
        <RowCard rows={rows} />
      </ProfileBlock>
      <ProfileBlock scope={scope} module="support">
        <SupportCard onHelp={help.open} />
      </ProfileBlock>
      <SignOutButton />
      <HomeLinkWeChat isOpen={help.isOpen} navigation={navigation} onClose={help.close} />
    </Container>
  );
}

/**
 * Both fields may be null or undefined, because the page can be drawn without a user record.
 */
type CustomerHeaderProps = Record<'name' | 'phoneNumber', string | null | undefined>;

/**
 * `||` replaces an empty string as well as a missing value, so both lines of text keep their
 * place.
 */
function CustomerHeader({ name, phoneNumber }: CustomerHeaderProps) {
  return (
    <Box card style={styles.header}>
      <CustomerAvatar />
      <VStack style={styles.identity}>
        <Text variant="heading-sm" numberOfLines={2}>
          {name || 'Velk Customer'}
        </Text>
        <Text variant="body-md" color="text-sec">
          {phoneNumber || '-'}
        </Text>
      </VStack>
      <ChevronRightCenterIcon width={20} color="icon-default" />
    </Box>
  );
}

function SupportCard({ onHelp }: { onHelp: () => void }) {
  const { t } = useLocalization();
  // Serves twice: as the text at the end of the phone row and as the number reported with a call.
  const hotline = useAppSelector(({ user }) => user.contactInfo.mobile);
  // The two ways on from the dialog are reported apart: calling as a hotline click, other contacts
  // as a contact click with channel `external`.
  const openCallDialog = useCallServiceDialog({
    onCallNow: () =>
      trackPersonalCenter('callHotlineClick', { hotline_number: hotline, channel: 'phone' }),
    onMoreContacts: () => trackPersonalCenter('contactUsClick', { channel: 'external' }),
  });

  // Without a hotline number the phone row stays and can still be pressed; it merely has no text
  // at its end.
  return (
    <RowCard
      rows={[
        {
          label: t('profile_virtual_service'),
          icon: <MineIcons.CustomerService color="icon-default" />,
          onPress: onHelp,
        },
        {
          label: t('profile_device_contact_us'),
          icon: <MineIcons.Phone color="icon-default" />,
          value: hotline ? <RowSuffix text={hotline} /> : undefined,
          // Opening the dialog counts as a contact click of its own with channel `in_app`, so a
          // customer who goes on to call leaves two events.
          onPress: () => {
            trackPersonalCenter('contactUsClick', { channel: 'in_app' });
            openCallDialog();
          },
        },
      ]}
    />
  );
}

const styles = StyleSheet.create({
  page: { gap: 12 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 16 },
  identity: { flex: 1, gap: 4 },
});

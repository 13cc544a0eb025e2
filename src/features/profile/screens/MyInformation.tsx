/*
 * Shows the stored customer record as read-only rows and ends with one that opens a web page for
 * changing contact details. The record comes from `useUserInfo`; codes such as nationality and
 * type of identity document are turned into words by `getDictValue`.
 */
import { EXTERNAL_URLS } from '@/engine/environment/externalUrls';
import { useUserInfo } from '@/engine/user/useUserInfo';
import { useLocalization, useRefreshData } from '@/hooks';
import { shortDateFormats } from '@/i18n/dateLanguage';
import { useMessageLanguage } from '@/i18n/useMessageLanguage';
import { writeDate } from '@/i18n/writeDate';
import { Center } from '@/kit';
import { RowCard } from '@/kit/display/RowCard';
import { SettingsPage } from '@/kit/layout/SettingsPage';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { CustomerAvatar } from '../components/CustomerAvatar';
import { RowSuffix } from '../components/RowSuffix';

/**
 * Compared with what `getDictValue` gives for the nationality, so it has to stay equal to that
 * function's mark for a code it can't resolve.
 */
const UNKNOWN = '-';

/** What the issuer holds about the customer. The address is changed on the issuer's web page. */
export function MyInformation({ navigation }: RouteScreenProps<'MyInformation'>) {
  const { t } = useLocalization();
  const language = useMessageLanguage();
  // Without a stored record the page still draws: plain values are undefined, and the status reads
  // as not authorized.
  const user = useUserInfo() ?? {};
  const { getDictValue } = useRefreshData();

  // Looked up ahead of the rows because the result is tested there: a `-` is replaced by the
  // dictionary's entry for `N`, and other results are shown as they are.
  const nationality = getDictValue('COUNTRY_CODE_ISO2', user.nationality);
  const openChangeOfContact = () =>
    navigation.navigate('WebviewPage', { url: EXTERNAL_URLS.support.changeOfContact });

  return (
    <SettingsPage>
      <Center>
        <CustomerAvatar />
      </Center>
      <RowCard rows={[{ label: t('profile_phone'), value: user.displayPhoneNumber }]} />
      <RowCard
        rows={[
          { label: t('profile_name'), value: user.username },
          {
            label: t('profile_date_of_birth'),
            value: writeDate(user.birthDate, shortDateFormats[language], language),
          },
          {
            label: t('profile_nation'),
            value: nationality === UNKNOWN ? getDictValue('COUNTRY_CODE_ISO2', 'N') : nationality,
          },
          { label: t('profile_id_type'), value: getDictValue('ID_TYPE', user.idType) },
          { label: t('profile_id_no'), value: user.idNo },
          {
            label: t('profile_status'),
            value: t(user.authorizedStatus ? 'user_authorized' : 'user_not_authorized'),
          },
        ]}
      />
      <RowCard
        rows={[
          {
            label: t('profile_update_contact_details'),
            value: <RowSuffix text={t('common_revise')} />,
            trailing: 'none',
            onPress: openChangeOfContact,
          },
        ]}
      />
    </SettingsPage>
  );
}

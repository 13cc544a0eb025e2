/*
 * Shows a translated success page whose one button navigates to the application status. It reads
 * no route params and sends nothing itself, so the invitation has to be submitted before this
 * route is opened.
 */
import { ResultUnderHeader } from '@/forms/results/ResultUnderHeader';
import { useLocalization } from '@/hooks';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';

/** Confirms that the invitation to an add-on card was accepted. */
export function KestraInviteResult({ navigation }: RouteScreenProps<'KestraInviteResult'>) {
  const { t } = useLocalization();
  return (
    <ResultUnderHeader
      title={t('home_kestra_invite_submitted_title')}
      titleSub={t('home_kestra_invite_submitted_desc')}
      btnText={t('home_kestra_invite_progress_btn')}
      btnFun={() => navigation.navigate('ApplicationStatus')}
    />
  );
}

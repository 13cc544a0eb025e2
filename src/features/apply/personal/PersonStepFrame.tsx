/*
 * Lays out a personal step around the fields its caller passes in. It holds no state: the busy
 * flag, the next action and the props of both panels come from the hook's result.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { ForbiddenRovuv } from '@/features/application-documents/offers/ForbiddenRovuv';
import { StaffidAndLocation } from '@/features/application-documents/offers/StaffidAndLocation';
import { OTPInputPanel } from '@/forms/codeSheet/OTPInputPanel';
import { useLocalization } from '@/hooks';
import { MainButton, VStack } from '@/kit';
import type { usePersonStep } from './usePersonStep';

type PersonStepFrameProps = {
  step: ReturnType<typeof usePersonStep>;
  /**
   * Spread after step.codePanel, so phoneNum and phoneCode given here win over the same props
   * there, even when they are undefined.
   */
  mobile: { phoneNum: string | undefined; phoneCode: string | undefined };
  children: ReactNode;
};

/** The form of a personal step with what can lie over it: the code and the refused cards. */
export function PersonStepFrame({ step, mobile, children }: PersonStepFrameProps) {
  const { t } = useLocalization();
  return (
    <VStack style={styles.step}>
      {children}
      <StaffidAndLocation />
      <MainButton loading={step.isBusy} onPress={step.next}>
        {t('common_next')}
      </MainButton>
      <OTPInputPanel {...step.codePanel} {...mobile} />
      <ForbiddenRovuv {...step.refusedSheet} />
    </VStack>
  );
}

const styles = StyleSheet.create({ step: { gap: 16 } });

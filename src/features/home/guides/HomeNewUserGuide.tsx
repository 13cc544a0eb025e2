/*
 * Leads through three steps, drawn over the page where its panel lies: the buttons for getting a
 * card, then the two faces of the panel filled with samples. The measured layout says where to
 * draw, and a local step counter picks the picture, the text and the label of the button. The last
 * button and the overlay's back action both go through finish, which marks the guide in the store
 * and then closes it.
 */
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useScene } from '@/engine/navigation/secondTap';
import { appStore } from '@/engine/store/appStore';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { useLocalization } from '@/hooks';
import { Button, Text } from '@/kit';
import type { WindowRect } from '@/kit/layout/useWindowRect';
import type { HomeLayout } from '../homeLayout';
import { CD, homeContentWidth } from '../homeMetrics';
import { NoCardButtons } from '../panel/NoCardButtons';
import { GuideBubble } from './GuideBubble';
import { GuideOverlay } from './GuideOverlay';
import { PanelIllustration } from './PanelIllustration';

const { setHomeNewUserGuideFlag } = globalSlice.actions;

type HomeNewUserGuideProps = {
  layout: HomeLayout;
  open: boolean;
  setOpen: (open: boolean) => void;
};

/** Shows a customer without cards how to get one, and where cards and account will be. */
export function HomeNewUserGuide({ layout, open, setOpen }: HomeNewUserGuideProps) {
  const { cdRect, addCardRect } = layout;
  // Until the panel has been measured there is nowhere to draw. The step stays active, and the
  // guide appears once the layout brings the rectangle.
  if (!cdRect) return null;

  const finish = () => {
    appStore.dispatch(setHomeNewUserGuideFlag(1));
    setOpen(false);
  };
  // The measured height is replaced by CD.minH, the height at which PanelIllustration draws, so
  // the speech sits right below the picture however tall the real panel is.
  return (
    <GuideOverlay open={open} onBack={finish}>
      <Steps panel={{ ...cdRect, height: CD.minH }} buttons={addCardRect} onFinish={finish} />
    </GuideOverlay>
  );
}

const LAST_STEP = 3;

type StepsProps = { panel: WindowRect; buttons: WindowRect | undefined; onFinish: () => void };

function Steps({ panel, buttons, onFinish }: StepsProps) {
  const { t } = useLocalization();
  const bubbleWidth = homeContentWidth(useWindowDimensions().width);
  const [step, setStep] = useState(1);
  useScene(step);
  const isLast = step === LAST_STEP;
  // The first step lights the buttons. If they weren't measured it falls back to the panel's place
  // and shows the speech without a picture.
  const area = (step === 1 && buttons) || panel;
  const bold = (text: string) => (
    <Text variant="heading-xxs" color="text-on-primary">
      {text}
    </Text>
  );

  // The tail points at the middle of the lit area, less 16 to count from the bubble's edge instead
  // of the window's: x 16 and width 343 give 187.5 - 16 = 171.5, the middle of a bubble 343 wide.
  return (
    <>
      <View style={[styles.area, { left: area.x, top: area.y, width: area.width }]}>
        {step === 1 && buttons && <NoCardButtons />}
        {step === 2 && <PanelIllustration face="rovuv" width={area.width} />}
        {step === 3 && <PanelIllustration face="tessary" width={area.width} />}
      </View>
      <View style={[styles.speech, { top: area.y + area.height + 30 }]}>
        <GuideBubble
          width={bubbleWidth}
          tailX={area.x + area.width / 2 - 16}
          tailSide="top"
          style={styles.bubble}
        >
          <Text variant="caption-md-500" color="text-on-primary" textAlign="center">
            {step === 1 && t('home_guide_user1')}
            {step === 2 && t('home_guide_user2', { bold: bold(t('home_guide_user3')) })}
            {step === 3 && t('home_guide_user4', { bold: bold(t('home_guide_user5')) })}
          </Text>
        </GuideBubble>
        <Button
          variant="primary"
          size="lg"
          onPress={() => (isLast ? onFinish() : setStep(step + 1))}
        >
          {isLast ? t('common_got_it2') : `${t('common_next')}(${step}/${LAST_STEP})`}
        </Button>
      </View>
    </>
  );
}

/**
 * The lit area takes no touches, so the buttons drawn again in it can't be pressed.
 */
const styles = StyleSheet.create({
  area: { position: 'absolute', pointerEvents: 'none' },
  speech: { position: 'absolute', left: 0, right: 0, alignItems: 'center' },
  bubble: { marginBottom: 40 },
});

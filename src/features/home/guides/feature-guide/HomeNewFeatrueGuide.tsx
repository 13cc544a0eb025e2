/*
 * Runs a short tour from the tabs to the shortcuts and, for some customers, on to the currency
 * switch. The store decides where it begins and whether the last step exists, the measured layout
 * says where each step is drawn, and finish records in the store what was seen before it closes
 * the guide.
 */
import { useState } from 'react';
import { useScene } from '@/engine/navigation/secondTap';
import { appStore } from '@/engine/store/appStore';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { useAppSelector } from '@/engine/store/useAppSelector';
import type { CellRects, HomeLayout } from '../../homeLayout';
import { GuideOverlay } from '../GuideOverlay';
import { CurrencyStep } from './CurrencyStep';
import { QuickEntriesStep } from './QuickEntriesStep';
import { TabsStep } from './TabsStep';

const { setHomeCurrencyGuideFlag, setHomeNewFeatrueGuideFlag, setHomeNewUserGuideFlag } =
  globalSlice.actions;

export type FeatureGuideLayout = HomeLayout & {
  /** The lower edge of what the tab bar holds. */
  tabContentBottomY?: number;
};

/**
 * Of these, hasNextGuide affects just the label of the final button; the next guide itself is
 * opened by the caller.
 */
type StepsProps = {
  layout: FeatureGuideLayout;
  cellRects: CellRects;
  /** Another guide comes after this one. */
  hasNextGuide: boolean;
  setOpen: (open: boolean) => void;
};

/**
 * Shows a customer with cards the tabs, two shortcuts and the currency switch. Where the switch comes
 * later, it is shown alone then.
 */
export function HomeNewFeatrueGuide({ open, ...steps }: StepsProps & { open: boolean }) {
  return (
    <GuideOverlay open={open}>
      <Steps {...steps} />
    </GuideOverlay>
  );
}

function Steps({ layout, cellRects, hasNextGuide, setOpen }: StepsProps) {
  // Read once, on mounting: a flag of 1 starts at the currency switch and skips the rest. Later
  // changes of the flag don't move the step.
  const [step, setStep] = useState(() =>
    appStore.getState().global.homeCurrencyGuideFlag === 1 ? 'currency' : 'tabs',
  );
  useScene(step);
  const hasCurrencyStep = useAppSelector(
    ({ global }) => Boolean(global.multiCurrencyFlag) || global.pirelCardLength > 0,
  );

  // The guide for new users is marked along with this one. The currency flag becomes 2 just when
  // that step was reached; a tour that ends at the shortcuts leaves it as it was, so the switch
  // can still be shown later.
  const finish = () => {
    appStore.dispatch(setHomeNewFeatrueGuideFlag(1));
    appStore.dispatch(setHomeNewUserGuideFlag(1));
    if (step === 'currency') appStore.dispatch(setHomeCurrencyGuideFlag(2));
    setOpen(false);
  };

  if (step === 'tabs') {
    return <TabsStep bottom={layout.tabContentBottomY} onNext={() => setStep('quickEntries')} />;
  }
  // A shortcut that wasn't measured is left out. Label and action go by the same condition: with a
  // currency step the button leads there, and without one it finishes, though it still reads as
  // next if another guide follows.
  if (step === 'quickEntries') {
    return (
      <QuickEntriesStep
        cells={[cellRects.Credit, cellRects.ApplicationStatus].filter((cell) => cell !== undefined)}
        quickEntryY={layout.quickEntryY}
        isLast={!hasCurrencyStep && !hasNextGuide}
        onNext={hasCurrencyStep ? () => setStep('currency') : finish}
      />
    );
  }
  // What remains is the currency step, reached from the shortcuts or as the starting point.
  return <CurrencyStep switchY={layout.currencySwitchY} isLast={!hasNextGuide} onNext={finish} />;
}

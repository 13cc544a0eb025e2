/*
 * Lays a guide over the account's home, either as one card about currencies or as three steps. The
 * last two steps draw a row of the page again, exactly over the original, which is why they get
 * refs to the page's rows and measure them. Progress through the steps is local state, while the
 * flags that make the guide due live in the global slice. The closing button of either course
 * changes those flags, and isGuideDue tells from them whether the guide is still wanted.
 */
import { type ReactNode, type RefObject, useEffect, useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { radius } from '@/design/spacing';
import { useScene } from '@/engine/navigation/secondTap';
import { appStore } from '@/engine/store/appStore';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { useLocalization } from '@/hooks';
import { useMessageLanguage } from '@/i18n/useMessageLanguage';
import { Button, HStack, Image, LinearGradient, Modal, Text, VStack } from '@/kit';
import { DimmingPressable } from '@/kit/layout/DimmingPressable';
import { RepaymentRow, TopUpRow } from '../home/featureRows';

const { setTessaryFirstOpenGuideFlag, setTessaryCurrencyGuideFlag } = globalSlice.actions;

/**
 * The flag may hold other numbers too; only 1 makes this guide due.
 */
const CURRENCY_GUIDE = { due: 1, done: 2 } as const;

/**
 * Either flag is enough, so a guide that ends has to settle each one it has dealt with.
 */
export const isGuideDue = ({ tessaryFirstOpenGuideFlag, tessaryCurrencyGuideFlag }: GuideFlags) =>
  tessaryFirstOpenGuideFlag || tessaryCurrencyGuideFlag === CURRENCY_GUIDE.due;

type GuideFlags = { tessaryFirstOpenGuideFlag: boolean; tessaryCurrencyGuideFlag: number };

type RowRef = RefObject<View | null>;

type NewUserGuidProps = {
  open: boolean;
  /** The rows of the page, which the guide draws again over themselves. */
  topUpRowRef: RowRef;
  repaymentRowRef: RowRef;
};

/** Shows newcomers around the account's home, or tells customers of the switch between currencies. */
export function NewUserGuid({ open, topUpRowRef, repaymentRowRef }: NewUserGuidProps) {
  // Goes before the steps when both guides are due.
  const isCurrencyGuide = useAppSelector(
    ({ global }) => global.tessaryCurrencyGuideFlag === CURRENCY_GUIDE.due,
  );
  // Not stored anywhere, so a guide that is mounted anew begins at the first step. The steps set a
  // fixed number instead of counting up, so a second tap on the same button can't skip one.
  const [step, setStep] = useState<1 | 2 | 3>(1);
  useScene(step);

  return (
    <Modal isOpen={open} statusBarTranslucent>
      <Overlay>
        {isCurrencyGuide && <CurrencyIntroduction />}
        {!isCurrencyGuide && step === 1 && <Welcome onNext={() => setStep(2)} />}
        {!isCurrencyGuide && step === 2 && (
          <RepaymentStep rowRef={repaymentRowRef} onNext={() => setStep(3)} />
        )}
        {!isCurrencyGuide && step === 3 && <TopUpStep rowRef={topUpRowRef} />}
      </Overlay>
    </Modal>
  );
}

/** As large as the window, so that places on the page are places here. */
function Overlay({ children }: { children: ReactNode }) {
  const { width, height } = useWindowDimensions();
  return <View style={{ width, height }}>{children}</View>;
}

function CurrencyIntroduction() {
  const { t } = useLocalization();
  const { top } = useSafeAreaInsets();
  // Settles both flags: this card is shown in place of the steps, and a first-open flag left
  // standing would bring them up right afterwards.
  const finish = () => {
    appStore.dispatch(setTessaryFirstOpenGuideFlag(false));
    appStore.dispatch(setTessaryCurrencyGuideFlag(CURRENCY_GUIDE.done));
  };
  return (
    <VStack style={[styles.introduction, { paddingTop: top + 40 }]}>
      <CurrencyCard />
      <WhiteButton label={t('common_got_it')} onPress={finish} />
    </VStack>
  );
}

function CurrencyCard() {
  const { t } = useLocalization();
  const language = useMessageLanguage();
  // However many options there are, the bar shows the first two at most.
  const options = useAppSelector(({ global }) => global.currencyOptions);
  return (
    <Warm>
      <HStack style={styles.bar}>
        {options.slice(0, 2).map((option) => (
          <View key={option.ocurrency} style={styles.pill}>
            <Text variant="subtitle-sm" color="text-link">
              {option[language]}
            </Text>
          </View>
        ))}
      </HStack>
      <Text variant="body-md" color="text-on-primary" textAlign="center">
        {t('tessary_currency')}
      </Text>
    </Warm>
  );
}

function Welcome({ onNext }: { onNext: () => void }) {
  const { t } = useLocalization();
  return (
    <VStack style={styles.welcome}>
      <Warm>
        <Text variant="subtitle-md" color="text-on-primary" textAlign="center">
          {t('tessary_tips')}
        </Text>
      </Warm>
      <Image source={{ uri: '/va/vault_agree.png' }} alt="" style={styles.picture} />
      <WhiteButton label={t('common_next')} onPress={onNext} />
    </VStack>
  );
}

/**
 * Serves as padding and as gap of the tiles, and enters the offsets given to usePlaceOver. A
 * change in the styles alone would shift the drawn row off the real one.
 */
const CARD_PADDING = 12;

function RepaymentStep({ rowRef, onNext }: { rowRef: RowRef; onNext: () => void }) {
  const { t } = useLocalization();
  const { top } = useSafeAreaInsets();
  const isMultiCurrency = useAppSelector(({ global }) => Boolean(global.multiCurrencyFlag));
  const linkedCardNumber = useAppSelector(
    ({ global, user }) => user.VACardInfo[global.defaultCurrency]?.creditCardNumber,
  );
  // Besides the text, the padding above it and the gap below it lie over the row: 24 in all. If
  // the row isn't found, a window 800 high puts the block at 200 with several currencies, else at
  // 320.
  const place = usePlaceOver(rowRef, 2 * CARD_PADDING, isMultiCurrency ? 4 : 2.5);

  // The whole window leads on, not just the button; both call the same onNext.
  return (
    <DimmingPressable
      accessibilityLabel={t('common_next')}
      onPress={onNext}
      style={StyleSheet.absoluteFill}
    >
      {isMultiCurrency && (
        <View style={[styles.introduction, { paddingTop: top + 40 }]}>
          <CurrencyCard />
        </View>
      )}
      <View onLayout={place.onBlockLayout} style={[styles.block, place.style]}>
        <Warm style={styles.tiles}>
          <Text
            variant="heading-sm"
            color="text-on-primary"
            textAlign="center"
            onLayout={place.onTextLayout}
          >
            {t('tessary_guid3')}
          </Text>
          <RepaymentRow linkedCardNumber={linkedCardNumber} />
          <Explained name={t('tessary_repayment')} text={t('tessary_guid1')} />
          <Explained name={t('link_card')} text={t('tessary_guid2')} />
        </Warm>
        <View style={styles.below}>
          <WhiteButton label={t('common_next')} onPress={onNext} />
        </View>
      </View>
    </DimmingPressable>
  );
}

function Explained({ name, text }: { name: string; text: string }) {
  const { t } = useLocalization();
  return (
    <Text variant="body-md" color="text-on-primary">
      <Text variant="body-md" color="text-on-primary" fontWeight="700">
        {name}
      </Text>
      {t('common_label_sep') + text}
    </Text>
  );
}

/**
 * Replaces the upper padding of the tiles in the top-up step, so its offset counts this and one
 * gap: 20 and 12 make 32.
 */
const TEXT_TOP = 20;

function TopUpStep({ rowRef }: { rowRef: RowRef }) {
  const { t } = useLocalization();
  const place = usePlaceOver(rowRef, TEXT_TOP + CARD_PADDING, 4);

  // With several currencies, the step before has already shown the currency card, so that guide
  // counts as done too. Otherwise its flag stays as it is, and the guide can still become due
  // later.
  const finish = () => {
    const { multiCurrencyFlag } = appStore.getState().global;
    appStore.dispatch(setTessaryFirstOpenGuideFlag(false));
    if (multiCurrencyFlag) appStore.dispatch(setTessaryCurrencyGuideFlag(CURRENCY_GUIDE.done));
  };

  return (
    <View onLayout={place.onBlockLayout} style={[styles.block, place.style]}>
      <Warm style={[styles.tiles, { paddingTop: TEXT_TOP }]}>
        <Text variant="body-md" color="text-on-primary" onLayout={place.onTextLayout}>
          {t('tessary_step4')}
        </Text>
        <TopUpRow />
      </Warm>
      <View style={styles.below}>
        <WhiteButton label={t('common_got_it')} onPress={finish} />
      </View>
    </View>
  );
}

/**
 * The room kept between the block's lower edge and the safe area.
 */
const BELOW_BLOCK = 16;

/**
 * Places a block so that the row drawn in it covers the page's own. Above that row stand a text,
 * whose height shows once it is laid out, and `rest`. Where the row can't be found, the block stands
 * at a share of the window. It stays unseen until it has its place. On a small phone it stands higher,
 * so that its button is in sight.
 */
function usePlaceOver(row: RowRef, rest: number, share: number) {
  const { height: windowHeight } = useWindowDimensions();
  // Undefined until the row has been measured, null when there is no row to measure, else its
  // distance from the window's top.
  const [rowY, setRowY] = useState<number | null>();
  const [textHeight, setTextHeight] = useState<number>();
  // Starts at 0, which leaves the lower limit loose until the first layout.
  const [blockHeight, setBlockHeight] = useState(0);
  const { bottom } = useSafeAreaInsets();

  useEffect(() => {
    // Asks for window coordinates, which fit because the overlay is as large as the window. The
    // answer comes through a callback, so at least one rendering goes by without a place.
    if (row.current) row.current.measureInWindow((_x, y) => setRowY(y));
    else setRowY(null);
  }, [row]);

  const isPlaced = typeof rowY === 'number' && textHeight !== undefined;
  // With the row at 400, a text 40 high and a rest of 24, the block starts at 336; padding 12,
  // text 40 and gap 12 then bring the drawn row to 400 again.
  const top = isPlaced ? rowY - textHeight - rest : windowHeight / share;
  // In a window of 800 with 34 of safe area, a block 300 high may start at 450 at the lowest, so
  // 336 stands. One 460 high is moved up to 290: the button stays in sight, but the rows no longer
  // coincide.
  const lowest = windowHeight - bottom - BELOW_BLOCK - blockHeight;
  // Hidden by opacity and not left out, because only a block that is laid out reports the heights
  // needed here. A row that isn't found doesn't keep it hidden, but a missing text height does.
  return {
    style: {
      top: Math.min(top, lowest),
      opacity: rowY === undefined || textHeight === undefined ? 0 : 1,
    },
    onTextLayout: ({ nativeEvent }: LayoutChangeEvent) => setTextHeight(nativeEvent.layout.height),
    // Takes in the button and the margin above it, as they lie inside the block.
    onBlockLayout: ({ nativeEvent }: LayoutChangeEvent) =>
      setBlockHeight(nativeEvent.layout.height),
  };
}

type WarmProps = { style?: object; children: ReactNode };

/**
 * The caller's style comes last and wins, so the tiles have a padding of 12 here and not 16; the
 * placing of the rows counts on that.
 */
function Warm({ style, children }: WarmProps) {
  return (
    <LinearGradient colors={['#FF8E40', '#FFB200']} style={[styles.warm, style]}>
      {children}
    </LinearGradient>
  );
}

function WhiteButton({ label, onPress }: { label: string; onPress: () => void }) {
  return (
    <Button variant="secondary" size="lg" widthFull onPress={onPress} style={styles.white}>
      {label}
    </Button>
  );
}

const styles = StyleSheet.create({
  introduction: { gap: 40, paddingHorizontal: 16 },
  warm: { gap: 12, padding: 16, borderRadius: radius.s },
  bar: {
    justifyContent: 'space-between',
    padding: 4,
    borderRadius: radius.full,
    backgroundColor: '#19287A',
  },
  pill: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 75,
    height: 32,
    borderRadius: radius.full,
    backgroundColor: '#FFFFFF',
  },
  welcome: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 24, padding: 16 },
  picture: { width: 282, height: 251 },
  block: { position: 'absolute', right: 12, left: 12 },
  tiles: { padding: CARD_PADDING, gap: CARD_PADDING },
  below: { marginTop: 40 },
  white: { backgroundColor: '#FFFFFF' },
});

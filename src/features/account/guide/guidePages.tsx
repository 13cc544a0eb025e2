/*
 * Draws the guide's pages on the account, its top-ups and its cards. Each page fills the shared
 * scrolling frame with picture-and-text points and lines that link to a web address, so a page
 * itself just picks pictures, message keys and addresses. What is picked can depend on the app:
 * the default currency in the store changes a top-up text, while the configuration and the message
 * language change the cards page. Pressing an address hands it to the web view route.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/design/colors';
import { radius } from '@/design/spacing';
import { useAppConfig } from '@/engine/configuration/useAppConfig';
import { EXTERNAL_URLS } from '@/engine/environment/externalUrls';
import { routePush } from '@/engine/navigation/navigationRef';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { LinkText } from '@/forms/agreements/LinkText';
import { useLocalization } from '@/hooks';
import type { MessageKey } from '@/i18n/locales';
import { useMessageLanguage } from '@/i18n/useMessageLanguage';
import { Container, HStack, Image, Text, VStack } from '@/kit';
import { TessaryIcon } from '../offers/TessaryIcon';
import { GuidePicture, type GuidePictureName } from './GuidePicture';

const { product, portal, static: pictures } = EXTERNAL_URLS;

/** The stored-value account. */
export function AccountPage() {
  const { t } = useLocalization();
  return (
    <Page>
      <Text variant="body-md" textAlign="center">
        {t('tessary_top_tips')}
      </Text>
      <Text variant="heading-xs">{t('tessary_features')}</Text>
      <Point picture="limit" title="tessary_increased" text="tessary_increased_tips" />
      <Point picture="repay" title="tessary_repayment" text="tessary_repayment_tips" />
      <Point picture="ways" title="tessary_multiple" text="tessary_multiple_tips" />
      <VisitLine url={product.tessary} />
    </Page>
  );
}

/** The sub-accounts that top-ups arrive at. */
export function TopUpPage() {
  // The selector returns the comparison, not the currency, so every value other than exactly 'USD'
  // gets the general text, a currency not yet set included.
  const isInUsd = useAppSelector(({ global }) => global.defaultCurrency === 'USD');
  return (
    <Page>
      <TessaryIcon type="lomary" isFlushLeft />
      <Point picture="bank" text={isInUsd ? 'tessary_tab_account_usd' : 'tessary_tab_account'} />
      <VisitLine url={product.lomary} />
      <TessaryIcon type="ormint" isFlushLeft />
      <Point picture="token" text="tessary_tips_token" />
      <VisitLine url={product.ormint} />
    </Page>
  );
}

/** The cards that come with an account. */
export function LiteCardsPage() {
  // Just the exact value 'zh' leads to the address under liteC; every other language falls back to
  // portal.lite.
  const language = useMessageLanguage();
  // The setting goes through Number before Boolean because a text such as '0' would count as true
  // by itself. So '1' gives true, '0' gives false, and a missing or non-numeric value becomes NaN
  // and gives false too.
  const hasBothCurrencies = useAppConfig(({ openSwitchCurrency }) =>
    Boolean(Number(openSwitchCurrency)),
  );
  return (
    <Page>
      <HStack style={styles.cards}>
        <CardPicture address={pictures.velkLiteCardV3} name="apply_upgrade_pirel" />
        <CardPicture address={pictures.pirelMastercard} name="apply_upgrade_pirel_master" />
      </HStack>
      <Point picture="card" text={hasBothCurrencies ? 'tessary_lites' : 'tessary_lite'} />
      <Point picture="person" text="tessary_lite_2" />
      <VisitLine url={language === 'zh' ? portal.liteC : portal.lite} />
    </Page>
  );
}

function Page({ children }: { children: ReactNode }) {
  return (
    <Container scroll contentContainerStyle={styles.page}>
      {children}
    </Container>
  );
}

/**
 * Title and text are message keys, not finished words: Point translates them itself. Without a
 * title the text stands alone beside the picture, as on the top-up and cards pages.
 */
type PointProps = { picture: GuidePictureName; title?: MessageKey; text: MessageKey };

function Point({ picture, title, text }: PointProps) {
  const { t } = useLocalization();
  return (
    <HStack style={styles.point}>
      <GuidePicture name={picture} />
      <VStack style={styles.texts}>
        {title && <Text variant="subtitle-sm">{t(title)}</Text>}
        <Text variant="body-md" color="text-sec">
          {t(text)}
        </Text>
      </VStack>
    </HStack>
  );
}

/**
 * The picture comes from a remote address, so its size must be set in the style: 72 by 45 holds
 * the place whatever the file measures. The empty alt leaves the translated name below as the only
 * wording.
 */
function CardPicture({ address, name }: { address: string; name: MessageKey }) {
  const { t } = useLocalization();
  return (
    <VStack style={styles.card}>
      <Image source={{ uri: address }} alt="" style={styles.face} />
      <Text variant="body-sm" textAlign="center">
        {t(name)}
      </Text>
    </VStack>
  );
}

/**
 * The address serves twice, as the visible link text and as the page to open, so what the reader
 * sees is what the press leads to.
 */
function VisitLine({ url }: { url: string }) {
  const { t } = useLocalization();
  const open = () => routePush('WebviewPage', { url });
  return (
    <HStack style={styles.visit}>
      <View style={styles.dot} />
      <LinkText
        variant="body-sm"
        color="text-sec"
        content={t('tessary_visit')}
        replacements={{ url: { text: url, underline: true, color: 'text-link', onPress: open } }}
        style={styles.texts}
      />
    </HStack>
  );
}

/**
 * Both the texts of a point and the visit line use `texts`; its flex of 1 lets them wrap in the
 * width left beside the picture or the dot. The dot's top margin sets it against the first line,
 * since `visit` aligns to the top.
 */
const styles = StyleSheet.create({
  page: { gap: 16, paddingVertical: 20 },
  point: { alignItems: 'center', gap: 12 },
  texts: { flex: 1, gap: 2 },
  cards: {
    justifyContent: 'space-evenly',
    padding: 16,
    borderRadius: radius.s,
    backgroundColor: colors.background.formStrong,
  },
  card: { alignItems: 'center', gap: 8 },
  face: { width: 72, height: 45 },
  visit: { alignItems: 'flex-start', gap: 8 },
  dot: {
    width: 6,
    height: 6,
    marginTop: 5,
    borderRadius: radius.full,
    backgroundColor: colors.brand.accent,
  },
});

/*
 * Shows a checkbox with a label whose parts open the terms. The tick is kept here and reported
 * through `onChange`; the parent gives its first state and can't set it later. `describeTerms`
 * builds the message and its links for a given `type`, and without one the default label is built
 * in the component. `LinkText` then puts the links in place of the `{name}` placeholders, so the
 * names in a message and the keys of its links must match.
 */
import { type Ref, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import type { View } from 'react-native';
import { EXTERNAL_URLS } from '@/engine/environment/externalUrls';
import { pageAddress } from '@/engine/environment/pageAddress';
import { routePush } from '@/engine/navigation/navigationRef';
import { appStore } from '@/engine/store/appStore';
import type { Translate } from '@/i18n/translate';
import { useLocalization } from '@/i18n/useLocalization';
import { CheckboxText } from '@/kit/choice/CheckboxText';
import { ShakeAnimation, type ShakeHandle } from '@/kit/display/ShakeAnimation';
import { focusView } from '@/platform/focusView';
import { LinkText } from './LinkText';

type AgreementType =
  'repayment' | 'fomo' | 'vault' | 'accout' | 'token' | 'receive' | 'mgm' | 'qrc_pay' | 'custom';

export type AgreementCheckboxProps = {
  /** Whose terms the label names; the card terms and the privacy policy unless told. */
  type?: AgreementType;
  /**
   * Read for the first state only; a later change of it does nothing.
   */
  selDefault?: boolean;
  /** What was agreed to is under way: the box keeps its state, and looks as usual. */
  isBusy?: boolean;
  /** Told the first state too. */
  onChange?: (isChecked: boolean) => void;
  /** Shakes the box and gives it the focus, for users who go on without a tick. */
  shakeAnimationRef?: Ref<ShakeHandle>;
  /** In place of the pages that the default label links. */
  onPressTerms?: () => void;
  /**
   * Like `onPressTerms`, it has no effect once a `type` is given.
   */
  onPressPrivacy?: () => void;
  /** The label of type "custom". */
  text?: string;
};

/** Asks for consent to terms, which its label links. */
export function AgreementCheckbox({
  type,
  selDefault = false,
  isBusy,
  onChange,
  shakeAnimationRef,
  onPressTerms,
  onPressPrivacy,
  text = '',
}: AgreementCheckboxProps) {
  const { t } = useLocalization();
  const [isChecked, setChecked] = useState(selDefault);
  // Read once, so the label keeps its wording if the default currency changes while the box is
  // shown.
  const [currency] = useState(() => appStore.getState().global.defaultCurrency);

  const shaking = useRef<ShakeHandle>(null);
  const box = useRef<View>(null);
  // The caller gets one `shake` that does both. The inner refs are read when it is called, so it
  // does nothing before the box is mounted.
  useImperativeHandle(shakeAnimationRef, () => ({
    shake: () => {
      shaking.current?.shake();
      if (box.current) focusView(box.current);
    },
  }));

  const report = useEffectEvent((state: boolean) => onChange?.(state));
  // Runs after the first render and after each change of the tick. `onChange` is no dependency, so
  // a parent that passes a new function on every render isn't told again.
  useEffect(() => report(isChecked), [isChecked]);

  const { content, links } = type
    ? describeTerms(type, t, currency, text)
    : {
        content: t('va__policy_tip'),
        links: {
          terms: {
            text: t('signup__policy_terms'),
            onPress: onPressTerms ?? openPage(legal.rovuvTnc),
          },
          privacy: {
            text: t('signup__policy_privacy'),
            onPress: onPressPrivacy ?? openPage(legal.privacyPolicy),
          },
        },
      };
  // Colours the links: `{ terms: { text, onPress } }` becomes `{ terms: { text, onPress, color:
  // 'text-link' } }`. `LinkText` spreads these over its own props, so the link's colour wins over
  // 'text-sec'.
  const replacements = Object.fromEntries(
    Object.entries(links).map(([name, link]) => [name, { ...link, color: 'text-link' }]),
  );

  return (
    <ShakeAnimation ref={shaking}>
      <CheckboxText
        ref={box}
        selected={isChecked}
        readOnly={isBusy}
        onChange={setChecked}
        size={16}
        label={
          <LinkText
            variant="caption-md-400"
            color="text-sec"
            content={content}
            replacements={replacements}
          />
        }
      />
    </ShakeAnimation>
  );
}

/**
 * Set by the time that the component above renders, though it stands below it.
 */
const { legal } = EXTERNAL_URLS;

/**
 * Gives back a handler, so building a label during a render opens nothing.
 */
const openPage = (url: string, title?: string) => () => routePush('WebviewPage', { url, title });
const openDocument = (url: string, title?: string) => () => routePush('PDFViewer', { url, title });

/**
 * Each key of `links` stands for a placeholder of that name in `content`.
 */
type Label = { content: string; links: Record<string, { text: string; onPress: () => void }> };

function describeTerms(type: AgreementType, t: Translate, currency: string, text: string): Label {
  // The braces around `terms` have no dollar sign: they stay in the message as the placeholder. A
  // subject brings its own space at the end, as in 'X ' for "X {terms}", and an empty one adds
  // nothing.
  const agreeTo = (subject: string, linkText: string, onPress: () => void): Label => ({
    content: `${t('signup__policy_tip')}${subject}{terms}`,
    links: { terms: { text: linkText, onPress } },
  });
  const terms = t('signup__policy_terms');

  // Without a default branch, strict type checking reports a new member of `AgreementType` that
  // has no case here.
  switch (type) {
    // Has a message of its own in place of the common opening, so it puts the placeholder in by
    // itself.
    case 'repayment':
      return {
        content: `${t('repayment_fomo_policy')} {terms}`,
        links: {
          terms: {
            text: t('repayment_fomo_user_agreement'),
            onPress: openPage(pageAddress('/h5/fomoPay-agreement'), t('va_terms_cond_title')),
          },
        },
      };
    case 'fomo':
      return agreeTo(
        '',
        t('repayment_fomo_user_agreement'),
        openDocument(legal.fomoTopupTnc, t('va_terms_cond_title')),
      );
    case 'vault':
      return agreeTo(`${t('tessary_title')} `, terms, openDocument(legal.tessaryTnc));
    case 'accout': {
      // 'SGD' gets its own title, and any other currency the one for USD; the document is the same
      // for both.
      const title = t(currency === 'SGD' ? 'lomary_title' : 'lomary_title_usd');
      return agreeTo(`${title} `, t('va__policy_terms'), openDocument(legal.lomaryTnc));
    }
    case 'token':
      return agreeTo(`${t('ormint_title')} `, terms, openDocument(legal.ormintTnc));
    case 'receive':
      return agreeTo('', t('receive_policy_terms'), openPage(legal.payReceiveTnc));
    case 'mgm':
      return agreeTo('', terms, openPage(legal.rovuvTnc));
    // Has no links, so a placeholder in this message would be shown as written.
    case 'qrc_pay':
      return { content: t('pay_tips_qrc'), links: {} };
    case 'custom':
      return { content: text, links: {} };
  }
}

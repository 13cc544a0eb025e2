import { useRef } from 'react';
import { withoutQuery } from '@/engine/utilities/withoutQuery';
import { useLoadingToast, useLocalization, useRequestToast, useSubmit } from '@/hooks';
import { useToast } from '@/kit';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import type { WebViewProps } from '@/web/WebView';
import { orderToPay } from './orderToPay';
import {
  buildUnionPayAuthRedirect,
  getUrlParams,
  isFomoPayDoneMessage,
  isUserAuth,
  matchFomoPayNavigation,
  matchTripleANavigation,
  matchUnionPayPay,
} from './paymentPages';
import { submitFomoPayOrder } from './submitFomoPayOrder';

type PageHandlers = Pick<
  WebViewProps,
  'onMessage' | 'onNavigationStateChange' | 'onShouldStartLoadWithRequest' | 'userAgent'
>;

type PageScreen = RouteScreenProps<'PaymentWebview'>;

/** What each provider's pages say to the application, by messages and by where they lead. */
export function usePaymentPage({ navigation, route }: PageScreen): PageHandlers {
  const { url, provider, currency, creditCard, extraObj = {} } = route.params;
  const { t } = useLocalization();
  const { post } = useRequestToast();
  const toast = useToast();
  const showLoading = useLoadingToast();
  const hasLeft = useRef(false);

  /** A page tells of one address several times; only the first leads out of it. */
  const leave = (go: () => void) => {
    if (hasLeft.current) return;
    hasLeft.current = true;
    go();
  };

  const { submit: submitOrder } = useSubmit(async (transactionOptions: unknown) => {
    const orderNo = getUrlParams(url, 'orderNo');
    try {
      const nextPage = await showLoading(() =>
        submitFomoPayOrder(post, orderNo, transactionOptions),
      );
      console.info('fomopayDone-done', withoutQuery(nextPage));
      leave(() =>
        navigation.replace('PaymentWebview', {
          provider,
          currency,
          creditCard,
          url: `${nextPage}&orderNo=${encodeURIComponent(orderNo)}`,
        }),
      );
    } catch (failure) {
      console.info('fomopayDone-error');
      throw failure;
    }
  });

  /** Whether the network's page that identifies customers may load; it is left when it can be. */
  const answerUserAuth = (address: string): boolean => {
    const redirect = buildUnionPayAuthRedirect(address, String(extraObj.userAuthCode ?? ''));
    if (!redirect) return false;
    leave(() =>
      navigation.replace('PaymentWebview', {
        provider,
        url: redirect.url,
        extraObj: { ...extraObj, ...redirect.params },
      }),
    );
    return true;
  };

  switch (provider) {
    case 'fomopay':
      return {
        onMessage: (_, message) => {
          if (isFomoPayDoneMessage(message)) void submitOrder(message.transactionOptions);
        },
        onNavigationStateChange: (page) => {
          const end = matchFomoPayNavigation(page.url);
          if (end?.kind === 'close') leave(navigation.goBack);
          if (end?.kind === 'success') {
            const { orderNo } = end;
            leave(() => navigation.replace('ReceiveResultOk', { orderNo, currency, creditCard }));
          }
        },
      };
    case 'triplea':
      return {
        onNavigationStateChange: (page) => {
          const end = matchTripleANavigation(page.url);
          if (end?.kind === 'close') leave(navigation.goBack);
          if (end?.kind === 'success') {
            leave(() => navigation.replace('ResultPageTripleA', { orderNo: end.paymentReference }));
          }
        },
      };
    case 'unionpay':
      return {
        userAgent: typeof extraObj.headerEx === 'string' ? extraObj.headerEx : undefined,
        onNavigationStateChange: (page) => {
          if (isUserAuth(page.url)) answerUserAuth(page.url);
        },
        onShouldStartLoadWithRequest: (request) => {
          if (isUserAuth(request.url)) return answerUserAuth(request.url);
          const order = matchUnionPayPay(request.url);
          if (!order) return true;
          const QRData = orderToPay(order, extraObj);
          if (QRData) navigation.popTo('PayStack', { QRData });
          else toast.show({ title: t('pay_scan_err_tip') });
          return false;
        },
      };
  }
}

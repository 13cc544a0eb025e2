/*
 * Opens two screens that show a QR code, saves each code as a picture and checks that the picture
 * could be scanned. `takePicture` replaces the real capture: it examines the rendered tree of the
 * view and throws where the picture would turn out badly. The download then doesn't finish, and
 * the last expectation of the test fails. The store is filled beforehand with the accounts,
 * agreements and card, and access to the gallery is granted.
 */
import { screen } from '@testing-library/react-native';
import { Image } from 'expo-image';
import type { RefObject } from 'react';
import { StyleSheet, type View } from 'react-native';
import { Path } from 'react-native-svg';
import type { ReactTestInstance } from 'react-test-renderer';
import { appStore } from '@/engine/store/appStore';
import { creditCardSlice } from '@/engine/store/slices/creditCardSlice';
import { repaymentSlice } from '@/engine/store/slices/repaymentSlice';
import { userSlice } from '@/engine/store/slices/userSlice';
import * as gallery from '@/platform/gallery';
import * as viewPicture from '@/platform/viewPicture';
import { card } from '@/testing/card';
import { openScreen } from '@/testing/openScreen';
import { prepareScreenTests } from '@/testing/prepareScreenTests';
import { layOut, press } from '@/testing/userActions';

const { answer } = prepareScreenTests();

/** The paddings between a code and the edge of its picture. */
function whiteAround({ parent }: ReactTestInstance, picture: ReactTestInstance): number {
  if (!parent) return 0;
  // The tree holds components as well as the native elements they render, and both may carry the
  // same style. Only native elements have a string as their type, so a padding isn't counted
  // twice.
  const style = typeof parent.type === 'string' ? StyleSheet.flatten(parent.props.style) : null;
  const white = Number(style?.padding ?? 0);
  // Climbs until it reaches the picture, whose own padding still counts. Only `padding` is added
  // up, not margins or the padding of a single side.
  return parent === picture ? white : white + whiteAround(parent, picture);
}

/** Android draws a view for its picture without the graphics memory, where these images may lie. */
async function takePicture(view: RefObject<View | null>): Promise<string> {
  const drawn = screen.root.find(({ instance }) => instance === view.current);
  if (drawn.findAllByType(Image as never).length > 0) throw new Error('Hardware bitmap');
  const shadows = drawn.findAll(({ props }) => StyleSheet.flatten(props.style)?.boxShadow);
  if (shadows.length > 0) throw new Error('A shadow darkens the white');
  // The lines of a code are one module wide.
  const { strokeWidth } = drawn.findByType(Path).props;
  const white = whiteAround(drawn.findByProps({ testID: 'qr-code' }), drawn) / strokeWidth;
  if (white < 4) throw new Error(`Phones miss it with ${white} modules of white around it`);
  return 'file:///code.jpg';
}

beforeEach(() => {
  const { setIsUserOpenVA, setVACardInfo, setVirtualAccount, setuserAgreementList } =
    userSlice.actions;
  const account = {
    cardNumber: '885',
    accountId: 'A',
    currency: 'SGD',
    tokenAddress: `0x${'3a'.repeat(20)}`,
  };
  appStore.dispatch(setIsUserOpenVA({ SGD: true, USD: false }));
  appStore.dispatch(setVACardInfo({ SGD: account as never, USD: undefined }));
  appStore.dispatch(setVirtualAccount({ SGD: { virtualAccount: 'V' }, USD: undefined }));
  appStore.dispatch(setuserAgreementList([{ agreementType: 1, expirationFlag: '1' }]));
  appStore.dispatch(creditCardSlice.actions.setCreditCardList([card]));
  appStore.dispatch(repaymentSlice.actions.setChannelList([{ channelNo: 5, status: 1 }]));
  jest.spyOn(gallery, 'requestGalleryPermission').mockResolvedValue(true);
  jest.spyOn(gallery, 'saveImageToGallery').mockResolvedValue();
  jest.spyOn(viewPicture, 'takeViewPicture').mockImplementation(takePicture);
});

it.each([
  {
    code: 'by which others pay',
    open: () => openScreen('TabBar', { screen: 'Receive' }),
    // This code needs an answer from the server before it can be drawn. The other row has no
    // `load`, which is why the call in the test is optional.
    load: () => answer('/receipt/qrcode/create/personal', { qrcodeCode: 'VELK-PERSON-1-SGD' }),
  },
  { code: 'of a wallet address', open: () => openScreen('TessaryToken') },
])('the picture of a code $code can be saved', async ({ open, load }) => {
  await open();
  await layOut();
  await load?.();
  // Fails here if no code is drawn, before the download is tried.
  screen.getByTestId('qr-code');
  await press('Download QR');
  screen.getByText('Finished downloading');
});

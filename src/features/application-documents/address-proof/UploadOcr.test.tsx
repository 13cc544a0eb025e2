/*
 * Follows a proof of address from the album to the store and out again, with the picker, the photo
 * editing and the file system replaced. `AddressStep` plays the form around the upload and lets a
 * test change the country. The store outlives each test, so the application number and the proof
 * are set anew before every one.
 */
import { act, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { appStore } from '@/engine/store/appStore';
import { cardApplyProcessSlice } from '@/engine/store/slices/cardApplyProcessSlice';
import { discardFile, putFile } from '@/platform/fileSystem';
import { pickImage } from '@/platform/imagePicker';
import { changePhoto } from '@/platform/photoEditing';
import { openAlone } from '@/testing/openAlone';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { press } from '@/testing/userActions';
import { UploadOcr } from './UploadOcr';

jest.mock('@/platform/imagePicker', () => ({ pickImage: jest.fn() }));
jest.mock('@/platform/photoEditing', () => ({ changePhoto: jest.fn() }));
jest.mock('@/platform/fileSystem', () => ({
  ...jest.requireActual('@/platform/fileSystem'),
  discardFile: jest.fn(),
  putFile: jest.fn(),
}));

const { server } = prepareScreenTests();
const { setChannelApplyNo, setOcrInfoData } = cardApplyProcessSlice.actions;
const form = {};
const onChange = jest.fn();
const reportBusy = jest.fn();
/**
 * Set while `AddressStep` renders, so it can be called only after `openAlone`.
 */
let moveTo: (country: string) => void;

function AddressStep() {
  const [countryName, setCountry] = useState('SG');
  moveTo = (country) => act(() => setCountry(country));
  return (
    <UploadOcr
      control={form}
      countryName={countryName}
      isOpen
      onClose={() => {}}
      islodingstate={reportBusy}
      getocrAddressInfo={onChange}
    />
  );
}

const picture = { uri: 'file:///letter.png', width: 1600, height: 2000, mimeType: 'image/png' };
const chooseOf = async (size: number) => {
  jest.mocked(pickImage).mockResolvedValue({ ...picture, size, name: 'letter.png' });
  await press('Choose from Album');
  // The picker is opened only after the 400 ms that the sheet is given to close.
  await pass(400);
};
const removal = 'Remove Proof of Address';

beforeEach(() => {
  appStore.dispatch(setChannelApplyNo('A1'));
  // Emptying the proof may itself make `proofFile` discard a file, so the calls of `discardFile`
  // are cleared after this.
  appStore.dispatch(setOcrInfoData(undefined));
  onChange.mockClear();
  jest.mocked(discardFile).mockClear();
  jest.mocked(changePhoto).mockResolvedValue('file:///smaller.jpg');
  jest.mocked(putFile).mockResolvedValue({ status: 200 });
  server.when('/fileUpload', (call) =>
    call.answer({ imageTempUrl: 'https://files/put', attachedImage: 'F1' }),
  );
});

it('keeps the proof for the country that it was uploaded for, until it is deleted', async () => {
  await openAlone(AddressStep);
  // One byte below the limit of 10 * 1024 = 10,240: it is refused before any request, and the
  // picked file is discarded. Exactly 10,240 passes below.
  await chooseOf(10_239);
  screen.getByText('The file is too small and the upload failed');
  expect(server.callsTo('/fileUpload')).toHaveLength(0);
  expect(discardFile).toHaveBeenCalledTimes(1);

  await chooseOf(10_240);
  expect(putFile).toHaveBeenCalledWith('https://files/put', 'file:///smaller.jpg', {});
  expect(appStore.getState().cardApply.ocrInfoData).toEqual({
    ocrAttachedImage: 'F1',
    ocrSessionId: '',
    ocrFileurl: 'file:///smaller.jpg',
    ocrChainIdResult: false,
    ocrCountryName: 'SG',
  });
  // Only the last two reports count here, since the page also reports when it first appears.
  expect(reportBusy.mock.calls.slice(-2)).toEqual([[true], [false]]);
  expect(onChange).toHaveBeenCalledTimes(1);

  moveTo('CN');
  expect(screen.queryByLabelText(removal)).toBeNull();
  moveTo('SG');
  // Still the one call for the file that was too small: another country hides the proof but keeps
  // its file.
  expect(discardFile).toHaveBeenCalledTimes(1);
  await press(removal);
  // The second call comes from the store subscription in `proofFile`, which sees the file's
  // address go.
  expect(discardFile).toHaveBeenCalledTimes(2);
  expect(appStore.getState().cardApply.ocrInfoData?.ocrAttachedImage).toBe('');
  expect(onChange).toHaveBeenCalledTimes(2);
});

it('gives a proof that arrives late to no other application', async () => {
  let arrive = (_: { status: number }) => {};
  // Holds the upload open until `arrive` is called, so that the application can change in between.
  jest.mocked(putFile).mockReturnValue(new Promise((resolve) => (arrive = resolve)));
  await openAlone(AddressStep);
  await chooseOf(20_000);
  act(() => void appStore.dispatch(setChannelApplyNo('A2')));
  arrive({ status: 200 });
  await pass();
  expect(appStore.getState().cardApply.ocrInfoData).toBeUndefined();
  // This file never reached the store, so `proofFile` doesn't know it and `onSent` has to discard
  // it itself.
  expect(discardFile).toHaveBeenLastCalledWith('file:///smaller.jpg');
});

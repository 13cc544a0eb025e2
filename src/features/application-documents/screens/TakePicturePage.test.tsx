/*
 * Tests the document camera from opening the screen to what the store holds once it is left.
 * Permission, camera and photo editing are mocked, so each test decides when the camera is ready
 * and how a shot ends. The result is read from `takesPitrueData`, where a photo is handed to the
 * field that asked.
 */
import { act, screen } from '@testing-library/react-native';
import { type Ref, useImperativeHandle } from 'react';
import { appStore } from '@/engine/store/appStore';
import { cardApplyProcessSlice } from '@/engine/store/slices/cardApplyProcessSlice';
import type { PhotoCameraHandle, PhotoCameraProps } from '@/platform/photoCamera';
import { changePhoto } from '@/platform/photoEditing';
import { frontRoute, openScreen } from '@/testing/openScreen';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { goBack, press } from '@/testing/userActions';

jest.mock('@/platform/cameraPermission', () => ({
  getCameraPermission: async () => ({ granted: true, canAskAgain: true }),
}));
jest.mock('@/platform/photoEditing', () => ({ changePhoto: jest.fn() }));

const mockTakePhoto = jest.fn<Promise<string>, []>();
/**
 * Jest moves `jest.mock` calls above the imports and lets their factories use outer variables only
 * if the names begin with "mock".
 */
let mockReady: (() => void) | undefined;
function MockCamera({ ref, onReady }: { ref: Ref<PhotoCameraHandle> } & PhotoCameraProps) {
  // Gives the screen's ref the two methods of a camera handle, with the shot under the test's
  // control.
  useImperativeHandle(ref, () => ({ takePhoto: mockTakePhoto, pause: () => {} }));
  mockReady = onReady;
  return null;
}
jest.mock('@/platform/photoCamera', () => ({
  PhotoCamera: (props: PhotoCameraProps) => <MockCamera {...props} />,
}));

prepareScreenTests();
const handedBack = () => appStore.getState().cardApply.takesPitrueData;
const openCamera = async (filesName: string, operIndex?: number) => {
  await openScreen('TakePicturePage', { filesName, operIndex });
  // The mock never reports itself ready, so the helper does it once the screen is open.
  act(() => mockReady?.());
};

beforeEach(() => {
  // The store outlives a single test, so a photo handed back earlier would otherwise be read
  // again.
  appStore.dispatch(cardApplyProcessSlice.actions.setTakesPitrueData(undefined));
  // The reset also drops one-time results that a test left unused.
  mockTakePhoto.mockReset().mockResolvedValue('file:///raw.jpg');
  jest.mocked(changePhoto).mockReset().mockResolvedValue('file:///finished.jpg');
});

it('takes a photo again after a shot that failed, and hands it to the field that asked', async () => {
  // Only the first shot fails. The second falls back to the result set in `beforeEach`.
  mockTakePhoto.mockRejectedValueOnce(new Error('Busy'));
  await openCamera('identityFiles', 1);
  screen.getByText('Place the back of your document inside the frame');
  await press('Take Photo');
  screen.getByText('Request error, try again');
  expect(screen.queryByText('Photo taken, please wait')).toBeNull();

  await press('Take Photo');
  expect(frontRoute()?.name).toBe('TabBar');
  expect(handedBack()).toEqual({ filesName: 'identityFiles', uri: 'file:///finished.jpg' });
  // The second argument of `changePhoto` is a function from the photo's size to the changes. It is
  // called here with a sample size to see that the photo is cropped.
  const plan = jest.mocked(changePhoto).mock.lastCall?.[1];
  expect(plan?.({ width: 600, height: 800 }).crop).toBeDefined();
});

it('hands back nothing when it is left during a shot', async () => {
  let finish = (_: string) => {};
  // The shot stays pending until `finish` is called, which leaves time to go back first.
  mockTakePhoto.mockReturnValue(new Promise((resolve) => (finish = resolve)));
  await openCamera('incomeProofFiles');
  await press('Take Photo');
  expect(screen.queryByLabelText('Take Photo')).toBeNull();
  await goBack();
  finish('file:///late.jpg');
  await pass();
  // The field's name is there but the uri is empty: the late photo must not arrive after the
  // screen was left.
  expect(handedBack()).toEqual({ filesName: 'incomeProofFiles', uri: '' });
});

it('switches between the proofs that an address in China may have', async () => {
  await openCamera('chinaIDcardFiles');
  screen.getByText('Place the front of your document inside the frame');
  await press('Use another document');
  screen.getByText(/Shoot in portrait/);
  await press('Use an identity card');
  screen.getByText('Place the front of your document inside the frame');
});

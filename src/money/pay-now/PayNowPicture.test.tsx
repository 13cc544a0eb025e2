/*
 * Follows a tap on the download link down to the notice that the customer reads. The hook that
 * saves is the real one; only the file system and the gallery are mocked, so each row decides how
 * permission, download and filing end.
 */
import { screen } from '@testing-library/react-native';
import { cacheFiles } from '@/platform/fileSystem';
import { requestGalleryPermission, saveImageToGallery } from '@/platform/gallery';
import { openAlone } from '@/testing/openAlone';
import { prepareScreenTests } from '@/testing/prepareScreenTests';
import { press } from '@/testing/userActions';
import { PayNowPicture } from './PayNowPicture';

jest.mock('@/platform/fileSystem', () => ({
  cacheFiles: { download: jest.fn() },
  discardFile: jest.fn(),
}));
jest.mock('@/platform/gallery', () => ({
  requestGalleryPermission: jest.fn(),
  saveImageToGallery: jest.fn(),
}));

prepareScreenTests();

const imageUrl = 'https://a.example/a.png';
/**
 * A function, not a promise, so that the rejection arises only when the mocked step is called.
 */
const lost = () => Promise.reject(new Error('lost'));
const done = () => Promise.resolve('file:///a.png');

// Without permission there is no notice at all, hence `undefined`; either failing step gives the
// same words.
it.each([
  ['saved', true, done, done, 'Finished downloading'],
  ['not downloaded', true, lost, done, 'Download failed'],
  ['not filed', true, done, lost, 'Download failed'],
  ['not allowed', false, done, done, undefined],
] as const)('tells of a picture that was %s', async (_, isAllowed, download, save, notice) => {
  jest.mocked(requestGalleryPermission).mockResolvedValue(isAllowed);
  jest.mocked(cacheFiles.download).mockImplementation(download);
  jest.mocked(saveImageToGallery).mockImplementation(async () => void (await save()));
  await openAlone(() => (
    <PayNowPicture order={{ paynowQrId: 'A', imageUrl }} onRefresh={() => {}} />
  ));
  await press('Download QR');
  // The link's own "Download QR" doesn't match this pattern.
  const notices = screen.queryAllByText(/downloading|Download failed/);
  expect(notices.map(({ props }) => props.children)).toEqual(notice ? [notice] : []);
});

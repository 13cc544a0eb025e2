// biome-ignore lint/correctness/useReactNativePlatformComponents: this tests the Android side.
import { PermissionsAndroid, Platform } from 'react-native';
import ReactNativeBlobUtil from 'react-native-blob-util';
import { requestGalleryPermission, saveImageToGallery } from './gallery';

// Holds what `saveImageToGallery` calls on either way: the media store from Android 10 on, copying
// and scanning before.
jest.mock('react-native-blob-util', () => ({
  MediaCollection: { copyToMediaStore: jest.fn(async () => 'content://1') },
  fs: {
    dirs: { LegacyPictureDir: '/sdcard/Pictures' },
    cp: jest.fn(async () => true),
    scanFile: jest.fn(async () => {}),
  },
}));

const { MediaCollection, fs } = ReactNativeBlobUtil;

// At level 29 saving is allowed in spite of 'denied', since nobody is asked there; at 28 the
// answer decides.
test.each([
  ['Android 9', 28, 'denied', false],
  ['Android 9', 28, 'granted', true],
  ['Android 10', 29, 'denied', true],
] as const)(
  'on %s (%i) an answer of "%s" makes saving allowed: %s',
  async (_, level, answer, allowed) => {
    // The level is replaced at its getter, which `gallery` reads anew on each call.
    jest.spyOn(Platform, 'Version', 'get').mockReturnValue(level);
    jest.spyOn(PermissionsAndroid, 'request').mockResolvedValue(answer);
    expect(await requestGalleryPermission({ title: '', message: '', buttonPositive: '' })).toBe(
      allowed,
    );
  },
);

test('files a picture by the system, and by hand where that is too old', async () => {
  jest.spyOn(Platform, 'Version', 'get').mockReturnValue(29);
  await saveImageToGallery('file:///data/my%20code.png');
  // 'my%20code.png' is decoded before name and path go to the system, and its ending makes it
  // 'image/png'.
  expect(MediaCollection.copyToMediaStore).toHaveBeenCalledWith(
    { name: 'my code.png', parentFolder: '', mimeType: 'image/png' },
    'Image',
    '/data/my code.png',
  );

  jest.spyOn(Platform, 'Version', 'get').mockReturnValue(28);
  await saveImageToGallery('file:///data/code.jpg');
  // Below level 29 the copy keeps the file's name, and the scan gets the path of the copy, not
  // that of the source.
  const copy = '/sdcard/Pictures/code.jpg';
  expect(fs.cp).toHaveBeenCalledWith('/data/code.jpg', copy);
  expect(fs.scanFile).toHaveBeenCalledWith([{ path: copy, mime: 'image/jpeg' }]);
});

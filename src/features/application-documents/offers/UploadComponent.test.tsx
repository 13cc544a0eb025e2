import { act, fireEvent, screen } from '@testing-library/react-native';
import { appConfigCache } from '@/engine/configuration/appConfigCache';
import { appStore } from '@/engine/store/appStore';
import { cardApplyProcessSlice } from '@/engine/store/slices/cardApplyProcessSlice';
import { useAppForm } from '@/forms/form';
import { pickDocument } from '@/platform/documentPicker';
import { fileDigest } from '@/platform/fileDigest';
import { discardFile, fileSize, putFile } from '@/platform/fileSystem';
import { openAlone } from '@/testing/openAlone';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { press } from '@/testing/userActions';
import type { AttachedFile } from './attachedFiles';
import { finishUploads } from './finishUploads';
import { UploadComponent, type UploadComponentProps } from './UploadComponent';

jest.mock('@/platform/documentPicker', () => ({ pickDocument: jest.fn() }));
jest.mock('@/platform/fileDigest', () => ({ fileDigest: jest.fn() }));
// Only the three functions that touch files are replaced; the rest of the module stays real.
jest.mock('@/platform/fileSystem', () => ({
  ...jest.requireActual('@/platform/fileSystem'),
  discardFile: jest.fn(),
  fileSize: jest.fn(),
  putFile: jest.fn(),
}));

const { server } = prepareScreenTests();
const { setChannelApplyNo, setTakesPitrueData } = cardApplyProcessSlice.actions;
const pick = jest.mocked(pickDocument);
const put = jest.mocked(putFile);

type Values = Record<string, AttachedFile[]>;
/**
 * Set while the field renders, so that a test can read the form from outside. It is usable once
 * `openField` has run.
 */
let form: ReturnType<typeof useAppForm<Values>>;
/**
 * The conditional type goes through the members of a union one by one. A plain `Omit` on the union
 * would keep just the keys that all members share and lose the link between a kind of field and
 * its props.
 */
type WithoutControl<Props> = Props extends unknown ? Omit<Props, 'control'> : never;
const openField = (props: WithoutControl<UploadComponentProps<Values>>) =>
  openAlone(() => {
    form = useAppForm<Values>();
    return <UploadComponent {...props} control={form.control} />;
  });

const LIST = {
  name: 'incomeProofFiles',
  attachedType: '2',
  componentType: 'OtherUpload',
  pickerType: 'all',
} as const;
/**
 * The default size is well below the limit, so that size matters just in the test that sets it.
 */
const file = (name: string, size = 20_000) => ({
  uri: `file:///${name}`,
  name,
  size,
  mimeType: 'application/pdf',
});
const choosePdf = async () => {
  await press(/10MB Max/);
  await press('Upload PDF');
};
/**
 * What the form holds after an upload. The address is the one for viewing, from `/fileSelect`, not
 * the one that the file was put to.
 */
const stored = (name: string) => ({
  attachedName: name,
  attachedImage: `id of ${name}`,
  imageTempUrl: 'https://files/seen',
});

// Starts from no check and no listed types; tests that want others update the configuration before
// they open the field.
beforeEach(() => {
  appStore.dispatch(setChannelApplyNo('A1'));
  appConfigCache.update({ fileCheckAlgorithm: 0, fileMimeType: [] });
  // Names the algorithm in the digest, so that an expectation shows which one was used.
  jest.mocked(fileDigest).mockImplementation(async (_, algorithm) => `${algorithm} digest`);
  // The reset also drops answers queued with `Once` that an earlier test left unused.
  put.mockReset().mockResolvedValue({ status: 200 });
  server.when('/fileUpload', (call) =>
    call.answer({
      imageTempUrl: 'https://files/put',
      attachedImage: `id of ${call.body.attachedName}`,
    }),
  );
  server.when('/fileSelect', (call) => call.answer({ imageTempUrl: 'https://files/seen' }));
});

const sha = 'sha256 digest';
// `told` is what the announcement adds to its body, `headers` what goes with the file. Check 0
// adds nothing, 1 sends an MD5 digest in both, 2 a SHA-256 digest in both, and 3 tells the digest
// but sends no header. Listed types add the content type to both, as the case of check 1 shows.
it.each([
  { algorithm: 0, types: [], told: {}, headers: {} },
  {
    algorithm: 1,
    types: ['any'],
    told: { checksum: 'md5 digest', contentType: 'application/pdf' },
    headers: { 'Content-MD5': 'md5 digest', 'Content-Type': 'application/pdf' },
  },
  {
    algorithm: 2,
    types: [],
    told: { checksum: sha },
    headers: { 'x-amz-sdk-checksum-algorithm': 'SHA256', 'x-amz-checksum-sha256': sha },
  },
  { algorithm: 3, types: [], told: { checksum: sha }, headers: {} },
])('announces a file as check $algorithm wants it', async ({ algorithm, types, told, headers }) => {
  appConfigCache.update({ fileCheckAlgorithm: algorithm, fileMimeType: types });
  await openField(LIST);
  pick.mockResolvedValue(file('pay.pdf'));
  await choosePdf();
  expect(server.lastCallTo('/fileUpload')?.body).toEqual({
    channelApplyNo: 'A1',
    attachedType: '2',
    attachedName: 'pay.pdf',
    fileSuffix: 'pdf',
    ...told,
  });
  expect(put).toHaveBeenCalledWith('https://files/put', 'file:///pay.pdf', headers);
  expect(form.getValues()).toEqual({ incomeProofFiles: [stored('pay.pdf')] });
  // The local copy is thrown away once it has been uploaded.
  expect(discardFile).toHaveBeenLastCalledWith('file:///pay.pdf');
});

it('sends the documents of other projects without a check and without a header', async () => {
  // Both settings would add a digest and a content type to an ordinary upload, so their absence
  // below shows that this route ignores them.
  appConfigCache.update({ fileCheckAlgorithm: 2, fileMimeType: ['any'] });
  server.when('/getUploadUrl', (call) =>
    call.answer({ tempUploadUrl: 'https://files/put', resourceAddr: 'R1' }),
  );
  server.when('/getTempUrl', (call) => call.answer({ tempUrl: 'https://files/seen' }));
  // A project's documents go without `attachedType`; `projectName` takes its place and leads to
  // other endpoints.
  const { attachedType: _, ...list } = LIST;
  await openField({ ...list, projectName: 'REMITTO_CREATE_ORDER', limit: 1 });
  screen.getByText('0/1');
  pick.mockResolvedValue(file('bill.pdf'));
  await choosePdf();
  expect(server.lastCallTo('/getUploadUrl')?.body).toEqual({
    projectName: 'REMITTO_CREATE_ORDER',
    attachedName: 'bill.pdf',
    fileSuffix: 'pdf',
  });
  expect(put).toHaveBeenCalledWith('https://files/put', 'file:///bill.pdf', undefined);
  expect(form.getValues('incomeProofFiles')[0]?.attachedImage).toBe('R1');
  // With a limit of 1 the single file fills the list, and the button for choosing goes away.
  expect(screen.queryByText(/10MB Max/)).toBeNull();
});

it('takes files of up to 10 MB', async () => {
  await openField(LIST);
  // The limit is 10 × 1024 × 1024 = 10,485,760 bytes. One byte more is turned away before the
  // server hears of it, while exactly that size passes.
  pick.mockResolvedValueOnce(file('larger.pdf', 10_485_761));
  await choosePdf();
  screen.getByText('The file is too large and the upload failed');
  expect(server.callsTo('/fileUpload')).toHaveLength(0);
  pick.mockResolvedValueOnce(file('largest.pdf', 10_485_760));
  await choosePdf();
  expect(form.getValues('incomeProofFiles')).toEqual([stored('largest.pdf')]);
});

it('keeps what has arrived when another file is lost or refused, and takes that again', async () => {
  await openField(LIST);
  pick.mockResolvedValueOnce(file('first.pdf')).mockResolvedValue(file('second.pdf'));
  await choosePdf();

  // The promise runs its callback at once, so `lose` is already the real `reject` when the upload
  // starts. The upload then hangs until the test lets it fail.
  let lose = (_: Error) => {};
  put.mockReturnValueOnce(new Promise((_, reject) => (lose = reject)));
  await choosePdf();
  screen.getByText('Uploading');
  // Started while the upload is still under way and awaited after the loss, since it has to report
  // how that upload ends.
  const finished = finishUploads(form.control);
  lose(new Error('Connection reset'));
  await pass();
  screen.getByText('Request error, try again');
  expect(await finished).toBe(false);
  // A refusal arrives as an answer with a status, not as an error, and must keep the file out of
  // the form all the same.
  put.mockResolvedValueOnce({ status: 403 });
  await choosePdf();
  expect(form.getValues('incomeProofFiles')).toEqual([stored('first.pdf')]);

  // The same file is chosen again and now arrives, so neither failure blocks it or leaves a second
  // entry.
  await choosePdf();
  expect(await finishUploads(form.control)).toBe(true);
  expect(form.getValues('incomeProofFiles')).toEqual([stored('first.pdf'), stored('second.pdf')]);
  await press('Remove first.pdf');
  expect(form.getValues('incomeProofFiles')).toEqual([stored('second.pdf')]);
});

it('puts the photo of a slot there, once, and leaves the other slot', async () => {
  // A photo comes from the store without a size, so the size is read from the file.
  jest.mocked(fileSize).mockResolvedValue(20_000);
  await openField({
    name: 'identityFiles',
    attachedType: '1',
    componentType: 'IdUpload',
    pickerType: 'picture',
  });
  // The slots are in the order front, back. Pressing one decides where the next photo goes.
  const [, back] = screen.getAllByLabelText('Choose How to Upload');
  if (!back) throw new Error('There is no slot for the back');
  fireEvent.press(back);
  const photo = { filesName: 'identityFiles', uri: 'file:///tmp/back.jpeg' };
  // The first photo is for another field and the second has no file, so both must be passed over.
  // The third is the one upload counted below.
  act(() => void appStore.dispatch(setTakesPitrueData({ ...photo, filesName: 'passportFiles' })));
  act(() => void appStore.dispatch(setTakesPitrueData({ ...photo, uri: '' })));
  act(() => void appStore.dispatch(setTakesPitrueData(photo)));
  await pass();
  expect(server.callsTo('/fileUpload')).toHaveLength(1);
  // The suffix is sent as "jpg" although the file is called "jpeg"; the name itself stays as it
  // is.
  expect(server.lastCallTo('/fileUpload')?.body.fileSuffix).toBe('jpg');
  // An empty entry holds the place of the front, so that the back stays second in the list.
  const empty = { attachedName: '', attachedImage: '', imageTempUrl: '' };
  expect(form.getValues('identityFiles')).toEqual([empty, stored('back.jpeg')]);
  // The photo is taken out of the store once used, so that it can't be uploaded again.
  expect(appStore.getState().cardApply.takesPitrueData).toBeUndefined();

  // This query fails on more than one match, so it also shows that the filled slot no longer
  // offers a choice.
  fireEvent.press(screen.getByLabelText('Choose How to Upload'));
  // The second photo replaces the first in the front slot without another press, and the back
  // stays untouched.
  for (const name of ['front.jpeg', 'sharper.jpeg']) {
    const front = { ...photo, uri: `file:///tmp/${name}` };
    act(() => void appStore.dispatch(setTakesPitrueData(front)));
    await pass();
    expect(form.getValues('identityFiles')).toEqual([stored(name), stored('back.jpeg')]);
  }
});

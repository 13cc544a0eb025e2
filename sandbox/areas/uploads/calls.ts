/*
 * Hands out upload addresses and, later, addresses at which an uploaded document can be read. A
 * signed-in call first gets an address and a file id from openForDocument; once the content has
 * arrived there, the call sends the id back and showDocument publishes what was received. The id
 * is the one link between the two steps, so the client has to keep it. The open call skips all
 * this: it takes the file name as given and needs no customer.
 */
import { randomUUID } from 'node:crypto';
import { Refusal } from '../../wire/answerCodes';
import type { Area, SignedInCall } from '../Area';
import { showDocument } from './showDocument';
import { uploadsOf } from './Uploads';

const KNOWN_SUFFIXES = ['pdf', 'png', 'jpg'];

/** Files that the application sends past the calls, to addresses that it asks for. */
export const uploads: Area = {
  open: {
    '/velk-service-user/minio/gen/upload/url': ({ world, fields, origin }) =>
      `${origin}${uploadsOf(world).openFor({ name: fields.text('fileName') })}`,
  },
  signedIn: {
    '/velk-apply-online/card/apply/fileUpload': (call) => {
      // The application number and the type are read, but neither the id nor the answer depends on
      // them.
      const { fields } = call;
      fields.text('channelApplyNo');
      fields.text('attachedType');
      const { address, fileId } = openForDocument(call, {
        checksum: fields.optionalText('checksum'),
        contentType: fields.optionalText('contentType'),
      });
      return { imageTempUrl: address, attachedImage: fileId };
    },
    '/velk-apply-online/card/apply/fileSelect': (call) => ({
      imageTempUrl: showDocument(call, call.fields.text('attachedImage')),
    }),
    '/velk-service-user/upload/file/getUploadUrl': (call) => {
      call.fields.text('projectName');
      const { address, fileId } = openForDocument(call);
      return { tempUploadUrl: address, resourceAddr: fileId };
    },
    '/velk-service-user/upload/file/getTempUrl': (call) => {
      call.fields.text('projectName');
      return { tempUrl: showDocument(call, call.fields.text('resourceAddr')) };
    },
  },
};

/** The name of a document is its id, which ends like the file did. */
function openForDocument(
  { world, fields, customer, origin }: SignedInCall,
  announced: { checksum?: string; contentType?: string } = {},
) {
  const suffix = fields.text('fileSuffix');
  const title = fields.text('attachedName');
  // The comparison is exact: "pdf" passes, while "PDF" and ".pdf" are refused before anything is
  // recorded.
  if (!KNOWN_SUFFIXES.includes(suffix)) {
    throw new Refusal(10060030, {
      en: 'Only PNG, JPG and PDF files can be uploaded.',
      zh: '仅支持上传PNG、JPG和PDF文件。',
    });
  }
  // For customer 100001 this gives "100001/", a random UUID and ".pdf". showDocument relies on
  // both ends: the part up to the slash has to match the customer, and what follows the last dot
  // names the published file.
  const fileId = `${customer.userId}/${randomUUID()}.${suffix}`;
  uploadsOf(world).titles.set(fileId, title);
  return {
    address: `${origin}${uploadsOf(world).openFor({ name: fileId, ...announced })}`,
    fileId,
  };
}

import type { Messages } from '../message';

/** The upload of documents, and the camera that photographs them. */
export const uploadsMessages = {
  apply_guide_camera_img_tip1: {
    en: 'Place the front of your document inside the frame',
    zh: '请将证件正面置于取景框内',
  },
  apply_guide_camera_img_tip2: {
    en: 'Place the back of your document inside the frame',
    zh: '请将证件背面置于取景框内',
  },
  apply_guide_camera_img_tip3: {
    en: 'Keep your face and your document inside the frame',
    zh: '请将面部和证件置于取景框内',
  },
  apply_guide_camera_successful: { en: 'Photo taken, please wait', zh: '拍摄成功，请稍候' },
  apply_guide_download: { en: 'Download', zh: '下载' },
  apply_guide_proof_address: { en: 'Proof of Address', zh: '地址证明' },
  apply_guide_reupload: { en: 'Upload again', zh: '重新上传' },
  apply_guide_select_desc_11: {
    en: 'Show the whole document with all four corners. Every word must be easy to read.',
    zh: '请完整拍摄证件，四角齐全，文字清晰可辨。',
  },
  apply_guide_select_desc_21: {
    en: 'The document must be complete and easy to read.',
    zh: '文件须完整清晰。',
  },
  apply_guide_select_desc_22: {
    en: 'Each file may be up to 10MB.',
    zh: '每个文件最大10MB。',
  },
  apply_guide_select_desc_31: {
    en: 'Hold your document beside your face. Both must be easy to see, with nothing covered.',
    zh: '请手持证件置于面部旁，面部和证件须清晰可见、无遮挡。',
  },
  apply_guide_select_upload_method: { en: 'Choose How to Upload', zh: '选择上传方式' },
  apply_guide_take_photo: { en: 'Take Photo', zh: '拍照' },
  apply_guide_upload_album: { en: 'Choose from Album', zh: '从相册选择' },
  apply_guide_upload_pdf: { en: 'Upload PDF', zh: '上传PDF' },
  apply_upgrade_uploading: { en: 'Uploading', zh: '上传中' },
  orcDangerTips1: {
    en: 'Your full name and address must be on it.',
    zh: '文件须载有您的姓名和完整地址。',
  },
  orcDangerTips2: {
    en: 'Show the whole page, with nothing cut off.',
    zh: '请拍摄完整页面，无遮挡或缺失。',
  },
  orcDangerTips3: {
    en: 'Avoid glare, so that it is easy to read.',
    zh: '避免反光和阴影，文字须清晰可辨。',
  },
  toogle_to_idcard_files: { en: 'Use an identity card', zh: '改用身份证' },
  toogle_to_other_files: { en: 'Use another document', zh: '改用其他文件' },
} satisfies Messages;

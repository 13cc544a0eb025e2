export { cul, fmoney, toThousandFilter } from './amounts';
export { debounce, throttle } from './callRate';
export { compareIsNewVersion } from './compareIsNewVersion';
export { creditCardVerify } from './creditCardVerify';
export { getRsaEncrypt } from './getRsaEncrypt';
export { imageCroppingEncryption } from './imageCroppingEncryption';
export { LS } from './LS';
export { merchantNameProcessor } from './merchantNameProcessor';
export { withLanguage } from './withLanguage';

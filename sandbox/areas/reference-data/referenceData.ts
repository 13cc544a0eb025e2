/**
 * Holds fixed lookup tables for banks, telephone area codes and trade channels. A bank is written
 * as a short tuple and widened once, when the module loads, into the full record that is exported.
 * What is the same for each bank stands in that mapping, so a row carries only what differs.
 */
type BankRow = [code: string, swift: string, name: string, shortName: string, fast: 0 | 1];

/**
 * A row's position becomes the bank's id, so a row inserted anywhere but at the end renumbers
 * those behind it.
 */
const banks: BankRow[] = [
  ['9001', 'MERLSGS0', 'Merlin Bank', 'Merlin', 1],
  ['9002', 'RAFFSGS0', 'Raffles Quay Bank', 'Raffles Quay', 1],
  ['9003', 'STRTSGS0', 'Straits Savings Bank', 'Straits', 1],
  ['9004', 'TEMASGS0', 'Temasek Road Bank', 'Temasek Road', 1],
  ['9005', 'ORCHSGS0', 'Orchard Commercial Bank', 'Orchard', 1],
  ['9006', 'HARBSGS0', 'Harbour Trust', 'Harbour', 0],
];

/**
 * Ids count from 1: '9001' gets 1 and '9006' gets 6, with fastFlag 0 from its row.
 */
export const bankList = banks.map(
  ([bankCode, swiftCode, bankName, bankShortName, fast], index) => ({
    id: index + 1,
    regionCode: 'SGP',
    bankCode,
    bankName,
    bankShortName,
    swiftCode,
    isValid: 1,
    iftFlag: 1,
    fastFlag: fast,
    giroFlag: 1,
    mepsFlag: 1,
  }),
);

export const areaCodes = [
  { areaCode: '+65', descEn: 'Singapore', descZh: '新加坡' },
  { areaCode: '+86', descEn: 'China', descZh: '中国' },
  { areaCode: '+852', descEn: 'Hong Kong', descZh: '香港' },
  { areaCode: '+853', descEn: 'Macao', descZh: '澳门' },
  { areaCode: '+886', descEn: 'Taiwan', descZh: '台湾' },
  { areaCode: '+60', descEn: 'Malaysia', descZh: '马来西亚' },
  { areaCode: '+62', descEn: 'Indonesia', descZh: '印度尼西亚' },
  { areaCode: '+63', descEn: 'Philippines', descZh: '菲律宾' },
  { areaCode: '+66', descEn: 'Thailand', descZh: '泰国' },
  { areaCode: '+84', descEn: 'Vietnam', descZh: '越南' },
  { areaCode: '+91', descEn: 'India', descZh: '印度' },
  { areaCode: '+44', descEn: 'United Kingdom', descZh: '英国' },
  { areaCode: '+1', descEn: 'United States', descZh: '美国' },
];

/** The last channel is closed, so that the application has one to leave out. */
export const tradeChannels = [1, 2, 3, 4, 5, 6, 7, 8].map((channelNo) => ({
  channelNo,
  status: channelNo === 8 ? 0 : 1,
  maintenanceType: 1,
}));

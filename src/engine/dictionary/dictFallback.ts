import {
  COUNTRY_CODE_ISO2,
  COUNTRY_CODE_ISO2_HEADER,
  COUNTRY_CODE_ISO2_MEDIUM_LOW_RISK,
  COUNTRY_CODE_ISO2_MEDIUM_LOW_RISK_NON_PIREL,
  COUNTRY_CODE_ISO2_MEDIUM_LOW_RISK_SPECIAL_CASES,
  COUNTRY_CODE_ISO3,
  NATIONALITY,
} from './countryTables';
import { codesOf, type DictionaryData, option } from './dictionaryEntries';

/** Entries whose code is also their label in both languages. */
const sameTexts = (codes: string[]) => codes.map((code) => option(code, code));

const ALL = option('', 'All', '全部');

const REMITTO_TRANSFER_PURPOSE = sameTexts([
  'Insurance',
  'Rent',
  'Condo & MCST',
  'Education',
  'Mortgage Loans',
  'Car Loans',
  'Renovations',
  'Miscellaneous',
  'Helper Salary',
  'Taxes',
  'Season Parking',
  'Electricity',
]);

const CARD_ISSUER_FILTER = [ALL, option('1', 'Brevan', '布雷文'), option('2', 'UPI')];

const CARD_TYPE_FILTER = [
  ALL,
  option('Credit Rovuv', 'Credit Rovuv', '信用卡'),
  option('Charge Rovuv', 'Charge Rovuv', '付款卡'),
];

const CARD_BENEFITS_FILTER = [
  ALL,
  option('Cash Rebate', 'Cash Rebate', '现金折扣'),
  option('Cashback', 'Cashback', '现金返还'),
  option('Dining', 'Dining', '餐厅'),
  option('Supermarket', 'Supermarket', '超市'),
  option('Loyalty Points', 'Loyalty Points', '积分点数'),
  option('Credit Rovuv', 'Credit Rovuv', '信用卡'),
  option('Petrol/Motoring', 'Petrol/Motoring', '汽油/汽车'),
];

const JOB_INDUSTRY = [
  option('ACCOMMODATION', 'Accommodation and Food Services Activities', '餐饮住宿业'),
  option('AGRICULTURE_AND_FISHING', 'Agriculture and Fishing', '农业和渔业'),
  option('CONSTRUCTION', 'Construction', '建筑业'),
  option('ENTERTAINMENT', 'Entertainment', '娱乐业'),
  option('ELECTRICITY', 'Electricity, Gas and Water Supply', '水电气供应'),
  option('FINANCIAL', 'Financial and Insurance Activities', '金融保险业'),
  option('INFORMATION', 'Information and Communications', '信息与通信'),
  option('LUXURY_GOODS', 'Luxury Goods', '奢侈品'),
  option('MANUFACTURING', 'Manufacturing', '制造业'),
  option('MINING_AND_QUARRYING', 'Mining and Quarrying', '采矿和采石'),
  option('NON_EMPLOYED', 'Non-Employed', '未就业'),
  option('PAYMENTS', 'Payments / Digital Payment Token Related', '支付/数字货币相关'),
  option('PROFESSIONAL', 'Professional', '专业服务'),
  option('REAL_PROPERTY', 'Real Property and Development of Land', '房地产和土地开发'),
  option('RETAIL_TRADE', 'Retail Trade', '零售贸易'),
  option('TRANSPORT', 'Transport and Storage', '运输和仓储'),
  option('TRAVEL_RELATED', 'Travel Related', '旅游业'),
  option('WHOLESALE_TRADE', 'Wholesale Trade', '批发贸易'),
];

const TITLE = sameTexts(['DR', 'MR', 'MISS', 'MRS', 'MDM']);

const PRO_OWN_STATUS = [
  option('true', 'I own one or more properties', '我拥有一处或多处房产'),
  option('false', 'I do not own any property', '我没有任何房产'),
];

const LOCATION = sameTexts(
  codesOf(`
    3RDPG 3RDPT ASP01 ASP02 BHG C0001 C0010 CN001 CT001 D0001 D0002 D0003 D0004 D0005 D0006
    D0007 D0008 D0009 D0010 D0011 D0012 D0013 D0014 EUN10 EYS EZ001 MBS01 MG001 NTU01 NTU02
    NUS01 NUS02 OLP01 PALM1 PB001 QB001 SDL01 SDL02 SDL03 SGC01 SGC02 SLL01 SM VCBOT YLP01
  `),
);

const SELF_PEMPLOYED = [
  option('Y', 'Self-employed'),
  option('N', 'Not self-employed'),
  option('Y', 'SELF PEMPLOYED Y'),
  option('N', 'SELF PEMPLOYED N'),
];

const CHANNEL_APPLY_STATE = [
  option('1', 'TRANSACTION REJECTION'),
  option('2', 'APPLYING'),
  option('3', 'REQUEST REJECTION'),
  option('4', 'REQUEST EXCEPTION'),
  option('5', 'REQUEST SUCCESS'),
  option('6', 'TREQUEST CLOSE'),
  option('7', 'SUPPLEMENTARY INFORMATION'),
  option('8', 'PROCESSING'),
];

const MARITAL_STATUS = [
  option('M', 'Married', '已婚'),
  option('S', 'Single', '未婚'),
  option('D', 'Divorced', '离异'),
  option('W', 'Widowed', '丧偶'),
];

const RESIDENT_TYPE = [
  option('O', 'Owned', '自有'),
  option('M', 'Owned with Mortgage', '自有按揭'),
  option('R', 'Renting', '租用'),
  option('P', 'Living with Relatives / Others', '与亲戚/其他人同住'),
];

const CARD_TYPE = [option('1', 'Main'), option('2', 'Supp')];

const ID_TYPE = [
  option('I', 'NRIC'),
  option('E', 'EMPLOYMENT PASS / WORK PERMIT'),
  option('P', 'PASSPORT'),
  option('Z', 'CORP CENTRAL BILL / TMP/LODGE'),
  option('U', 'UNKNOWN'),
  option('T', 'TEST CARD'),
];

const HOME_COUNTRY_ID_TYPE = [
  option('0', 'National ID', '国家身份证'),
  option('1', "Driver's Licence", '驾驶证'),
  option('2', 'Social Security Number', '社会保险号'),
];

const RESIDENTIAL_STATUS = [
  option('A', 'Foreigner', '外国人'),
  option('C', 'Singaporean', '新加坡居民'),
  option('P', 'Permanent Resident', '永久居民'),
];

const RESIDENTIAL_STATUS_V2 = [
  option('C', 'Singaporean', '新加坡居民'),
  option('P', 'Singaporean PR', '永久居民'),
  option('A', 'Others', '外国人'),
];

const RESIDENTIAL_STATUS_MYINFO = [
  option('A', 'ALIEN', '外国人'),
  option('C', 'CITIZEN', '新加坡居民'),
  option('P', 'PR', '永久居民'),
  option('U', 'UNKNOWN', '未知'),
  option('N', 'NOT APPLICABLE', '不适用'),
];

const RESIDENT_OWNER_SHIP = sameTexts([
  'EMPLOYER',
  'MORTGAGE',
  'PARENTS',
  'RENTED',
  'OWNED',
  'OTHERS',
]);

const ACADEMIC = [
  option('I', 'ITE'),
  option('D', 'Diploma', '大专'),
  option('C', 'College', '大学'),
  option('O', 'Others', '其他的'),
  option('P', 'Primary School', '小学'),
  option('S', 'Secondary School', '中学'),
  option('T', 'Tertiary', '大学及以上学历'),
];

const CREDIT_GUARANTEE = [option('G', 'With Guarantor'), option('F', 'With Fixed Deposit')];

const MEDIUM_TYPE = [
  option('S', 'Stripe Card'),
  option('B', 'Stripe & Chip Combined Card'),
  option('V', 'Virtual Card'),
  option('E', 'EMV Chip Card'),
  option('P', 'PBOC Chip Card'),
];

const RACE = [
  option('C', 'Chinese', '华人'),
  option('I', 'Indian', '印度'),
  option('M', 'Malay', '马来'),
  option('O', 'Others', '其他'),
  option('E', 'Eurasian', '欧亚'),
];

const customerClassLabels: Partial<Record<string, string>> = {
  '0000': 'NORMAL CARDHOLDER',
  '0705': 'LIFESTYLE',
  '0999': 'TEST CARD',
  VIP: 'GROUP DIRECTORS',
};

/** A class that begins with "P" is the twin of the one with "0" in its place, "PVIP" that of "VIP". */
const CUSTOMER_CLASS = codesOf(`
  0110 0115 0300 0301 0330 0800 0860 0112 0120 0310 0340 0360 0600 0710 0999 0400 0335 0380
  0810 0100 0105 0200 0210 0305 0660 0705 0720 VIP 0000 0390 0700 P112 P115 P120 P305 P310
  P335 P360 P400 P700 P800 P000 P100 P300 P301 P330 P390 P705 P720 PVIP P110 P340 P600 P810
  P860 P105 P200 P210 P380 P660 P710 0900 P900
`).map((code) => {
  const original = code === 'PVIP' ? 'VIP' : code.replace(/^P/, '0');
  return option(code, customerClassLabels[original] ?? `COMPANY ${original}`);
});

const GENDER = [option('F', 'Female', '女'), option('M', 'Male', '男')];

const PROFESSION = [
  option('0600', 'ACCOUNTING & BANKING PROFESSIONAL', '会计及银行专业'),
  option('0200', 'ADMIN EXECUTIVE / OFFICER', '行政主任/ 主管'),
  option('1183', 'ARTIST / ENTERTAINMENT', '艺人/娱乐圈'),
  option('1150', 'ASSOCIATE PROFESSIONAL, SUPERVISOR & TECHNICIAN', '专业人员，主管和技术人员'),
  option('1184', 'BEAUTY CONSULTANT / THERAPIST / SPA ASSISTANT', '美容顾问/治疗师/水疗助理'),
  option('0900', 'BUSINESS & ADMIN PROFESSIONAL', '商务管理'),
  option('0840', 'CIVIL SERVANT', '公务员'),
  option('1156', 'CUSTOMER SERVICE CONSULTANT / ASSISTANT', '客户服务顾问/助理'),
  option('1198', 'GENERAL WORKER', '普通工人'),
  option('0300', 'HEALTHCARE PROFESSIONAL', '医疗专业'),
  option('1197', 'HOSPITALITY PERSONNEL', '接待人员'),
  option('1123', 'ICT PROFESSIONAL', '信息通信技术'),
  option('0400', 'LEGAL, SOCIAL & CULTURAL PROFESSIONAL', '法律、社会和文化专业人士'),
  option('1152', 'LOGISTIC & WAREHOUSING PERSONNEL', '物流仓储人员'),
  option('0210', 'MANAGER', '经理'),
  option('1100', 'OTHERS', '其他人'),
  option('1020', 'SALES / MARKETING EXECUTIVE', '销售/市场主管'),
  option('0500', 'SCIENCE & ENGINEERING PROFESSIONAL', '理工科专业'),
  option('1196', 'SECURITY & SAFETY PERSONNEL', '保安及安全人员'),
  option('0910', 'SELF EMPLOYED', '自我雇佣'),
  option('0100', 'SENIOR MANAGEMENT / EXECUTIVE', '高级管理人员/行政人员'),
  option('1191', 'STUDENT / NS PERSONNEL', '学生/ ns人员'),
  option('1113', 'TEACHING AND TRAINING PROFESSIONAL', '教学培训专业'),
  option('2222', 'TERTIARY STUDENT', '大专学生'),
];

/** The option lists that the application ships with, under the names that its fields ask for. */
export const DICT_FALLBACK: DictionaryData = {
  REMITTO_TRANSFER_PURPOSE,
  CARD_ISSUER_FILTER,
  CARD_TYPE_FILTER,
  CARD_BENEFITS_FILTER,
  JOB_INDUSTRY,
  TITLE,
  PRO_OWN_STATUS,
  NATIONALITY,
  COUNTRY_CODE_ISO3,
  LOCATION,
  SELF_PEMPLOYED,
  COUNTRY_CODE_ISO2_HEADER,
  COUNTRY_CODE_ISO2,
  COUNTRY_CODE_ISO2_MEDIUM_LOW_RISK_NON_PIREL,
  COUNTRY_CODE_ISO2_MEDIUM_LOW_RISK,
  COUNTRY_CODE_ISO2_MEDIUM_LOW_RISK_SPECIAL_CASES,
  CHANNEL_APPLY_STATE,
  MARITAL_STATUS,
  RESIDENT_TYPE,
  CARD_TYPE,
  ID_TYPE,
  HOME_COUNTRY_ID_TYPE,
  RESIDENTIAL_STATUS,
  RESIDENTIAL_STATUS_V2,
  RESIDENTIAL_STATUS_MYINFO,
  RESIDENT_OWNER_SHIP,
  ACADEMIC,
  RESIDENCE: RESIDENT_TYPE,
  CREDIT_GUARANTEE,
  MEDIUM_TYPE,
  RACE,
  CUSTOMER_CLASS,
  GENDER,
  PROFESSION,
};

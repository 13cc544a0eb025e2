import { buildSettings } from '@/platform/buildSettings';
import { COUNTRIES } from './countries';
import { codesOf, type DictEntry, option } from './dictionaryEntries';

type Labels = ReadonlyMap<string, string>;

const alpha2Labels: Labels = new Map(COUNTRIES.map(([alpha2, , label]) => [alpha2, label]));
const alpha3Labels: Labels = new Map(COUNTRIES.map(([, alpha3, label]) => [alpha3, label]));

/** One entry for each code of a blank-separated list, in its order. */
function entriesOf(
  codes: string,
  labels: Labels,
  others: Record<string, string> = {},
): DictEntry[] {
  return codesOf(codes).map((code) => option(code, others[code] ?? labels.get(code) ?? code));
}

export const COUNTRY_CODE_ISO2 = COUNTRIES.map(([alpha2, , label]) => option(alpha2, label));

export const COUNTRY_CODE_ISO2_HEADER = entriesOf('SG CN MY PH IN', alpha2Labels);

export const COUNTRY_CODE_ISO3 = entriesOf(
  `
  SGP BRN CHN PHL HKG IND IDN JPN KOR MYS AUS TWN THA GBR USA N MMR NPL

  ALA AFG ALB DZA ASM AND AGO AIA ATA ATG ARG ARM ABW AUT AZE BHS BHR BGD BRB BLR BEL BLZ BEN
  BMU BTN BOL BIH BWA BVT BRA IOT BGR BFA BDI KHM CMR CAN CPV CYM CAF TCD CHL CXR CCK COL COM
  COD COG COK CRI CIV HRV CUB CYP CZE DNK DJI DMA DOM ECU EGY SLV GNQ ERI EST ETH FLK FRO FJI
  FIN FRA GUF PYF ATF GAB GMB GEO DEU GHA GIB GRC GRL GRD GLP GUM GTM GIN GNB GUY HTI HMD HND
  HUN ISL IRN IRQ IRL ISR ITA JAM JOR KAZ KEN KIR PRK KWT KGZ LAO LVA LBN LSO LBR LBY LIE LTU
  LUX MAC MKD MDG MWI MDV MLI MLT MHL MTQ MRT MUS MYT MEX FSM MDA MCO MNG MSR MAR MOZ NAM NRU
  NLD ANT NCL NZL NIC NER NGA NIU NFK MNP NOR OMN PAK PLW PSE PAN PNG PRY PER PCN POL PRT PRI
  QAT REU ROM RUS RWA SHN KNA LCA SPM VCT WSM SMR STP SAU SEN SYC SLE SVK SVN SLB SOM ZAF SGS
  ESP LKA SDN SUR SJM SWZ SWE CHE SYR TJK TZA TLS TGO TKL TON TTO TUN TUR TKM TCA TUV UGA UKR
  ARE UMI URY UZB VUT VAT VEN VNM VGB VIR WLF ESH YEM ZMB ZWE

  SRB JER JEY SSD
  `,
  alpha3Labels,
);

export const COUNTRY_CODE_ISO2_MEDIUM_LOW_RISK = entriesOf(
  `
  AL DZ AD AO AR AM AW AU AT BS BH BB BE BZ BJ BM BT BO BA BW BR BN CV CA KY CL CN CO CR CY CZ
  CI DK DJ DM EC EG SV EE SZ ET FO FI FR GA GM GE DE GH GI GR GL GD GP GG GN GY HK HU IS IN ID
  IE IM IL IT JM JP JE JO KZ KR KW KG LA LV LS LI LT LU MO MW MY MV MT MH MQ MR MU YT MX MD MN
  ME MS MA NP NL NC NZ NE NO OM PK PS PG PY PE PL PT QA MK RO RW KN LC VC SM ST SA RS SC SL SG
  SK SI SB ES LK SR SE CH TW TH TL TG TO TN TR TC UG AE GB UY UZ VG ZM
  `,
  alpha2Labels,
  { GG: 'Guernsey', IM: 'Isle of Man', ME: 'Montenegro' },
);

const nonPirelLabels = {
  BQ: 'BONAIRE, SINT EUSTATIUS AND SABA',
  CW: 'CURAÇAO',
  GG: 'GUERNSEY',
  IM: 'ISLE OF MAN',
  ME: 'MONTENEGRO',
  BL: 'SAINT BARTHÉLEMY',
  MF: 'SAINT MARTIN (FRENCH PART)',
};

/** Among them one country that can be seen but has no code. */
export const COUNTRY_CODE_ISO2_MEDIUM_LOW_RISK_NON_PIREL: DictEntry[] = [
  ...entriesOf(
    `
    AL DZ AD AO AI AQ AG AR AM AW AU AT AZ BS BH BD BB BE BZ BJ BM BT BO BQ BA BW BV BR IO
    BN BG BF BI CV KH CM CA KY CF TD CL CN CX CC CO KM CG CK CR HR CW CY CZ CI DK DJ DM DO
    EC EG SV GQ ER EE SZ ET FK FO FJ FI FR GF PF
    `,
    alpha2Labels,
    nonPirelLabels,
  ),
  option(null, 'FRENCH SOUTHERN TERRITORIES (THE)'),
  ...entriesOf(
    `
    GA GM GE DE GH GI GR GL GD GP GT GG GN GW GY HT HM VA HN HK HU IS IN ID IQ IE IM IL IT
    JM JP JE JO KZ KE KI KR KW KG LA LV LB LS LR LI LT LU MO MG MW MY MV ML MT MH MQ MR MU
    YT MX FM MD MC MN ME MS MA MZ MM NA NR NP NL NC NZ NI NE NG NU NF NO OM PK PW PS PA PG
    PY PE PH PN PL PT QA MK RO RW RE BL SH KN LC MF PM VC WS SM ST SA SN RS SC SL SG SX SK
    SI SB ZA GS ES LK SR SJ SE CH TW TJ TZ TH TL TG TK TO TT TN TR TM TC TV UG AE GB UY UZ
    VU VN VG WF EH ZM ZW AX
    `,
    alpha2Labels,
    nonPirelLabels,
  ),
];

/** The card products whose applicants choose from the list above without "NON_PIREL". */
export const COUNTRY_CODE_ISO2_MEDIUM_LOW_RISK_SPECIAL_CASES = [
  { card_type: buildSettings.lowRiskCountryProductCodes, include: entriesOf('PH', alpha2Labels) },
];

export const NATIONALITY: DictEntry[] = [
  ...entriesOf(
    `
    ALA AFG ALB DZA ASM AND AGO AIA ATA ATG ARG ARM ABW AUS AUT AZE BHS BHR BGD BRB BLR BEL
    BLZ BEN BMU BTN BOL BIH BWA BVT BRA IOT BGR BFA BDI KHM CMR CAN CPV CYM CAF TCD CHL CXR
    CCK COL COM COD COG COK CRI CIV HRV CUB CYP CZE DNK DJI DMA DOM ECU EGY SLV GNQ ERI EST
    ETH FLK FRO FJI FIN FRA GUF PYF ATF GAB GMB GEO DEU GHA GIB GRC GRL GRD GLP GUM GTM GIN
    GNB GUY HTI HMD HND HKG HUN ISL IND IDN IRN IRQ IRL ISR ITA JAM JPN JOR KAZ KEN KIR PRK
    KWT KGZ LAO LVA LBN LSO LBR LBY LIE LTU LUX MAC MKD MDG MWI MYS MDV MLI MLT MHL MTQ MRT
    MUS MYT MEX FSM MDA MCO MNG MSR MAR MOZ MMR NAM NRU NPL NLD ANT NCL NZL NIC NER NGA NIU
    NFK MNP NOR OMN PAK PLW PSE PAN PNG PRY PER PHL PCN POL PRT PRI QAT REU ROM RUS RWA SHN
    KNA LCA SPM VCT WSM SMR STP SAU SEN SCG SYC SLE SGP SVK SVN SLB SOM ZAF SGS ESP LKA SDN
    SUR SJM SWZ SWE CHE SYR TWN TJK TZA THA TLS TGO TKL TON TTO TUN TUR TKM TCA TUV UGA UKR
    ARE GBR UMI URY UZB VUT VAT VEN VNM VGB VIR WLF ESH YEM ZMB ZWE JER JEY
    `,
    alpha3Labels,
    {
      BIH: 'BOSNIA',
      IOT: 'BRITISH INDIAN',
      CCK: 'COCOS ISLANDS',
      HRV: 'CROATIA',
      DOM: 'DOMINICAN REP',
      FLK: 'FALKLAND ISLANDS',
      ATF: 'FRENCH SOUTH TER',
      HMD: 'HEARD AND MC',
      IRN: 'IRAN',
      PRK: 'N KOREA',
      LAO: 'LAO',
      LBY: 'LIBYAN',
      MDA: 'MOLDOVA  REP',
      MNP: 'NORTHERN MARIANA',
      PSE: 'PALESTINIAN TER',
      KNA: 'SAINT KITTS',
      SPM: 'SAINT PIERRE',
      STP: 'SAO TOME',
      SCG: 'SERBIA',
      SYR: 'SYRIAN',
      TTO: 'TRINIDAD',
      TCA: 'TURKS',
      ARE: 'UAE',
      UMI: 'US MINOR OUTLYING',
      VAT: 'VATICAN CITY STATE',
      VGB: 'VIRGIN ISLANDS (B)',
      VIR: 'VIRGIN ISLANDS (US)',
      WLF: 'WALLIS',
    },
  ),
  option('SGP', 'SINGAPOREAN'),
  option('BRN', 'BRUNEIAN'),
  option('CHN', 'CHINESE NATIONALS'),
  option('PHL', 'FILIPINO'),
  option('HKG', 'HONG KONGER'),
  option('IND', 'INDIAN'),
  option('IDN', 'INDONESIAN'),
  option('JPN', 'JAPANESE'),
  option('KOR', 'KOREAN'),
  option('MYS', 'MALAYSIAN'),
  option('SGP', 'PR-AUSTRALIAN'),
  option('SGP', 'PR-BRUNEIAN'),
  option('SGP', 'PR-CHINESE'),
  option('SGP', 'PR-FILIPINO'),
  option('SGP', 'PR-HONG KONGER'),
  option('SGP', 'PR-INDIAN'),
  option('SGP', 'PR-INDONESIAN'),
  option('SGP', 'PR-JAPANESE'),
  option('SGP', 'PR-KOREAN'),
  option('SGP', 'PR-MALAYSIAN'),
  option('SGP', 'PR-TAIWANESE'),
  option('SGP', 'PR-THAI'),
  option('SGP', 'PR-UK'),
  option('SGP', 'PR-USA'),
  option('AUS', 'AUSTRALIAN'),
  option('TWN', 'TAIWANESE'),
  option('THA', 'THAI'),
  option('GBR', 'UNITED KINGDOM'),
  option('USA', 'USA'),
  option('N  ', 'OTHERS'),
  option('SGP', 'PR-OTHERS'),
  option('MMR', 'MYANMAR'),
  option('SGP', 'PR-MYANMAR'),
  option('NPL', 'NEPALESE'),
  option('SGP', 'PR-NEPALESE'),
  option('SGP', 'PR-VIET NAM'),
];

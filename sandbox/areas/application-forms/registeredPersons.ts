import type { Customer } from '../../world/Customer';

/** What the national register knows of a customer, under the names of the application's record. */
export function registeredPersonOf(customer: Customer): Record<string, unknown> {
  const custName = (customer.username || 'Tan Wei').toUpperCase();
  return { custName, ...(customer.demo === 'arun' ? worker : citizen(customer)) };
}

/** Has a local identity card, and everything about them is on record. */
function citizen({ areaCode, phoneNumber, birthDate, idNumber }: Customer) {
  return {
    gender: 'F',
    birthDate: birthDate || '1994-09-02',
    nationality: 'SG',
    icNumber: idNumber || 'S9423456B',
    countryOfBirth: 'SG',
    maritalStatus: 'S',
    race: 'CHINESE',
    residentialStatus: 'C',
    isAlien: '1',
    mobile: `${areaCode} ${phoneNumber}`,
    residentAddress: {
      country: 'SG',
      postal: '598012',
      block: '18',
      street: 'LORONG KISMIS',
      floor: '04',
      unit: '11',
      building: 'KISMIS VIEW',
    },
    proOwnStatus: 'yes',
    noahistoryBasics: [
      { yearofassessment: '2026', amount: 84_000_00 },
      { yearofassessment: '2025', amount: 79_250_50 },
    ],
    cpfcontributions: [
      { month: '2026-11', date: '2026-12-01', amount: 2_590_00, employer: 'LOTUS TEA HOUSE' },
      { month: '2026-10', date: '2026-11-02', amount: 2_590_00, employer: 'LOTUS TEA HOUSE' },
    ],
  };
}

/** Came from abroad to work: has a passport, and no phone number on record. */
const worker = {
  gender: 'M',
  birthDate: '1991-03-27',
  nationality: 'IN',
  icNumber: 'G1234567N',
  countryOfBirth: 'IN',
  maritalStatus: 'M',
  race: 'INDIAN',
  residentialStatus: 'A',
  isAlien: '0',
  passport: 'Z4471902',
  passportExpiryDate: '2031-06-30',
  residentAddress: {
    country: 'SG',
    postal: '319387',
    block: '120',
    street: 'LORONG 2 TOA PAYOH',
    floor: '08',
    unit: '21',
  },
  noahistoryBasics: [{ yearofassessment: '2026', amount: 96_000_00 }],
  cpfcontributions: [],
  occupation: 'SOFTWARE ENGINEER',
  passtype: 'EMPLOYMENT PASS',
  passstatus: 'LIVE',
  passexpirydate: '2028-02-14',
  employmentsector: 'INFORMATION TECHNOLOGY',
};

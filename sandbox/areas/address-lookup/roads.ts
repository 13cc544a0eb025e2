/** Which road stands for the postal codes whose first two digits are at most these. */
const roads: [lastSector: number, road: string][] = [
  [6, 'RAFFLES PLACE'],
  [8, 'TANJONG PAGAR ROAD'],
  [10, 'TELOK BLANGAH ROAD'],
  [13, 'CLEMENTI ROAD'],
  [16, 'QUEENSWAY'],
  [19, 'MIDDLE ROAD'],
  [21, 'SERANGOON ROAD'],
  [23, 'ORCHARD ROAD'],
  [27, 'HOLLAND ROAD'],
  [30, 'NEWTON ROAD'],
  [33, 'BALESTIER ROAD'],
  [37, 'MACPHERSON ROAD'],
  [41, 'GEYLANG ROAD'],
  [45, 'EAST COAST ROAD'],
  [50, 'BEDOK NORTH AVENUE 3'],
  [52, 'TAMPINES STREET 11'],
  [57, 'ANG MO KIO AVENUE 3'],
  [59, 'BUKIT TIMAH ROAD'],
  [64, 'JURONG WEST STREET 61'],
  [71, 'CHOA CHU KANG AVENUE 4'],
  [73, 'WOODLANDS DRIVE 50'],
  [80, 'YISHUN RING ROAD'],
  [82, 'PUNGGOL FIELD'],
];

const LAST_SECTOR_OF_TOWERS = 23;

/**
 * The building that has a postal code here: its number is the end of the code. One that ends in
 * "000" is so new that only its road is known.
 */
export function findBuilding(postalCode: string) {
  const sector = Number(postalCode.slice(0, 2));
  const road = roads.find(([lastSector]) => sector <= lastSector)?.[1];
  if (!/^\d{6}$/.test(postalCode) || sector === 0 || !road) return undefined;

  const number = Number(postalCode.slice(-3));
  const isTower = number > 0 && sector <= LAST_SECTOR_OF_TOWERS;
  return {
    building_number: number > 0 ? String(number) : '',
    street: road,
    building_name: isTower ? `${road} TOWER` : '',
  };
}

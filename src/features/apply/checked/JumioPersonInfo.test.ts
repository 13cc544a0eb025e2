/*
 * Checks the name that checkedFields builds from a complete, partial or missing result. No row has
 * a document number, so passport is empty throughout.
 */
import { appStore } from '@/engine/store/appStore';
import { checkedFields } from './JumioPersonInfo';

test.each([
  [{ firstName: 'JIA HUI', lastName: 'TAN' }, 'TAN JIA HUI'],
  [{ firstName: 'JIA HUI' }, 'JIA HUI'],
  [{ lastName: 'TAN' }, ''],
  [undefined, ''],
])('the name in a passport that was read as %o is "%s"', (idResult, custName) => {
  const application = { ...appStore.getState().cardApply, jumioInfoData: { idResult } };
  expect(checkedFields(application)).toMatchObject({ custName, passport: '' });
});

import { appStore } from '@/engine/store/appStore';
import { cardApplyProcessSlice } from '@/engine/store/slices/cardApplyProcessSlice';
import { reportedCalls } from '@/platform/analytics';
import { joinCapped, joinScalars } from './joinNames';
import { trackAppSignup } from './trackAppSignup';
import { trackFormStepNext, trackFormStepView } from './trackFormStep';

const { setApplyExtraParms, setAppliedRovuv } = cardApplyProcessSlice.actions;

beforeEach(() => {
  reportedCalls.length = 0;
});

const lastEvent = () => reportedCalls.at(-1)?.values;

const code = (index: number) => `CODE-0000-${String(index).padStart(2, '0')}`;
const codes = (count: number) => Array.from({ length: count }, (_, index) => code(index));

test.each([
  [codes(10), 100, `${codes(7).join(',')},+3`],
  [codes(7), 100, codes(7).join(',')],
  [['x'.repeat(150)], 100, 'x'.repeat(100)],
  [['abcdef', 'g'], 4, 'abcd'],
  [['', undefined], 100, undefined],
  [[], 100, undefined],
])('%j within %i characters', (items, cap, text) => {
  expect(joinCapped(items, cap)).toBe(text);
});

test('a name that is missing leaves no gap', () => {
  expect(joinScalars(['a', '', undefined, 'b'])).toBe('a,b');
  expect(joinScalars([''])).toBeUndefined();
});

test('only the last pages tell as whom and through which campaign somebody applies', () => {
  appStore.dispatch(
    setApplyExtraParms({ staff_id: 'S1', location: '', segmentType: 'driver', utm_role: 'R' }),
  );
  trackAppSignup('productListPageView', { visible_card_list: 'A' });
  const [, early] = lastEvent() ?? [];
  expect(early).toMatchObject({
    source_flow: 'app_signup',
    staff_id: 'S1',
    module: 'product_list',
  });
  for (const name of ['location', 'segment_type', 'utm_role']) {
    expect(early).not.toHaveProperty(name);
  }
  trackAppSignup('thankYouPageView', { staff_id: 'S2' });
  const segment = { segment_type: 'driver', segment_code: 'A', is_ab_selected: true };
  expect(lastEvent()?.[1]).toMatchObject({ ...segment, staff_id: 'S2', utm_role: 'R' });
});

test('a form step names itself, and counts as valid unless told otherwise', () => {
  appStore.dispatch(setAppliedRovuv([]));
  trackFormStepView('other_info', 'manual', 'Pirel');
  const step = { module: 'form_other_info', form_step: 'other_info', apply_method: 'manual' };
  expect(lastEvent()?.[1]).toMatchObject({ ...step, form_step_index: 3, card_name: 'Pirel' });
  trackFormStepNext('other_info', 'manual');
  expect(lastEvent()?.[1]).toMatchObject({ ...step, is_form_valid: true });
});

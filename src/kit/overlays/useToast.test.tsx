import { renderHook } from '@testing-library/react-native';
import { reportFun } from '@/tracking/reportFun';
import { ToastProvider } from './ToastProvider';
import { useToast } from './useToast';

jest.mock('@/tracking/reportFun', () => ({
  ...jest.requireActual('@/tracking/reportFun'),
  reportFun: jest.fn(),
}));

test('outside every host nothing shows, and that is reported now and then', () => {
  jest.useFakeTimers();
  renderHook(useToast, { wrapper: ToastProvider });
  expect(reportFun).not.toHaveBeenCalled();

  const { result, rerender } = renderHook(useToast);
  rerender({});
  expect(result.current.show('Saved')).toBe('');
  expect(reportFun).toHaveBeenCalledTimes(1);
  expect(reportFun).toHaveBeenCalledWith('logEvent', {
    name: 'toast_fallback',
    params: { screen: 'unknown' },
  });

  jest.advanceTimersByTime(10_000);
  rerender({});
  expect(reportFun).toHaveBeenCalledTimes(2);
});

import { fireEvent, render, screen } from '@testing-library/react-native';
import { PlatformWebView } from './webView';

test('a load request counts as the top frame only when the system says so', () => {
  const onLoadRequest = jest.fn(() => false);
  render(<PlatformWebView source={{ url: 'https://a.example' }} onLoadRequest={onLoadRequest} />);

  const request = { url: 'https://b.example' };
  const answer = fireEvent(screen.root, 'shouldStartLoadWithRequest', request);
  expect(answer).toBe(false);
  expect(onLoadRequest).toHaveBeenCalledWith({ url: 'https://b.example', isTopFrame: false });
});

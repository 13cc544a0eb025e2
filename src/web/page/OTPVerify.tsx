import { Container } from '@/kit/layout/Container';

export function OTPVerify() {
  return <Container />;
}

import { buildSettings } from '@/platform/buildSettings';

/** The code that passes wherever a mock asks for one. */
export const MOCK_OTP_OK = buildSettings.mockOtpCode;

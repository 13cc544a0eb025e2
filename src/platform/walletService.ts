import { NativeModules } from 'react-native';
import type { WalletService } from './walletServiceTypes';

/** The phone's wallet; undefined on a phone, or in a build, that comes without it. */
export const walletService: WalletService | undefined = NativeModules.GPayModuleSDK ?? undefined;

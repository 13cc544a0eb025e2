import { number, orNull, type Read, record, text, textOrNumber } from '@/engine/http/readers';
import { secureStore } from '@/platform/secureStore';
import { SecureCache } from './SecureCache';

/** What the server tells of the customer. Null stands for what is known no more. */
export const userFields = {
  userId: orNull(textOrNumber),
  username: orNull(text),
  /** The country calling code, such as "+65". */
  areaCode: orNull(text),
  displayPhoneNumber: orNull(text),
  /** Without the area code, in Base64. */
  phoneNumber: orNull(text),
  address: orNull(text),
  birthDate: orNull(text),
  idNo: orNull(text),
  idType: orNull(text),
  nationality: orNull(text),
  /** 1: the customer's identity is verified. */
  authorizedStatus: orNull(number),
};

/** Reads an answer that brings the customer's record up to date. */
export const givenUserInfo = record(userFields);
const storedUserInfo = record({
  ...userFields,
  /** The area code, a blank and the phone number in clear; derived when the record is saved. */
  phoneNumberDecode: text,
});

export type UserInfo = Read<typeof storedUserInfo>;

const STORE_KEY = 'user_info';
const TRUSTED_FOR_MS = 300_000;

/** The signed-in user's profile, encrypted on the device, with a short-lived copy in memory. */
export class UserInfoService {
  private static instance: UserInfoService | undefined;

  private readonly cache = new SecureCache<UserInfo>(TRUSTED_FOR_MS);
  /** The record was cleared, whether or not the store has deleted it yet, or ever will. */
  private cleared = false;
  private lastStoreOperation: Promise<void> = Promise.resolve();

  static getInstance(): UserInfoService {
    UserInfoService.instance ??= new UserInfoService();
    return UserInfoService.instance;
  }

  getUserInfo(): UserInfo | null {
    try {
      return this.readUserInfo();
    } catch (error) {
      console.warn('UserInfoService: failed to read user_info from SecureStore', error);
      return null;
    }
  }

  /** Like `getUserInfo`, but fails where that takes a store that can't be read for an empty one. */
  readUserInfo(): UserInfo | null {
    const cached = this.cache.get();
    if (cached) return cached;
    if (this.cleared) return null;

    const text = secureStore.getItemSync(STORE_KEY);
    const stored = (text && storedUserInfo(JSON.parse(text))) || null;
    if (stored) this.cache.set(stored);
    return stored;
  }

  /**
   * Lays the known members of an answer over the record; members given as `undefined` don't count, nor
   * does an empty id. It would make what the phone keeps for this customer nobody's.
   */
  saveUserInfo(partial: Read<typeof givenUserInfo> | null | undefined): void {
    if (!partial) return;
    const known = this.getUserInfo();
    const given = givenUserInfo(partial);
    const merged: UserInfo = { ...known, ...given, userId: given?.userId || known?.userId };
    if (merged.phoneNumber) merged.phoneNumberDecode = readablePhoneNumber(merged);

    this.cache.set(merged);
    this.cleared = false;
    this.changeStore('write', () => secureStore.setItem(STORE_KEY, JSON.stringify(merged)));
  }

  clearUserInfo(): void {
    this.cache.clear();
    this.cleared = true;
    this.changeStore('delete', () => secureStore.deleteItem(STORE_KEY));
  }

  /** Operations run one after the other, so that the last one issued decides what is stored. */
  private changeStore(name: 'write' | 'delete', operation: () => Promise<void>): void {
    const preposition = name === 'write' ? 'to' : 'from';
    this.lastStoreOperation = this.lastStoreOperation.then(operation).catch((error) => {
      console.warn(
        `UserInfoService: failed to ${name} user_info ${preposition} SecureStore`,
        error,
      );
    });
  }
}

/** A number that doesn't decode is left out rather than shown wrong. */
function readablePhoneNumber({ areaCode, phoneNumber }: UserInfo): string | undefined {
  try {
    return `${areaCode ?? ''} ${atob(phoneNumber ?? '')}`;
  } catch {
    return undefined;
  }
}

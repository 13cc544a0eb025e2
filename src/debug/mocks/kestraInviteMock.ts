/*
 * Switches a made-up invitation for the home on and off, and keeps the choice in the plain store
 * across launches. Whether the home feature's mock holder has a detail is itself the state of the
 * switch. Turning it on puts a new detail there and stores a flag; hydration reads the flag and
 * builds the detail again, as the detail itself is never stored. Neither does anything in
 * production.
 */
import { KESTRA_PRODUCT_CODE } from '@/engine/configuration/productFlags';
import { ENV } from '@/engine/environment/env';
import { EXTERNAL_URLS } from '@/engine/environment/externalUrls';
import {
  getKestraInviteMock,
  KESTRA_ACTIVITY_CODE,
  type KestraInviteDetail,
  setKestraInviteMock,
} from '@/features/home/offers/kestraInviteMock';
import { plainStore } from '@/platform/plainStore';

const STORED_SWITCH = '@velk_debug_kestrainvite_mock';

let isHydrated = false;

export const getKestraInviteMockOn = () => getKestraInviteMock() !== null;

/** Has the home show an invitation that no server has sent. */
export function setKestraInviteMockOn(isOn: boolean): void {
  // Setting the value that already holds neither replaces the detail nor writes to the store.
  if (ENV.appMode === 'prod' || isOn === getKestraInviteMockOn()) return;
  setKestraInviteMock(isOn ? mockDetail() : null);
  // The switch has taken effect by now, so a failed write is logged and costs only the memory of
  // it.
  plainStore.setItem(STORED_SWITCH, isOn ? '1' : '').catch((failure) => {
    console.warn('[DebugCenter] persist kestra invite mock failed', failure);
  });
}

/** Puts the switch back to where it was left, once in the life of the process. */
export async function hydrateKestraInviteMock(): Promise<void> {
  if (ENV.appMode === 'prod' || isHydrated) return;
  // Set before the read is awaited, so that a second call in the meantime returns at once. It
  // stays set if the read fails, and no later call tries again.
  isHydrated = true;
  try {
    // Anything but '1' leaves the mock as it is and doesn't switch it off.
    if ((await plainStore.getItem(STORED_SWITCH)) === '1') setKestraInviteMock(mockDetail());
  } catch (failure) {
    console.warn('[DebugCenter] hydrate kestra invite mock failed', failure);
  }
}

function mockDetail(): KestraInviteDetail {
  return {
    activityCode: KESTRA_ACTIVITY_CODE,
    batchId: 'MOCK_BATCH',
    cardType: 'DRIVER',
    productCode: KESTRA_PRODUCT_CODE,
    popup: {
      title: '全新 Kestra 卡来了',
      benefit: '激活即享 SGD 8.80 现金返还、Petrane 燃油折扣与消费返现，激活后实体卡将寄送给您。',
      ctaText: '立即申请',
      imageUrl: `${ENV.staticUrl}/kestra-invite.svg`,
    },
    agreements: [
      {
        kind: 'user',
        agreementId: 'KESTRA-INVITE-USER-AGREEMENT-001',
        agreementType: 'KESTRA_INVITE_AGREEMENT',
        agreementVersion: '1.0',
        required: true,
        ...inBothLanguages('用户协议'),
        termsUrl: termsPage('kestra-agreement'),
      },
      {
        kind: 'qfc',
        agreementId: 'KESTRA-INVITE-AGR-KESTRA-DRIVER-001',
        agreementType: 'KESTRA_INVITE_QFC',
        agreementVersion: '1.0',
        required: true,
        ...inBothLanguages('Petrane 车队卡条款'),
        termsUrl: termsPage('petrane-fleet-card'),
      },
    ],
    isMock: true,
  };
}

const inBothLanguages = (name: string) => ({ nameCn: name, nameEn: name });

const termsPage = (name: string) => `${EXTERNAL_URLS.cdn.s3}/external/${name}.html`;

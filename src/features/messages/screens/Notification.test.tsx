import { screen } from '@testing-library/react-native';
import { appStore } from '@/engine/store/appStore';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { frontRoute, openScreen } from '@/testing/openScreen';
import { prepareScreenTests } from '@/testing/prepareScreenTests';
import { layOut, press } from '@/testing/userActions';

const { answer, refuse } = prepareScreenTests();

it('leaves the messages unread when the server refuses to mark them', async () => {
  appStore.dispatch(globalSlice.actions.setNotificationCount(2));
  await openScreen('Notification');
  await layOut();
  await press('Read All');
  await refuse('/notification/read/all');
  expect(appStore.getState().global.notificationCount).toBe(2);

  await press('Read All');
  await answer('/notification/read/all');
  expect(appStore.getState().global.notificationCount).toBe(0);
  expect(screen.queryByText('Read All')).toBeNull();
});

it.each([true, false])(
  'opens the agreement of a message as signed only if it is: %s',
  async (signStatus) => {
    const notify = { messageId: 1, messageType: 'PRIVACY_AGREEMENT', agreementId: '7' };
    await openScreen('NotificationDetail', { notify });
    await press('View full Privacy Policy');
    const agreement = {
      agreementType: 'PRIVACY',
      agreementVersion: '2',
      policyUrl: 'https://a.example',
    };
    expect(await answer('/popupDecision', { ...agreement, signStatus })).toEqual({
      agreementId: '7',
    });
    expect(frontRoute()).toMatchObject({
      name: 'AgreementDetail',
      params: { ...agreement, signed: signStatus },
    });
  },
);

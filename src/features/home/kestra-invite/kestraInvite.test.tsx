/*
 * Plays the Kestra invitation from the first query to the end of the application, against a server
 * whose calls each test answers, refuses or cuts off by hand. Home joins the decision hook and the
 * dialog as a screen would, and meetInvitation brings it to the point where the detail has been
 * answered. From there the tests press buttons and check both what the customer reads and which
 * calls went out. The order of the answers matters, since a call can only be answered once the
 * code has made it.
 */
import { act, screen } from '@testing-library/react-native';
import { appStore } from '@/engine/store/appStore';
import { localizationSlice } from '@/engine/store/slices/localizationSlice';
import { UserInfoService } from '@/engine/user/UserInfoService';
import { openAlone } from '@/testing/openAlone';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { press } from '@/testing/userActions';
import { setKestraInviteMock } from '../offers/kestraInviteMock';
import { HomeKestraInviteDialog } from './HomeKestraInviteDialog';
import { sameSite } from './KestraTermsSheet';
import { useKestraInviteDecision } from './useKestraInviteDecision';

const { answer, refuse, server } = prepareScreenTests();

const QUERY = '/home-activity/private/v1/query';
const EVENT = '/home-activity/private/v1/event';
const DETAIL = '/kestra-invite/private/v1/detail';
const SUBMIT = '/kestra-invite/private/v1/submit';
const CONSENT = '/agreement/private/v1/submit-consent';

/**
 * Written out rather than imported, so a change to the code in kestraInvite.ts shows up here.
 */
const KESTRA = 'KESTRA_ADDON_INVITE';
const campaign = { activityCode: KESTRA, batchId: 'B7' };
const activities = [{ activityCode: 'OTHER', batchId: 'B1' }, campaign];
const version = (agreementId: string, agreementType: string) => ({
  agreementId,
  agreementType,
  agreementVersion: '2',
});
/**
 * Each entry stands for a case: A0 is of neither named kind, A1 lacks the version that the reader
 * requires and is left out, A2 has only a Chinese name and brings its text along, and A3 counts as
 * a user agreement because of PRIVACY.
 */
const agreements = [
  { ...version('A0', 'RISK_NOTICE'), agreementName: 'Risk Notice' },
  { agreementId: 'A1', agreementType: 'USER_AGREEMENT', agreementNameEn: 'Without a version' },
  { ...version('A2', 'QFC_AGREEMENT'), agreementNameCn: '车队卡条款', content: 'Fill up.' },
  { ...version('A3', 'PRIVACY'), agreementName: 'Privacy Notice' },
];
const detail = { popup: { title: 'A card for drivers' }, productCode: 'KES001', agreements };

const onClose = jest.fn();
const onApplied = jest.fn();

function Home() {
  const invite = useKestraInviteDecision();
  return invite && <HomeKestraInviteDialog detail={invite} {...{ onClose, onApplied }} />;
}

const eventsTold = () => server.callsTo(EVENT).map(({ body }) => body.action);

/**
 * The detail is asked for only after the query's answer. Its body must equal campaign, which shows
 * that the batch B7 was picked from the second activity and not B1 from the first.
 */
async function meetInvitation(given: object = detail) {
  await openAlone(Home);
  await answer(QUERY, { hit: true, activities });
  expect(await answer(DETAIL, given)).toEqual(campaign);
}

beforeEach(() => {
  jest.clearAllMocks();
  // The number is saved in base64, while the consent below is expected to carry the plain digits.
  UserInfoService.getInstance().saveUserInfo({
    userId: 3,
    areaCode: '+65',
    phoneNumber: btoa('82345678'),
  });
});

// The first case lists the campaign but has no hit, the second has a hit but not this campaign.
// Both conditions must hold before the detail is fetched.
it.each([
  ['is in no campaign', { hit: false, activities }],
  ['is in other campaigns', { hit: true, activities: activities.slice(0, 1) }],
])('asks no further when the customer %s', async (_, reply) => {
  await openAlone(Home);
  await answer(QUERY, reply);
  expect(server.callsTo(DETAIL)).toEqual([]);
});

it('shows nothing for a campaign without a pop-up', async () => {
  await meetInvitation({ agreements });
  expect(screen.queryByText('Apply Now')).toBeNull();
  expect(eventsTold()).toEqual([]);
});

// Three tries in a row: the consent is refused, then the submission is answered without a number,
// then all goes well. Close is pressed while the first consent is still open, and neither onClose
// nor a CLOSE event may come of it.
it('applies only once the consent to every agreement stands, on each try', async () => {
  await meetInvitation();
  screen.getByText('A card for drivers');
  await press('Apply Now');
  await press('Close');
  expect(await refuse(CONSENT)).toEqual({
    signupScene: 'AOS',
    channel: 'app',
    productCode: 'KES001',
    segmentType: 'DRIVER',
    areaCode: '+65',
    mobileNo: '82345678',
    agreements: [agreements[0], agreements[2], agreements[3]].map((one) => ({
      ...version(String(one?.agreementId), String(one?.agreementType)),
      agreed: true,
    })),
  });
  screen.getByText("We couldn't record your consent. Please try again.");
  expect(server.callsTo(SUBMIT)).toEqual([]);

  // The empty answer lacks channelApplyNo and so counts as a failure. The query that follows still
  // finds the campaign, which means that nothing was taken and the customer may try again.
  await press('Apply Now');
  await answer(CONSENT);
  await answer(SUBMIT, {});
  await answer(QUERY, { hit: true, activities });
  screen.getByText('Submission failed. Please try again.');

  await press('Apply Now');
  await answer(CONSENT);
  // The attempt before may have been taken since.
  await answer(QUERY, { hit: true, activities });
  // From the second submission on, the query comes before it. The number N1 reaches onApplied only
  // after the 300 ms in which the dialog leaves.
  expect(await answer(SUBMIT, { channelApplyNo: 'N1' })).toEqual(campaign);
  expect(onApplied).not.toHaveBeenCalled();
  await pass(300);
  expect(onApplied).toHaveBeenCalledWith('N1');
  expect(onClose).not.toHaveBeenCalled();
  expect(eventsTold()).toEqual(['EXPOSE']);
});

it('finds out that the application was taken although no answer came', async () => {
  await meetInvitation();
  const apply = async () => {
    await press('Apply Now');
    await answer(CONSENT);
  };
  // Both the submission and the query after it lose their connection, so it stays open whether the
  // application was taken, and the message says just that.
  await apply();
  server.waitingCallTo(SUBMIT).loseConnection();
  await pass();
  server.waitingCallTo(QUERY).loseConnection();
  await pass();
  screen.getByText(/couldn't confirm whether/);

  // Whoever is no longer invited has applied, and would be refused.
  await apply();
  // No hit now means applied. The count of submissions stays at one, and onApplied gets undefined
  // because no answer ever brought a number.
  await answer(QUERY, { hit: false });
  expect(server.callsTo(SUBMIT)).toHaveLength(1);
  await pass(300);
  expect(onApplied).toHaveBeenCalledWith(undefined);
});

// A1 is left out for its missing version, which empties the list. confirmKestraInviteConsent then
// returns false before it posts anything.
it('can’t be accepted without an agreement', async () => {
  await meetInvitation({ ...detail, agreements: [agreements[1]] });
  await press('the User Agreement');
  await press('Apply Now');
  screen.getByText("We couldn't record your consent. Please try again.");
  expect(server.callsTo(CONSENT)).toEqual([]);
});

it('shows the terms that an agreement brings along, and closes them alone', async () => {
  await meetInvitation();
  await press('车队卡条款');
  screen.getByText('Fill up.');
  await press('Close');
  await pass(300);
  expect(screen.queryByText('Fill up.')).toBeNull();
  screen.getByText('Apply Now');
});

// Risk Notice is of the kind 'other' and isn't named in the line. A2 shows its Chinese name in
// English too, as it has no other.
it.each([
  ['en', 'I have read and agree to Privacy Notice and 车队卡条款'],
  ['zh', '我已阅读并同意 Privacy Notice 和 车队卡条款'],
] as const)('names the agreements in the language "%s"', async (language, line) => {
  appStore.dispatch(localizationSlice.actions.changeLang(language));
  await meetInvitation();
  screen.getByText(line);
  // The store outlives the test, so the language is set back for those that follow.
  await act(async () => appStore.dispatch(localizationSlice.actions.changeLang('en')));
});

it('tells the campaign that it was closed, and leaves before its step ends', async () => {
  await meetInvitation();
  await press('Close');
  expect(eventsTold()).toEqual(['EXPOSE', 'CLOSE']);
  expect(onClose).not.toHaveBeenCalled();
  await pass(300);
  expect(onClose).toHaveBeenCalledTimes(1);
});

// The mock arrives after the server has said no, so this also covers the hook deciding anew when
// the mock's key changes.
it('plays the mock without a word to the server', async () => {
  await openAlone(Home);
  await answer(QUERY, { hit: false });
  await act(async () =>
    setKestraInviteMock({
      ...campaign,
      cardType: 'DRIVER',
      productCode: 'KES001',
      popup: { title: 'Made up', benefit: '', ctaText: '立即申请' },
      agreements: [],
      isMock: true,
    }),
  );
  // Counted only now, because the query of the first decision has already gone out.
  const before = server.calls.length;
  await press('立即申请');
  await pass(300);
  expect(onApplied).toHaveBeenCalledWith(undefined);
  expect(server.calls).toHaveLength(before);
  // The mock is held by its module and would otherwise show up in later tests.
  await act(async () => setKestraInviteMock(null));
});

it.each([
  ['https://www.terms.example/a', true],
  ['http://terms.example:8080/b', true],
  ['mailto:help@other.example', true],
  ['https://help.terms.example/', false],
  ['https://terms.example@other.example/', false],
])('the terms page goes to %s in its place: %s', (url, staysHere) => {
  expect(sameSite(url, 'https://terms.example/terms')).toBe(staysHere);
});

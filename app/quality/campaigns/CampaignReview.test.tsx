/*
 * Walks through a review with one deal up to the confirmation and checks, for each outcome of the
 * decision, whether the screen stays open and whether the campaign is told to turn its tab. The
 * decision is mocked and answered by hand, so a test can leave the screen while it is pending.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { RootNavigation } from '@/core/navigation';
import { decide, type DecisionOutcome } from '@/data/deals';
import { events } from '@/data/events';
import { getSummary } from '@/domain/deals';
import { openScreen } from '@/ui/screen/openScreen';
import CampaignReview from './CampaignReview';

jest.mock('@/data/deals', () => ({ decide: jest.fn() }));

const deal = { id: 1, deal_type: 1, template_info: {} };
const summary = getSummary({ deals: [deal], registrationDeals: [], campaignId: 901 }, 0);
const press = async (name: string) => {
  fireEvent.press(screen.getByRole('button', { name }));
  // Waits 350 milliseconds of real time inside act, so updates that a press sets off later are
  // applied before the next step.
  await act(() => new Promise((resolve) => setTimeout(resolve, 350)));
};
const isOpen = () => screen.queryByRole('button', { name: 'Xác nhận tham gia' }) !== null;

// The columns are title, outcome, whether the user leaves before the answer, whether the screen
// stays, and how many tab events are expected.
test.each<[string, DecisionOutcome, boolean, boolean, number]>([
  ['that is done closes, and the campaign shows what was joined', 'done', false, false, 1],
  ['that was left meanwhile turns no other campaign', 'done', true, false, 0],
  ['on which nothing is left to decide closes', 'closed', false, false, 0],
  ['that failed stays open', 'failed', false, true, 0],
])('a review %s', async (_title, outcome, isLeft, stays, turned) => {
  let answer: (outcome: DecisionOutcome) => void = () => undefined;
  // Keeps the promise open and hands its resolver to the test.
  jest.mocked(decide).mockReturnValue(new Promise((resolve) => (answer = resolve)));
  const turn = jest.fn();
  const end = events.on('TAB_CAMPAIGN', turn);
  await openScreen(CampaignReview, {
    type: 'waiting',
    array: [deal],
    data: { info: {}, registrationDeals: [], summary },
  });
  // One deal makes two pages, so a single step reaches the last one, where the checkbox is.
  await press('Tiếp tục');
  fireEvent.press(screen.getAllByRole('checkbox').at(-1)!);
  await press('Xác nhận tham gia');
  if (isLeft) await act(async () => RootNavigation.goBack());
  await act(async () => answer(outcome));
  expect([isOpen(), turn.mock.calls.length]).toEqual([stays, turned]);
  end();
});

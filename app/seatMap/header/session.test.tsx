import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { KWBCache } from '@/core/runtime';
import { AppSession } from '@/core/session';
import { KWBHandler } from '@/core/system';
import { I18n } from '@/core/texts';
import { events } from '@/data/events';
import { SessionStore, TicketStore } from '@/data/stores';
import type { DateWindow } from '@/domain/dates';
import type { TripRecord } from '@/domain/records';
import type { SessionPickerProps, SessionValue } from './types';
import { KWBSessionPicker } from './KWBSessionPicker';
import { TripDiagramHeaderRight, TripDiagramTitle } from './TripDiagramHeader';

I18n.changeLanguage('vi');

const route = { id: '1', name: 'Sài Gòn – Đà Lạt' } as TripRecord;
const trip = {
  id: '7',
  time: '07:00',
  license: '',
  note: ' ',
  vehicleInfo: '1~5|1|51B-123.45||090 5|',
  teamInfo: '1~2|7|A1|090~4|9|B2|',
} as TripRecord;
const day: SessionValue = { date: '2024-02-29', route, isFromArea: true, isToArea: true };

const onPicked = jest.fn();
const onOpenArea = jest.fn();
const onOpenTrip = jest.fn();

const bar = (value: Partial<SessionValue>, rest: Partial<SessionPickerProps> = {}) => {
  const ignore = () => undefined;
  const handlers = { onPicked, onOpenArea, onOpenTrip, onChangeFullRoute: ignore, onOpenInfo: ignore };
  return <KWBSessionPicker value={{ ...day, ...value }} routes={[route]} showArea={false} {...handlers} {...rest} />;
};
const show = (...given: Parameters<typeof bar>) => render(bar(...given));

beforeEach(() => jest.clearAllMocks());

const may: DateWindow = { minDate: '2024-05-10', maxDate: '2024-05-20' };

test.each<[string, DateWindow | undefined, string | undefined, string | undefined]>([
  ['2024-03-01', undefined, '29/02/2024', '02/03/2024'],
  ['2024-04-30', {}, '29/04/2024', '01/05/2024'],
  ['2024-05-10', may, undefined, '11/05/2024'],
  ['2024-05-20', may, '19/05/2024', undefined],
  ['2024-05-25', may, undefined, undefined],
  ['', undefined, undefined, undefined],
])('from %s within %j one steps back to %s and on to %s', (date, calendarProps, before, after) => {
  show({ date }, { calendarProps });
  const steps = screen.queryAllByLabelText(/^\d\d\/\d\d\/\d{4}$/);
  expect(steps.map(({ props }) => props.accessibilityLabel)).toEqual([before, after].filter(Boolean));
  steps.forEach((step) => fireEvent.press(step));
  expect(onPicked.mock.calls.map(([picked]) => picked.date.split('-').reverse().join('/'))).toEqual(
    [before, after].filter(Boolean),
  );
});

test('in stage selling the route can be cleared, and everything else stays', () => {
  show({ trip }, { showArea: true });
  fireEvent.press(screen.getByLabelText('Tất cả tuyến'));
  expect(onPicked.mock.calls).toEqual([[{ ...day, trip, route: undefined }]]);
});

test('while return seats are picked only the stops can be changed', () => {
  show({ trip, disabled: true }, { showArea: true });
  ['Sài Gòn – Đà Lạt', '29/02/2024', '07:00', /^Từ/].forEach((text) => fireEvent.press(screen.getByText(text)));
  expect(screen.queryByRole('button', { name: '01/03/2024' })).toBeNull();
  expect([onOpenTrip.mock.calls.length, onOpenArea.mock.calls.length]).toEqual([0, 1]);
});

describe('the trip below the bar', () => {
  beforeEach(() => {
    Object.assign(AppSession, { userId: '1', userUsername: 'seller' });
    KWBCache.appConfigFeature = { featureTripInfo: { all: true } };
  });
  const lines = () =>
    ['Tài xế', 'Phụ xe', 'Biển số', 'Ghi chú'].flatMap((label) => {
      const line = screen.queryByText(new RegExp(`^${label}:`));
      return line ? [textOf(line)] : [];
    });
  const textOf = (node: unknown): string => {
    if (typeof node === 'string') return node;
    return (node as { children?: unknown[] }).children?.map(textOf).join('') ?? '';
  };

  test.each<[string, Partial<TripRecord>, SessionValue['vehicle'], string[]]>([
    ['as the trip keeps it', {}, {}, ['Tài xế: A1 (090)', 'Phụ xe: B2', 'Biển số: 51B-123.45 (090 5)']],
    [
      'with the vehicle of today and a note',
      { note: ' Đón khách ở Dầu Giây ' },
      { license: '50F-001.23', phone: 'null' },
      ['Tài xế: A1 (090)', 'Phụ xe: B2', 'Biển số: 50F-001.23', 'Ghi chú: Đón khách ở Dầu Giây'],
    ],
    ['without anything', { teamInfo: '', vehicleInfo: '' }, {}, ['Tài xế:']],
  ])('%s', (_what, fields, vehicle, unfolded) => {
    show({ trip: { ...trip, ...fields }, vehicle });
    expect(lines()).toEqual(unfolded.slice(0, 1));
    fireEvent.press(screen.getByLabelText('Chi tiết'));
    expect(lines()).toEqual(unfolded);
  });

  test('stays unfolded while one goes from trip to trip', () => {
    show({ trip });
    fireEvent.press(screen.getByLabelText('Chi tiết'));
    screen.rerender(bar({}));
    screen.rerender(bar({ trip }));
    expect(lines()).toHaveLength(3);
  });

  test('seats do not move when the remote switches come late, whatever they say', () => {
    KWBCache.appConfigFeature = {};
    show({ trip });
    const hasRoom = () => screen.queryByText(/^Tài xế:/, { includeHiddenElements: true }) !== null;
    expect([hasRoom(), lines()]).toEqual([true, []]);
    KWBCache.appConfigFeature = { featureTripInfo: {} };
    act(() => events.emit('SYNC_SERVICE'));
    expect([hasRoom(), lines()]).toEqual([true, []]);
    screen.rerender(bar({ trip: { ...trip, id: '8' } }));
    expect(hasRoom()).toBe(false);
  });

  test('a number is dialled without its blanks', () => {
    const dial = jest.spyOn(KWBHandler, 'openUrl').mockResolvedValue();
    show({ trip });
    fireEvent.press(screen.getByLabelText('Chi tiết'));
    fireEvent.press(screen.getByText('(090 5)'));
    expect(dial.mock.calls).toEqual([['tel:0905']]);
  });
});

test('the header keeps to the return trip while there is one', () => {
  const ignore = () => undefined;
  act(() => SessionStore.setTrip(trip));
  render(
    <>
      <TripDiagramTitle title="Đặt vé" onMenu={ignore} />
      <TripDiagramHeaderRight onScanQRCode={ignore} onSearch={ignore} />
    </>,
  );
  expect([screen.queryAllByRole('button').length, screen.queryByText('Đặt vé') !== null]).toEqual([3, true]);
  act(() => TicketStore.setMode('rounding'));
  expect([screen.queryAllByRole('button').length, screen.queryByText('Khứ hồi') !== null]).toEqual([0, true]);
});

import { fareTable } from '@/domain/fares';
import { timesOfForm } from './forms';
import { compare, report, type Ratio } from './measure';

async function drawn(): Promise<Ratio[]> {
  const { show, type } = await timesOfForm('editor');
  return [
    {
      title: 'a letter typed into the name, against inputs that hold their own text',
      goal: 1.3,
      because: 'What is over the goal takes the letter through the form, where the other fields and the save read it.',
      ...type,
    },
    { title: 'the editor opens, against the same fields with fixed values', goal: 1.5, ...show },
  ];
}

const seats = Array.from({ length: 45 }, (_, index) => `C${index}|1|${Math.floor(index / 5) + 1}|${(index % 5) + 1}`);
const trip = {
  date: '2024-05-01',
  time: '07:00',
  isEnhanced: false,
  templateInfo: '8~',
  fareInfo: '',
  mealInfo: '',
};
const common = {
  status: 1,
  apply_for: 0,
  groups: [
    { code: 'VIP', seats: seats.slice(0, 15) },
    { code: 'STD', default: true },
  ],
};
const { priceOf } = fareTable(
  [
    { ...common, type: 1, fare_info: '1~10|20|300000|đ||VIP:350000|STD:300000' },
    { ...common, type: 2, discount_type: 3, fare_info: '1~10|20|10|%||' },
  ],
  trip,
  { now: Date.now() },
);
const ready = new Map(seats.map((seat) => [seat, priceOf('10', '20', seat).price ?? 0]));

/** One trip over and over, as a single one is done before the clock moves. */
function priced(amountOf: (seat: string) => number) {
  let sum = 0;
  for (let round = 0; round < 2000; round += 1) for (const seat of seats) sum += amountOf(seat);
  return sum;
}

async function measure() {
  report('Ticket editor on ten tickets, processor slowed four times', await drawn());
  report('Fares', [
    compare(
      '45 seats priced by group and promotion, against ready amounts in a Map',
      3,
      () => priced((seat) => priceOf('10', '20', seat).price ?? 0),
      () => priced((seat) => ready.get(seat) ?? 0),
    ),
  ]);
}

void measure();

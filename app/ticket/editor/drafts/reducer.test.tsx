import type { SeatPrice } from '@/domain/fares';
import type { PaymentRecord } from '@/domain/records';
import { couponOf } from './money';
import { openDrafts } from './openDrafts';
import { reduce, type EditorAction, type EditorState } from './reducer';
import { agents, booked, contextWith, editorAfter, methods, offerWith, ticketWith, valuesOf } from './testing';

const held = ticketWith();
const second = ticketWith({ id: '2', seatInfo: 'A02|1|1|2' });
const stored = ticketWith({ id: '3', ...booked, fare: 250_000, discount: 20_000, eatingFare: 30_000 });

const fared = (state: EditorState, price: SeatPrice): EditorAction => ({
  type: 'fared',
  pricing: state.pricing,
  priceOf: (_from, to) => (to === 'C' ? price : {}),
});
const asked: EditorAction = { type: 'pricingAsked' };
const toB: EditorAction = { type: 'picked', choice: { toArea: offerWith().stops[1] } };
const typePrice = (text: string, id = '1'): EditorAction => ({ type: 'priceTyped', id, text });

test('single inputs write every ticket, a price only its own', () => {
  const state = editorAfter(
    [held, second],
    { type: 'typed', field: 'fullName', text: 'Nguyễn Thị Lan' },
    { type: 'typed', field: 'phoneNumber', text: '09a09 12' },
    { type: 'amountTyped', field: 'surcharge', text: '5' },
    typePrice('0', '2'),
    typePrice('1', '2'),
    typePrice('1.0000', '2'),
    typePrice('10.0005', '2'),
  );
  expect(valuesOf(state, 'fullName')).toEqual(['Nguyễn Thị Lan', 'Nguyễn Thị Lan']);
  expect(valuesOf(state, 'phoneNumber')).toEqual(['090912', '090912']);
  expect(valuesOf(state, 'surcharge')).toEqual([5000, 5000]);
  expect(valuesOf(state, 'price')).toEqual([300_000, 105_000]);
});

test('a ride without charge costs nothing also where no fares can be read, and a stored one what it did before', () => {
  const choose = (state: EditorState, payment: PaymentRecord) => {
    const chosen = [{ type: 'picked', choice: { payment } } as const, asked].reduce(reduce, state);
    return reduce(chosen, { type: 'pricingFailed', pricing: chosen.pricing });
  };
  const free = choose(editorAfter([held, stored]), methods.free);
  expect([...valuesOf(free, 'price'), ...valuesOf(free, 'discount')]).toEqual([0, 0, 0, 0]);
  expect(choose(free, methods.driver).drafts[1]).toMatchObject({ price: 250_000, discount: 20_000 });
});

describe('an answer for fares', () => {
  const full = { price: 200_000, discount: 15_000, meal: 40_000 };
  const answer = (tickets: Parameters<typeof editorAfter>[0], price: SeatPrice, ...actions: EditorAction[]) => {
    const state = editorAfter(tickets, ...actions, asked);
    return reduce(state, fared(state, price)).drafts[0];
  };

  test.each([
    ['prices a held seat', [held], full, [], [200_000, 15_000, 40_000]],
    ['leaves a stored ticket on its own stage', [stored], full, [typePrice('9')], [250_000, 20_000, 30_000]],
    ['keeps a price where none is configured, but no former discount', [stored], full, [toB], [250_000, 0, 0]],
    [
      'keeps a typed discount where none is configured',
      [held],
      { price: 200_000 },
      [{ type: 'amountTyped', field: 'discount', text: '7' } as const],
      [200_000, 7000, 0],
    ],
    [
      'makes a free ticket free',
      [held],
      full,
      [{ type: 'picked', choice: { payment: methods.free } } as const],
      [0, 0, 40_000],
    ],
  ])('%s', (_name, tickets, price, actions, expected) => {
    const draft = answer(tickets, price, ...actions);
    expect([draft?.price, draft?.discount, draft?.eatingFare]).toEqual(expected);
  });

  test('comes too late for what was typed meanwhile, and for another question', () => {
    const waiting = editorAfter([held, second], asked, typePrice('0'), typePrice('9'));
    expect(valuesOf(reduce(waiting, fared(waiting, full)), 'price')).toEqual([9000, 200_000]);
    expect(reduce(reduce(waiting, asked), fared(waiting, full)).drafts).toBe(waiting.drafts);
  });
});

test('agent and payment method exclude each other’s leftovers in one step', () => {
  const agentSale = editorAfter([held, { ...second, note: 'Gọi trước' }], {
    type: 'picked',
    choice: { agent: agents.hoa },
  });
  expect(valuesOf(agentSale, 'payment')).toEqual([methods.agent, methods.agent]);
  expect(valuesOf(agentSale, 'note')).toEqual(['SĐT đại lý: 0909000111', 'Gọi trước']);

  const priced = reduce(agentSale, {
    type: 'agentPriced',
    asked: agentSale.agentPrice.asked,
    amounts: new Map([['1', { originalAmount: 270_000, depositAmount: 10_000 }]]),
  });
  expect(valuesOf(priced, 'originalAmount')).toEqual([270_000, 0]);

  const atOffice = reduce(priced, { type: 'picked', choice: { payment: methods.office } });
  expect(valuesOf(atOffice, 'agent')).toEqual([undefined, undefined]);
  expect([...valuesOf(atOffice, 'originalAmount'), ...valuesOf(atOffice, 'depositAmount')]).toEqual([0, 0, 0, 0]);

  const another = { ...agents.tam, phone: '0911' };
  const resold = reduce(atOffice, { type: 'picked', choice: { agent: another } });
  expect(valuesOf(resold, 'note')).toEqual(['SĐT đại lý: 0911', 'Gọi trước']);
});

test('a free ticket takes no coupon, and takes it again once an agent pays', () => {
  const coupon = ticketWith({ ...booked, fare: 250_000, couponValue: 90_000, totalTickets: 3 });
  const free: EditorAction = { type: 'picked', choice: { payment: methods.free } };
  expect(editorAfter([coupon], free).drafts.map(couponOf)).toEqual([0]);
  const agent: EditorAction = { type: 'picked', choice: { agent: agents.hoa } };
  expect(editorAfter([coupon], free, agent).drafts.map(couponOf)).toEqual([30_000]);
});

describe('agent prices', () => {
  const pick: EditorAction = { type: 'picked', choice: { agent: agents.hoa } };
  const questions = (...actions: EditorAction[]) => editorAfter([held], ...actions).agentPrice.asked;

  test.each<[string, EditorAction[], number]>([
    ['no agent', [typePrice('9')], 0],
    ['an agent', [pick], 1],
    ['the same agent again', [pick, pick], 2],
    ['another price', [pick, typePrice('9')], 2],
    ['another name', [pick, { type: 'typed', field: 'fullName', text: 'Lan' }], 1],
  ])('asked after %s', (_name, actions, expected) => expect(questions(...actions)).toBe(expected));

  test('an unpaid ticket without one is priced when the form opens; a late answer is dropped', () => {
    const sold = { ...stored, paymentType: 6, paymentInfo: '6:Đại lý:71|3|HOA|Đại lý Hoa||||0||||' };
    expect(editorAfter([sold]).agentPrice.asked).toBe(1);
    expect(editorAfter([{ ...sold, originalAmount: 200_000 }]).agentPrice.asked).toBe(0);

    const state = editorAfter([sold], typePrice('9', '3'));
    const amounts = new Map([['3', { originalAmount: 1, depositAmount: 1 }]]);
    expect(reduce(state, { type: 'agentPriced', asked: 1, amounts })).toBe(state);
  });

  test('what the company collects for the agent stays as typed when the price changes, until another agent sells', () => {
    const deposit: EditorAction = { type: 'amountTyped', field: 'depositAmount', text: '50' };
    const priced = (...actions: EditorAction[]) => {
      const state = editorAfter([held], ...actions);
      const amounts = new Map([['1', { originalAmount: 270_000, depositAmount: 0 }]]);
      return reduce(state, { type: 'agentPriced', asked: state.agentPrice.asked, amounts }).drafts[0];
    };
    expect(priced(pick, deposit, typePrice('9'))).toMatchObject({ originalAmount: 270_000, depositAmount: 50_000 });
    expect(priced(pick, deposit, pick)).toMatchObject({ originalAmount: 270_000, depositAmount: 0 });
  });

  test('the agent’s share of each ticket follows what is typed', () => {
    const sums = [100_000, 200_000].map((price, index) => ticketWith({ id: String(index), ...booked, fare: price }));
    const type = (text: string): EditorAction => ({ type: 'amountTyped', field: 'behalfAmount', text });
    const state = editorAfter(sums, type(''), type('9'));
    expect(valuesOf(state, 'depositAmount')).toEqual([91_000, 191_000]);
  });
});

test('a typed place is no longer the chosen point', () => {
  const point = { id: '120', time: '2026-03-11 00:10' };
  const chosen = editorAfter([held], { type: 'pointPicked', end: 'pickUp', name: 'Cổng chính', point });
  expect(chosen.drafts[0]).toMatchObject({ pickUp: 'Cổng chính', pickUpOther: point });
  const typed = reduce(chosen, { type: 'typed', field: 'pickUp', text: 'Cổng chính 2' });
  expect(valuesOf(typed, 'pickUpOther')).toEqual([undefined]);
});

test('a known passenger brings their places along, but never in place of what the seller has entered', () => {
  const point = { id: '120', time: '2026-03-11 00:10' };
  const places = {
    pickUp: { name: 'Chợ cũ', isTransit: true },
    dropOff: { name: 'Bến C', isTransit: false, point },
  };
  const lan: EditorAction = { type: 'customerPicked', customer: { phone: '0909123123', name: 'Lan' }, places };
  const known = editorAfter([held], lan);
  expect(known.drafts[0]).toMatchObject({
    phoneNumber: '0909123123',
    fullName: 'Lan',
    pickUp: 'Chợ cũ',
    isTransitPickUp: true,
    pickUpOther: undefined,
    dropOffOther: point,
  });

  const an: EditorAction = { type: 'customerPicked', customer: { phone: '0909456456', name: 'An' } };
  expect(reduce(known, an).drafts[0]).toMatchObject({
    fullName: 'An',
    pickUp: '',
    dropOff: '',
    dropOffOther: undefined,
  });
  const entered = editorAfter([held], { type: 'typed', field: 'pickUp', text: 'Ngã tư' }, lan, an);
  expect(entered.drafts[0]).toMatchObject({ pickUp: 'Ngã tư', dropOff: '' });
});

describe('a booking that is handed to somebody else', () => {
  const point = { id: '120', isStored: true };
  const lan = { ...booked, customerInfo: '|||Lan|0909123123', pickUpInfo: 'Chợ cũ||0|120|' };
  const choose = (name: string, phone: string, pickUp?: string): EditorAction => ({
    type: 'customerPicked',
    customer: { name, phone },
    places: pickUp === undefined ? undefined : { pickUp: at(pickUp), dropOff: at('') },
  });
  const at = (name: string) => ({ name, isTransit: false });
  const an = choose('An', '0909456456', 'Nhà An');

  test.each<[string, EditorAction[], string]>([
    ['picks up the new passenger where they live', [an], 'Nhà An'],
    ['keeps its place for somebody who has none', [choose('An', '0909456456')], 'Chợ cũ'],
    ['keeps its place for its own passenger', [choose('Lan', '0911', 'Nhà Lan')], 'Chợ cũ'],
    ['has its place again once its own passenger is chosen', [an, choose('Lan', '0909123123', 'Nhà Lan')], 'Chợ cũ'],
    ['keeps what the seller has typed', [{ type: 'typed', field: 'pickUp', text: 'Ngã tư' }, an], 'Ngã tư'],
  ])('%s', (_name, actions, pickUp) => {
    const [draft] = editorAfter([ticketWith(lan)], ...actions).drafts;
    expect([draft?.pickUp, draft?.pickUpOther]).toEqual([pickUp, pickUp === 'Chợ cũ' ? point : undefined]);
  });

  test('leaves passengers who get on at different places where they are', () => {
    const minh = { ...lan, id: '2', pickUpInfo: 'Ngã tư||0||' };
    expect(valuesOf(editorAfter([lan, minh].map(ticketWith), an), 'pickUp')).toEqual(['Chợ cũ', 'Ngã tư']);
  });

  test('leaves a family its names and its place, whoever of them the number belongs to', () => {
    const minh = { ...lan, id: '2', customerInfo: '|||Minh|0909123123' };
    const family = editorAfter([lan, minh].map(ticketWith), choose('Lan', '0911', 'Nhà Lan'));
    expect(valuesOf(family, 'fullName')).toEqual(['Lan', 'Minh']);
    expect(valuesOf(family, 'phoneNumber')).toEqual(['0911', '0911']);
    expect(valuesOf(family, 'pickUp')).toEqual(['Chợ cũ', 'Chợ cũ']);
  });
});

test('a removed ticket takes only its own values along', () => {
  const state = editorAfter([held, second, stored], typePrice('7', '3'), { type: 'ticketRemoved', id: '2' });
  expect(valuesOf(state, 'price')).toEqual([300_000, 7]);
});

test('a refusal stands until its subject changes', () => {
  const errors = { fullName: 'a', fromArea: 'b', toArea: 'b' };
  const refused = editorAfter([held], { type: 'saveRefused', errors });
  expect(reduce(refused, { type: 'typed', field: 'note', text: 'x' }).errors).toEqual(errors);
  expect(reduce(refused, { type: 'typed', field: 'fullName', text: 'x' }).errors).toEqual({
    fromArea: 'b',
    toArea: 'b',
  });
  expect(reduce(refused, toB).errors).toEqual({ fullName: 'a' });
});

describe('the form opens', () => {
  const open = (ticket: Parameters<typeof ticketWith>[0], context = contextWith(), offer = offerWith()) =>
    openDrafts([ticketWith(ticket)], offer, context)[0];

  test.each<[string, Parameters<typeof ticketWith>[0], string | undefined]>([
    ['nothing', {}, undefined],
    ['its type', { ...booked, paymentType: 4 }, 'p4'],
    ['its text, colon included', { ...booked, paymentInfo: '12:Ví:' }, undefined],
    ['the maker’s channel', { ...booked, paymentType: 7, paymentInfo: '7:ToLvAn:5:Online' }, 'p75'],
  ])('with the method told by %s', (_name, ticket, id) => expect(open(ticket)?.payment?.id).toBe(id));

  test('for payment with a method, for an agent with the agent’s own', () => {
    expect(open({}, contextWith([], { mode: 'pay' }))?.payment).toBe(methods.office);
    expect(open({}, contextWith([], { mode: 'pay', script: { payOfDriver: true } }))?.payment).toBe(methods.driver);
    const agent = contextWith([], { user: { agentId: '71', agentType: 3 } });
    expect(open({ note: '' }, agent)).toMatchObject({
      payment: methods.agent,
      agent: agents.hoa,
      note: 'SĐT đại lý: 0909000111',
    });
  });

  test.each([
    ['an agent', '6:Đại lý:99|3|CU|Đại lý Cũ||0909||', 'agent'],
    ['an office', '1:Tại văn phòng:98|1|CU|VP Cũ||0909||', 'office'],
  ] as const)('with %s that was closed since it took the money', (_name, paymentInfo, field) => {
    const paid = { ...booked, status: 2, paymentType: Number(paymentInfo[0]), paymentInfo, fare: 300_000 };
    const draft = open(paid);
    expect(draft?.[field]).toMatchObject({ code: 'CU', phone: '0909' });
    expect(open({ ...paid, paymentType: 4, paymentInfo: `4${paymentInfo.slice(1)}` })?.[field]?.code).not.toBe('CU');
    const due = { ...paid, status: 1 };
    expect(
      [open(due), open(due, contextWith([], { mode: 'pay' }))].map((form) => form?.[field]?.code === 'CU'),
    ).toEqual([true, false]);
  });

  test('with a shuttle where buses may not stop, for new seats only', () => {
    const context = contextWith([], { config: { stagePickUpConfig: { 75: { allow_pickup: false } } } });
    const offer = offerWith({ provinceOf: () => '75' });
    expect(open({}, context, offer)).toMatchObject({ isTransitPickUp: true, isTransitDropOff: false });
    expect(open(booked, context, offer)).toMatchObject({ isTransitPickUp: false });
  });

  test('with each ticket’s part of the coupon', () => {
    const { drafts } = editorAfter([ticketWith({ ...booked, fare: 250_000, couponValue: 90_000, totalTickets: 3 })]);
    expect(drafts.map(couponOf)).toEqual([30_000]);
  });
});

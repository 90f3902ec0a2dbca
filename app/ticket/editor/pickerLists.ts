import { Right } from '@/core/rights';
import { isAgentUser, PaymentType } from '@/domain/payments';
import type { TextKey } from '@/core/texts';
import { TicketStatus } from '@/domain/records';
import { createdTypes } from '../createdTypes';
import type { TicketChoices } from './drafts/draft';
import { statuses } from './drafts/openDrafts';
import type { EditorView } from './drafts/view';
import type { Choices } from './openEditor';

export type PickerName = keyof TicketChoices;

/** What a list shows of any record. */
export interface PickerItem {
  id: string | number;
  name: string;
  time?: string;
}

interface PickerList {
  title: TextKey;
  source: (choices: Choices, view: EditorView) => readonly PickerItem[];
  /** A list of stops, which the company may call by names of its own. */
  isOfStops?: boolean;
}

/** Some methods need a right of their own, and agents pay from their deposit. */
function isOffered(type: number, view: EditorView): boolean {
  if (type === PaymentType.TRANSFER) return view.isGranted(Right.PAY_BY_TRANSFER);
  if (type === PaymentType.NO_CHARGE) return view.isGranted(Right.PAY_AS_VIP);
  return !isAgentUser(view.user) || type === PaymentType.AGENT;
}

const shuttleAreas: PickerList = {
  title: 'text_select_area',
  source: ({ areas }) => areas.filter(({ isTransitArea }) => isTransitArea),
};

export const pickerLists: Record<PickerName, PickerList> = {
  fromArea: {
    title: 'text_select_from_area',
    source: ({ stops }, { first }) => stops.filter(({ id, isPickUp }) => isPickUp && id !== first.toArea?.id),
    isOfStops: true,
  },
  toArea: {
    title: 'text_select_to_area',
    source: ({ stops }, { first }) => stops.filter(({ id, isDropOff }) => isDropOff && id !== first.fromArea?.id),
    isOfStops: true,
  },
  transitPickUp: shuttleAreas,
  transitDropOff: shuttleAreas,
  createdType: { title: 'text_select_created_type', source: () => createdTypes },
  status: {
    title: 'text_select_status',
    source: () => statuses.filter(({ id }) => id !== TicketStatus.CANCELLED),
  },
  payment: {
    title: 'text_select_payment',
    source: ({ payments }, view) => {
      const offered = payments.filter(({ type }) => isOffered(type, view));
      return offered.filter(({ type }, index) => offered.findIndex((other) => other.type === type) === index);
    },
  },
  office: { title: 'text_select_office', source: ({ offices }) => offices() },
  agent: {
    title: 'text_select_agent',
    source: ({ agents }, view) =>
      isAgentUser(view.user) ? agents().filter(({ id }) => id === view.user.agentId) : agents(),
  },
};

/** The name under which usage is counted. */
export const eventNames: Record<PickerName, string> = {
  fromArea: 'fromAreas',
  toArea: 'toAreas',
  transitPickUp: 'transitPickUps',
  transitDropOff: 'transitDropOffs',
  createdType: 'createdTypes',
  status: 'statuses',
  payment: 'payments',
  office: 'offices',
  agent: 'agents',
};

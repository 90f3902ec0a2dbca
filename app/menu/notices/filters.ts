import { NotificationType } from '@/core/settings';
import type { TextKey } from '@/core/texts';
import { transferTypes, type NewsFilter } from '@/data/stores';

/** To what the company's notices can be narrowed. */
export const filters: readonly { name: TextKey; types: NewsFilter['types'] }[] = [
  { name: 'action_all', types: [`-${NotificationType.NEW_FEATURES}`, NotificationType.OTHERS] },
  {
    name: 'action_online_ticket',
    types: {
      others: [
        NotificationType.PAY_AT_OPERATOR,
        NotificationType.PAYMENT_SUCCESSFUL,
        NotificationType.AUTO_CANCELLED_TICKET,
        NotificationType.CANCELLED_TICKET,
      ],
    },
  },
  {
    name: 'action_maintenance_or_register_vehicle',
    types: { others: [NotificationType.VEHICLE_MAINTENANCE, NotificationType.VEHICLE_REGISTER] },
  },
  { name: 'action_review_customer', types: { others: [NotificationType.CUSTOMER_REVIEW] } },
  { name: 'action_request_login', types: { others: [NotificationType.LOGIN_REQUEST] } },
  { name: 'action_transfer', types: { others: transferTypes } },
];

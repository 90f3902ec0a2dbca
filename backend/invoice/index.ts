import { companyOf } from '../http/scope';
import type { Service, UserCall } from '../http/service';
import { taxCode } from '../operator/forms';
import { create, ofTrip, search, update } from './documents';

const issues = (call: UserCall) => companyOf(call.caller, call.query.company_id) === 101;

const sellers = (call: UserCall) => ({
  data: [
    { id: 1, active: 1, tax_code: taxCode, form: '5' },
    { id: 2, active: 1, tax_code: taxCode, form: '1' },
    { id: 3, active: 0, tax_code: '0300000000', form: '5' },
  ].filter(() => issues(call)),
});

const templates = (call: UserCall) => ({
  data: [
    { code: 'ticket', type: 1, item_name: 'Vé {_stageName}', item_unit: 'Chiếc', item_type: 'all' },
    { code: 'ticket_requested', type: 2, item_name: 'Cước vận chuyển {_stageName}', item_unit: 'Vé', item_type: 'stage' },
  ].filter(() => issues(call)),
});

export const invoiceService: Service = {
  prefix: '/invoice',
  signedIn: {
    'GET /v1/provider-setting': sellers,
    'GET /v1/invoice-template': templates,
    'GET /v1/invoice/search': search,
    'GET /v1/invoice': ofTrip,
    'POST /v1/invoice': create,
    'PUT /v1/invoice/:id': update,
  },
};

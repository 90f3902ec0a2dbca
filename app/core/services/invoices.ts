import { quiet } from '@/core/http';
import { AppEnvironment } from '@/core/settings';
import { client, get, post, put, type Data, type Params } from './endpoint';

/** Electronic invoices of tickets. Its calls are quiet unless their caller says otherwise. */
export const KWBInvoice = client(
  { baseUrl: AppEnvironment.INVOICE_URL, flags: quiet },
  {
    getInvoiceTicket: get<Params, Data<unknown>>('/v1/invoice/search'),
    getInvoiceTicketV2: get<Params, Data<unknown>>('/v2/invoice/search'),
    getInvoiceTemplate: get<Params, Data<unknown>>('/v1/invoice/templates'),
    getInvoiceTemplate2: get<Params, Data<unknown>>('/v1/invoice-template'),
    getInvoiceReceipt: get<Params, Data<unknown>>('/v1/invoice/download'),
    getInvoiceReceiptV2: post<Params, Data<unknown>>('/v2/invoice/download'),
    postPublishInvoice: post<Params, Data<unknown>>('/v1/invoice/publish'),
    postPublishInvoiceV2: post<Params, Data<unknown>>('/v2/invoice/publish'),
    getInvoice: get<Params, Data<Data<unknown>>>('/v1/invoice'),
    createInvoice: post<object, Data<Params>>('/v1/invoice'),
    createInvoiceV2: post<readonly object[], Data<unknown>>('/v2/invoice'),
    putInvoice: put('/v1/invoice/{id}', { sends: 'body' }),
    putInvoiceV2: post<readonly object[], Data<unknown>>('/v2/invoice'),
    getProviderSetting: get<Params, Data<unknown>>('/v1/provider-setting'),
    getBucket: get<Params, Data<unknown>>('/v1/bucket'),
    postBucket: post<object, Data<Params>>('/v1/bucket'),
    getCount: get<Params, Data<unknown>>('/v1/invoice/count'),
  },
);

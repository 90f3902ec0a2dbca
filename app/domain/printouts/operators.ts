/** An operator whose name stands on its tickets by law. */
interface LegalIdentity {
  name: string;
  address: string;
  hotline: string;
  taxCode: string;
}

interface BookingApp {
  brand: string;
  slogan: string;
  link: string;
  hotline: string;
}

interface InvoiceIssuer {
  /** For the heading, and for the signature. */
  heading: string;
  name: string;
  address: string;
  taxCode: string;
  symbol: string;
  provider: { name: string; site: string; company: string; taxCode: string; lookUp: string };
}

/** Which paper an operator has in place of the common one. */
export type OperatorLayout =
  | { layout: 'bilingual'; hasLogo?: boolean; isLogoColoured?: boolean }
  | ({ layout: 'legal' } & LegalIdentity)
  | ({ layout: 'app' } & BookingApp)
  | ({ layout: 'invoice' } & InvoiceIssuer);

/** By company id. An operator's own logo is the app's picture "ic_logo_" with that id. */
const operators: Readonly<Record<string, OperatorLayout>> = {
  202: { layout: 'bilingual', hasLogo: true },
  311: { layout: 'bilingual', hasLogo: true, isLogoColoured: true },
  312: { layout: 'bilingual' },
  313: { layout: 'bilingual' },
  314: { layout: 'bilingual' },
  321: {
    layout: 'legal',
    name: 'CÔNG TY TNHH VẬN TẢI SÔNG MÂY',
    address: '18 Nguyễn Huệ, Phường 1, TP. Sa Đéc, Đồng Tháp',
    hotline: '1900 0321',
    taxCode: '1400000321',
  },
  331: {
    layout: 'app',
    brand: 'Xe Cánh Diều',
    slogan: 'Đi êm, về vui',
    link: 'https://canhdieu.example/app',
    hotline: '1900 0331',
  },
  341: {
    layout: 'invoice',
    heading: 'HỢP TÁC XÃ VẬN TẢI ĐỒI THÔNG',
    name: 'Hợp tác xã Vận tải Đồi Thông',
    address: '7 Trần Phú, Phường 3, TP. Đà Lạt, Lâm Đồng',
    taxCode: '5800000341',
    symbol: 'DT/26E',
    provider: {
      name: 'Hóa Đơn Sen',
      site: 'hoadonsen.example',
      company: 'Công ty CP Giải pháp Sen Việt',
      taxCode: '0300000999',
      lookUp: 'tracuu.hoadonsen.example',
    },
  },
};

export const operatorLayout = (companyId: string | undefined): OperatorLayout | undefined =>
  companyId !== undefined && Object.hasOwn(operators, companyId) ? operators[companyId] : undefined;

export interface WarehouseRecord {
  id: string;
  type: number;
  code: string;
  name: string;
  address: string;
  phone: string;
  hotline: string;
  status: number;
  cityId: number;
  stateId: number;
  areaId: number;
  isCommodityOffice: boolean;
  extras?: string | null;
}

export interface ExtraFeeRecord {
  id: string;
  name: string;
  criteriaName: string;
  isConfigured: boolean;
  extras?: string | null;
}

export interface ShippingPackageRecord {
  id: string;
  name: string;
  /** JSON text of a list. */
  autoFeeSettings: string;
  extras?: string | null;
}

/** A notification of the goods system, as kept on the phone. */
export interface GoodsNotificationRecord {
  id: string;
  type: string;
  title: string;
  content: string;
  status: string;
  /** JSON text of the whole payload. */
  data: string;
  categoryId: string;
  createdDate: string;
  createdUser: string;
  isRead: boolean;
  extras?: string | null;
}

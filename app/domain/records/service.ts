/** A remotely configured screen, popup or switch. */
export interface ServiceRecord {
  id: string;
  code: string;
  name: string;
  description: string;
  special: string;
  /** 1 and 4 all devices, 2 Android only, 3 iOS only. */
  status: number;
  uri: string;
  port: string;
  query: string;
  /** Ids and user names that see the entry whatever its status. */
  user: string;
  /** Route name of the screen it opens. */
  refId: string;
  /** JSON text of that screen's parameters. */
  defaultParam: string;
  icon: string;
  /** Event to emit after opening: name|payload|delay. */
  extra: string;
  sortOrder: number;
  created: string;
  updated: string;
  extras?: string | null;
}

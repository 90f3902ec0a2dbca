export interface NetworkReport {
  connected: boolean;
  ipAddress?: string;
}

export interface Network {
  /** Reports the present state at once, then every change. */
  subscribe(report: (state: NetworkReport) => void): () => void;
}

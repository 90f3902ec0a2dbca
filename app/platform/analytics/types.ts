export interface RequestMetric {
  /** status 0: no answer came */
  stop(status: number, contentType: string): void;
}

export interface Analytics {
  logEvent(name: string, params?: Record<string, unknown>): void;
  /** "" forgets the user. */
  setUserId(id: string): void;
  /** Measures one request. The address comes without its query. */
  startMetric(url: string, method: string, attributes: Record<string, string>): RequestMetric;
}

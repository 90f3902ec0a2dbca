/** A screen: what it may be told when it opens, and what it hands back to whoever asked for it. */
export interface Screen<Param extends object = Nothing, Answer = undefined> {
  param: Param;
  answer: Answer;
}

export type Nothing = Record<never, never>;

/** An address outside the company's services that keeps what it is told. */
export interface Endpoint {
  url: string;
  headers: Record<string, string>;
}

/** How a web page is shown. */
export interface PageParam {
  uri: string;
  title: string;
  /** The phone may be turned while it is open. */
  isOrientation: boolean;
  /** Appends the user's access token, for pages of the configured services. */
  isToken: boolean;
  headers: Record<string, string>;
  incognito: boolean;
  /** Runs in every page once it has loaded. */
  javascript: string;
  /** Once a page's address holds this mark, `subdomain` takes the place of the mark and what follows it. */
  suffix: string;
  subdomain: string;
}

export interface Named {
  id: string;
  name: string;
}

/** The most drivers and assistants that a trip may have. */
export interface CrewLimits {
  countDriver: number;
  countAssistant: number;
}

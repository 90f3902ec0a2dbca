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

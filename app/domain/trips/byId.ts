const indexes = new WeakMap<readonly object[], ReadonlyMap<string, unknown>>();

/** The record of an id. Lists are replaced as a whole, so each is put in order once. */
export function byId<R extends { id: string }>(records: readonly R[], id: string): R | undefined {
  const index = indexes.get(records) ?? new Map(records.map((record) => [record.id, record]));
  indexes.set(records, index);
  return index.get(id) as R | undefined;
}

/** What a record holds under a stored name. By itself "constructor" would lead to what every object has. */
export const ownValue = <Value>(
  record: { readonly [name: string]: Value } | null | undefined,
  name: string | null | undefined,
): Value | undefined => (record && Object.hasOwn(record, name ?? '') ? record[name ?? ''] : undefined)

import { isNotNil } from 'es-toolkit/predicate'

/** A list of a JSON value as its readers expect it: some servers send null in its place, or among its entries. */
export const withoutNulls = <Entry>(list?: readonly Entry[] | null) => (list ?? []).filter(isNotNil)

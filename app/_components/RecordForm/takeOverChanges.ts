import { isEqual, isPlainObject } from 'es-toolkit'

/** Makes one value of what somebody has written, what they started from, and what the server has now. */
export type Merge<Value> = (written: Value, before: Value, now: Value) => Value

/** How the keys of a record depend on each other. Without a rule each key is one value, lists included. */
export interface RecordRules<Values extends object> {
  /** Records within the record: each of their keys is a value by itself, by rules of their own. */
  records?: { [Key in keyof Values]?: RecordRules<Extract<Values[Key], object>> }
  /** The same for all records within whose keys nobody knows before, such as ids. */
  each?: RecordRules<Extract<Values[keyof Values], object>>
  /** Keys that count as one, like a picture and its file. */
  together?: readonly (readonly (keyof Values)[])[]
  /** What can hold the changes of both sides. */
  merge?: { [Key in keyof Values]?: Merge<Values[Key]> }
  /** Whether a value is what was written, where servers give it back in another form. Texts may be tidied without this. */
  isStoredAs?: (written: unknown, now: unknown) => boolean
  /** Keys and passwords: they never wait in the browser for the next sign-in. */
  isSecret?: (key: keyof Values) => boolean
}

type Content = Record<PropertyKey, unknown>
/** Of a record whose keys the code doesn't know. */
export type AnyRules = RecordRules<Content>

export const rulesWithin = <Values extends object>({ records, each }: RecordRules<Values>, key: keyof Values) =>
  (records?.[key] ?? each) as AnyRules | undefined

/** The keys of all versions, those that belong together as one entry. */
export function groupKeys<Values extends object>({ together = [] }: RecordRules<Values>, ...versions: Values[]) {
  const single = Object.keys(Object.assign({}, ...versions)) as (keyof Values)[]
  return [...together, ...single.filter((key) => !together.some((keys) => keys.includes(key))).map((key) => [key])]
}

/** Compares contents: servers hand out the keys of a record in another order, and leave out what is empty. */
export const isSame = <Values extends object>(keys: readonly (keyof Values)[], one: Values, other: Values) =>
  keys.every((key) => isEqual(one[key], other[key]))

export function copy<Values extends object>(keys: readonly (keyof Values)[], from: Values, to: Values) {
  for (const key of keys) {
    if (from[key] === undefined) delete to[key]
    else to[key] = from[key]
  }
}

export const areRecords = (values: unknown[]): values is Content[] => values.every(isPlainObject)

/**
 * A record has changed on the server while somebody writes: `written` is what they have now, `before` what they started
 * from. Their changes stay, all else follows the server. `clashes` are the keys that both have changed, those of a
 * record within as "key.inner". `start` is what counts as `before` from now on: where they clash that stays as it was.
 */
export function takeOverChanges<Values extends object>(
  written: Values,
  before: Values,
  now: Values,
  rules: RecordRules<Values> = {},
) {
  const values = { ...now }
  const start = { ...now }
  const clashes: string[] = []
  for (const keys of groupKeys(rules, written, now)) {
    if (isSame(keys, written, before)) continue
    const key = keys[0]!
    const merge = rules.merge?.[key]
    const inner = rulesWithin(rules, key)
    const versions = [written[key], before[key], now[key]]
    if (merge) {
      values[key] = merge(written[key], before[key], now[key])
    } else if (inner && areRecords(versions)) {
      const [mine, old, theirs] = versions
      const within = takeOverChanges(mine!, old!, theirs!, inner)
      values[key] = within.values as Values[keyof Values]
      start[key] = within.start as Values[keyof Values]
      clashes.push(...within.clashes.map((path) => `${String(key)}.${path}`))
    } else {
      copy(keys, written, values)
      if (isSame(keys, before, now) || isSame(keys, written, now)) continue
      copy(keys, before, start)
      clashes.push(...keys.map(String))
    }
  }
  return { values, start, clashes }
}

/** A copy of `to` that has what `from` has under a key, or under one of a record within, as clashes name it. */
export function copyPath<Values extends object>(path: string, from: Values, to: Values): Values {
  const [key = '', ...inner] = path.split('.')
  const [source, target] = [from, to] as Content[]
  const value = inner.length ? copyPath(inner.join('.'), source![key] as object, target![key] as object) : source![key]
  return { ...to, [key]: value }
}

/** Of a record within the record, only the keys that were changed. */
export type Changes<Values> = { [Key in keyof Values]?: Values[Key] | Partial<Values[Key]> }

export function findChanges<Values extends object>(written: Values, before: Values, rules: RecordRules<Values> = {}) {
  const changes: Changes<Values> = {}
  for (const keys of groupKeys(rules, written, before)) {
    if (isSame(keys, written, before)) continue
    for (const key of keys) {
      const versions = [written[key], before[key]]
      const inner = rulesWithin(rules, key)
      changes[key] =
        inner && areRecords(versions)
          ? (findChanges(versions[0]!, versions[1]!, inner) as Partial<Values[keyof Values]>)
          : written[key]
    }
  }
  return changes
}

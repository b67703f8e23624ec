/** A map from each name to itself: `AdminLevel.team` is "team". Plain texts of the wire fit its type too. */
/* @__NO_SIDE_EFFECTS__ */
export function enumeration<const Name extends string>(...names: Name[]) {
  return Object.fromEntries(names.map((name) => [name, name])) as { readonly [Each in Name]: Each }
}

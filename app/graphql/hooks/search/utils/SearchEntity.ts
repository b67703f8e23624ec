/** What pickers offer and hold: a member, a group, a room, a text … Two are the same when their ids are. */
export interface SearchEntity {
  __typename?: 'SearchEntity'
  /** `<kind>-<key>`, such as `user-5`. */
  id: string
  label?: string | null
  /** An `EntityType`; rows that only inform have kinds of their own. */
  type?: string | null
  // biome-ignore lint/suspicious/noExplicitAny: each kind has its own record
  typeSpecificProps?: any
}

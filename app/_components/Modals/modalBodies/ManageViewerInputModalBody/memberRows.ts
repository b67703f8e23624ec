import type { Store } from 'kits/react-tools/createStore'
import type { Answer, ViewerInputOption } from '~/_components/Post/fieldTypes/ViewerInput/ViewerInputOptions'
import type { ViewerInputStats, ViewerInputStatsUser } from '~/graphql/hooks/posts/postsHooksIndex'
import { parseJSON } from '~/graphql/polyfill/parseJSON'

/** The answer of members who haven't given one. */
const NO_RESPONSE = 'No Response'
export const CHECKED_IN = 'checked_in'

export interface MemberAnswer {
  response: Answer
  checkedIn: boolean
}
/** What a list says of a member. */
export interface MemberRow extends MemberAnswer {
  user: NonNullable<ViewerInputStatsUser['user']>
  /** When that list was asked for. */
  askedAt: number
}
/** What has been set here for a member. */
export interface MemberChange extends MemberAnswer {
  /** When the server had taken it; the row is locked until then. */
  changedAt?: number
}
/** By the members' ids. */
export type MemberChanges = Store<Record<number, MemberChange | undefined>>

const toRows = ({ users, askedAt }: ViewerInputStats): MemberRow[] =>
  (users ?? []).flatMap(({ user, response, checkedIn }) =>
    user ? [{ user, response, checkedIn: !!checkedIn, askedAt }] : [],
  )

/**
 * The rows of a list that was read anew. Whoever has been changed here may not belong to it any more, but keeps the place:
 * the next click would hit a neighbour.
 */
export function renewRows(before: MemberRow[], stats: ViewerInputStats, changes: ReturnType<MemberChanges['get']>) {
  const rows = toRows(stats)
  const ids = new Set(rows.map(({ user }) => user.id))
  before.forEach((row, place) => {
    if (changes[row.user.id] && !ids.has(row.user.id)) rows.splice(place, 0, row)
  })
  return rows
}

/**
 * What a row shows: a change counts until a list knows of it. Answers are decoded only here, for the rows in view: that is
 * dear for plain words.
 */
export const answerOf = (row: MemberRow, change?: MemberChange): MemberAnswer =>
  change && !(change.changedAt! <= row.askedAt) ? change : { ...row, response: parseJSON(row.response) }

interface ShownAnswer extends MemberAnswer {
  defaultOption?: Answer
  addCheckIn?: boolean
}

export function getRowValue({ response, checkedIn, defaultOption, addCheckIn }: ShownAnswer) {
  if (response === NO_RESPONSE && defaultOption) return defaultOption
  return addCheckIn && checkedIn ? CHECKED_IN : response
}

const isNoResponse = ({ value }: ViewerInputOption) => value === NO_RESPONSE || value === 'no_response'

/** Nobody can be set back to having given no answer. */
export const getRowOptions = (options: ViewerInputOption[], response: Answer) => [
  ...options.filter((option) => !isNoResponse(option)),
  ...(response === NO_RESPONSE ? [{ value: NO_RESPONSE, label: NO_RESPONSE, disabled: true }] : []),
]

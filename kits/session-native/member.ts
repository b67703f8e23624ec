import { getMainDomain } from './mainDomain'
import { entriesOf } from './stores'

/** Precedes, in the lasting store, the key of what belongs to a member. */
export const OWNER = 'owner-of '
const KEY = `${OWNER}session`

/** The tenant belongs to the name: another one has members with the same ids. */
export const nameOf = (memberId: number | string, tenant = getMainDomain()) => `${memberId}@${tenant}`

/** Null once they have signed out, absent before anybody is known. */
let member: string | null | undefined

export const hasSignedOut = () => member === null
export const isHere = (name?: string) => !!name && name === member

/** Who came last, in whatever tab. */
export const getLastMember = (): string | undefined => entriesOf('localStorage')[KEY]

/** Who is signed in here. A page that only signs out hasn't asked the server: its tab knows who was there before. */
export const getMember = () => member ?? entriesOf('sessionStorage')[KEY] ?? getLastMember()

export function setMember(name: string | null) {
  member = name
  if (!name) return
  try {
    sessionStorage.setItem(KEY, name)
    localStorage.setItem(KEY, name)
  } catch {} // the browser lets the page store nothing
}

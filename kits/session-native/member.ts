import { getMainDomain } from './mainDomain'
import { entriesOf, removeFromStore } from './stores'

/** Precedes, in the lasting store, the key of what belongs to a member. */
export const OWNER = 'owner-of '
const KEY = `${OWNER}session`

/** The tenant belongs to the name: another one has members with the same ids. */
export const nameOf = (memberId: number | string, tenant = getMainDomain()) => `${memberId}@${tenant}`

/** Who came last, in whatever tab. */
export const getLastMember = (): string | undefined => entriesOf('localStorage')[KEY]

/** Whose tab this is: nobody's before their first sign-in, nor once they have signed out. */
export const getTabsMember = (): string | undefined => entriesOf('sessionStorage')[KEY]

/** Who is signed in here. A page in a new tab that only signs out hasn't asked the server. */
export const getMember = () => getTabsMember() ?? getLastMember()

/** Only for a sign-in: whoever leaves an old tab isn't the last who came. */
export function noteMember(name: string) {
  try {
    sessionStorage.setItem(KEY, name)
    localStorage.setItem(KEY, name)
  } catch {} // the browser lets the page store nothing
}

export const forgetTabsMember = () => removeFromStore('sessionStorage', KEY)

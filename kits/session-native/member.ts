import { getMainDomain } from './mainDomain'

/** Precedes, in the lasting store, the key of what belongs to a member. */
export const OWNER = 'owner-of '
const KEY = `${OWNER}session`

/** The tenant belongs to the name: another one has members with the same ids. */
export const nameOf = (memberId: number | string, tenant = getMainDomain()) => `${memberId}@${tenant}`

/** Null once they have signed out, absent before anybody is known. */
let member: string | null | undefined

export const hasSignedOut = () => member === null
export const isHere = (name?: string) => !!name && name === member

/** Who is signed in here, or was last: a page that only signs out hasn't asked the server for that. */
export function getMember(): string | undefined {
  try {
    return member ?? localStorage.getItem(KEY) ?? undefined
  } catch {
    return undefined // the browser lets the page store nothing
  }
}

export function setMember(name: string | null) {
  member = name
  try {
    if (name) localStorage.setItem(KEY, name)
  } catch {}
}

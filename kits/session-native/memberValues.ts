import { getCookie, HEADER_COPY, SESSION_KEYS } from './keyStore'
import { LocalStorageKey } from './LocalStorageKey'
import { getMember, hasSignedOut, isHere, nameOf, setMember } from './member'
import { onNewsOfOtherTabs } from './otherTabs'
import { entriesOf, removeFromStore } from './stores'

/** Precedes the key of a value: whose that is. */
const OWNER = 'owner-of '
/** Precedes a member and a key: where their value stands while another member's has the key itself. */
const APART = 'value-of '

/** What the client itself keeps there of a member. */
const clientKeys: string[] = [LocalStorageKey.homeFeedAppCounts, 'apollo-cache-persist']
/** What the device needs, whoever uses it: its preferences, the tenant's address, a session that goes on. */
const deviceKeys: string[] = [
  ...Object.values(LocalStorageKey).filter((key) => !clientKeys.includes(key)),
  ...['main_domain', 'testing_branch', HEADER_COPY, ...SESSION_KEYS],
]
/** The addresses that a sign-in goes on at have names of their own. */
const isDevices = (key: string) => deviceKeys.includes(key) || key.startsWith('tmp-')

/** Whether a connected page may keep a value under this key. */
export const isPageKey = (key: string) =>
  !isDevices(key) && !clientKeys.includes(key) && !key.startsWith(OWNER) && !key.startsWith(APART)

function removeFrom(name: 'localStorage' | 'sessionStorage', isGone: (key: string, owner?: string) => boolean) {
  const kept = entriesOf(name)
  for (const key of Object.keys(kept)) {
    const owner = key.startsWith(APART) ? key.split(' ')[1] : kept[key.startsWith(OWNER) ? key : OWNER + key]
    if (!isDevices(key) && isGone(key, owner)) removeFromStore(name, key)
  }
}

/**
 * For the next member after one whose session has ended by itself: other scripts, such as that of the emojis, don't tell
 * members apart. What connected pages keep has a hyphen.
 */
export const removeNamelessValues = () => removeFrom('localStorage', (key, owner) => !owner && !key.includes('-'))

/**
 * For a member who has chosen to sign out: removes what the browser holds of them, and what is nobody's by name. Returns who
 * is gone. Whoever acts as somebody else signs out as both, unless `isGoingBack`.
 */
export function forgetMember({ isGoingBack = false } = {}): string | undefined {
  const gone = getMember()
  const administrator = !isGoingBack && getCookie('original_user_id')
  const all = [gone, administrator && nameOf(administrator)]
  setMember(null)
  removeFrom('localStorage', (_, owner) => !owner || all.includes(owner))
  removeFrom('sessionStorage', () => true)
  return gone
}
// What connected pages have kept in this tab meanwhile goes, too.
onNewsOfOtherTabs('session over', (gone) => isHere(gone) && forgetMember())

function placeOf(key: string) {
  const apart = `${APART}${getMember()} ${key}`
  const owner = localStorage.getItem(OWNER + key)
  return (owner && owner !== getMember()) || localStorage.getItem(apart) !== null ? apart : key
}

/** The text that the member keeps under this key. One without a note of its owner is theirs. */
export const readValue = (key: string) => (hasSignedOut() ? null : localStorage.getItem(placeOf(key)))

/** Fails where the browser doesn't take it, and after a sign-out. */
export function keepValue(key: string, text: string) {
  if (hasSignedOut()) throw new Error('The member has signed out')
  const place = placeOf(key)
  const member = getMember()
  // First the note: without it the value would be the next member's.
  if (member && place === key) localStorage.setItem(OWNER + key, member)
  localStorage.setItem(place, text)
}

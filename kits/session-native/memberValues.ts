import { getCookie, HEADER_COPY, KEPT_ANSWERS, SESSION_KEYS } from './keyStore'
import { LocalStorageKey } from './LocalStorageKey'
import { forgetWork, forgetWorkOf } from './luggage'
import { forgetTabsMember, getMember, getTabsMember, nameOf, OWNER } from './member'
import { CLIENT_USE, onNewsOfOtherTabs, TAB_USE, tellOtherTabs } from './otherTabs'
import { STORE_KEYS } from './packing'
import { entriesOf, removeFromStore } from './stores'

/** Precedes a member and a key: where their value stands while another member's has the key itself. */
const APART = 'value-of '

/** What the client itself keeps there of a member. */
const clientKeys: string[] = [LocalStorageKey.homeFeedAppCounts, KEPT_ANSWERS]
/** What the device needs, whoever uses it: its preferences, the tenant's address, a session that goes on. */
const deviceKeys: string[] = [
  ...Object.values(LocalStorageKey).filter((key) => !clientKeys.includes(key)),
  ...['main_domain', 'testing_branch', CLIENT_USE, TAB_USE, HEADER_COPY, ...SESSION_KEYS],
]
/** The addresses that a sign-in goes on at have names of their own. Unsent work knows by itself whose it is. */
const isDevices = (key: string) => deviceKeys.includes(key) || STORE_KEYS.includes(key) || key.startsWith('tmp-')

/** Whether a connected page may keep a value under this key. */
export const isPageKey = (key: string) =>
  !isDevices(key) && !clientKeys.includes(key) && !key.startsWith(OWNER) && !key.startsWith(APART)

/** All that the device could do without, and whose it is; what nobody has noted has no owner. */
function valuesIn(store: 'localStorage' | 'sessionStorage') {
  const kept = entriesOf(store)
  const ownerOf = (key: string) =>
    key.startsWith(APART) ? key.split(' ')[1] : kept[key.startsWith(OWNER) ? key : OWNER + key]
  return Object.keys(kept)
    .filter((key) => !isDevices(key))
    .map((key) => ({ key, owner: ownerOf(key) }))
}

function note(key: string, member: string) {
  try {
    localStorage.setItem(OWNER + key, member)
    return true
  } catch {
    return false // the store is full
  }
}

/**
 * To be called when somebody else comes after a member whose session has ended by itself. What nobody has noted was theirs:
 * values of connected pages, which have a hyphen, wait for them. Other scripts, such as that of the emojis, would show theirs
 * to everybody.
 */
export function leaveValuesTo(last: string) {
  for (const { key, owner } of valuesIn('localStorage')) {
    const canWait = isPageKey(key) && key.includes('-')
    if (!owner && !(canWait && note(key, last))) removeFromStore('localStorage', key)
  }
}

/**
 * Removes what the browser holds of who is signed in here, and what nobody has noted. Whoever acts as somebody else is
 * forgotten with them, unless `isGoingBack`: then this tab also keeps what the server hasn't taken of either.
 */
export function forgetMember({ isGoingBack = false } = {}) {
  const administrator = !isGoingBack && getCookie('original_user_id')
  const all = [undefined, getMember(), administrator && nameOf(administrator)]
  forgetTabsMember()
  for (const { key, owner } of valuesIn('localStorage')) if (all.includes(owner)) removeFromStore('localStorage', key)
  if (!isGoingBack) for (const { key } of valuesIn('sessionStorage')) removeFromStore('sessionStorage', key)
}

/** For a member who has chosen to sign out: nothing stays behind, in no tab. */
export function leaveNothingBehind() {
  const gone = getMember()
  forgetWork()
  forgetMember()
  tellOtherTabs('signed out', gone)
}
// Their other tabs belong to nobody any more, either.
onNewsOfOtherTabs('signed out', (gone) => {
  forgetWorkOf(gone) // as long as it is known whose tab this is
  if (gone && gone === getTabsMember()) forgetMember()
})

function placeOf(key: string) {
  const apart = `${APART}${getMember()} ${key}`
  const owner = localStorage.getItem(OWNER + key)
  return (owner && owner !== getMember()) || localStorage.getItem(apart) !== null ? apart : key
}

/** The text that the member keeps under this key. One without a note of its owner is theirs. */
export const readValue = (key: string) => (getTabsMember() ? localStorage.getItem(placeOf(key)) : null)

/** Fails where the browser doesn't take it, and after a sign-out. */
export function keepValue(key: string, text: string) {
  if (!getTabsMember()) throw new Error('The member has signed out')
  const place = placeOf(key)
  const member = getMember()
  // First the note: without it the value would be the next member's.
  if (member && place === key && !note(key, member)) throw new Error('The store is full')
  localStorage.setItem(place, text)
}

import { throttle } from 'es-toolkit/function'
import { onNewsOfOtherTabs, tellOtherTabs } from 'kits/session-native/otherTabs'
import { forgetTabUse, keepTabUse, keepUse } from './lastUse'

const PAUSE = 1000
let toldAt = 0
const tellSometimes = throttle((at: number) => {
  toldAt = at
  keepUse(at)
  tellOtherTabs('active', `${at}`)
}, PAUSE)

/**
 * The client may be open in several tabs, of which the member uses one at a time. They hear when it was used, and find it noted
 * once they wake up.
 */
export function tellActivity(at: number) {
  tellSometimes(at)
  if (at >= toldAt + PAUSE) tellSometimes.flush() // its timer stood still while the device slept, which may do so again at once
}

/** For a tab that signs nobody out by itself: its time would count as soon as it does. */
export function forgetActivity() {
  tellSometimes.cancel()
  forgetTabUse()
}

/** From now on the tab's time is over, also where the pointer has moved a moment ago under a question without an answer. */
export function endActivity() {
  tellSometimes.cancel()
  keepTabUse(1)
}

/** The news may be old: tabs that were asleep hear late of it, and the last one may wait in a laptop that is asleep. */
export const onActivityElsewhere = (listener: (at: number) => void) =>
  onNewsOfOtherTabs('active', (at) => listener(Number(at) || Date.now())) // tabs of an older release tell no time

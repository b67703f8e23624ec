import { throttle } from 'es-toolkit/function'
import { onNewsOfOtherTabs, tellOtherTabs } from 'kits/session-native/otherTabs'
import { forgetTabUse, keepUse } from './lastUse'

/**
 * The client may be open in several tabs, of which the member uses one at a time. They hear when it was used, and find it noted
 * once they wake up.
 */
export const tellActivity = throttle((at: number) => {
  keepUse(at)
  tellOtherTabs('active', `${at}`)
}, 1000)

/** For a tab that signs nobody out by itself: its time would count as soon as it does. */
export function forgetActivity() {
  tellActivity.cancel()
  forgetTabUse()
}

/** The news may be old: tabs that were asleep hear late of it, and the last one may wait in a laptop that is asleep. */
export const onActivityElsewhere = (listener: (at: number) => void) =>
  onNewsOfOtherTabs('active', (at) => listener(Number(at) || Date.now())) // tabs of an older release tell no time

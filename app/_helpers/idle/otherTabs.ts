import { throttle } from 'es-toolkit/function'

// The client may be open in several tabs, of which the member uses one at a time.
const channel = new BroadcastChannel('member-activity')

export const tellOtherTabs = throttle(() => channel.postMessage('active'), 1000)

/** Calls the listener when the member uses another tab; returns what ends that. */
export function onActivityElsewhere(listener: () => void) {
  channel.addEventListener('message', listener)
  return () => channel.removeEventListener('message', listener)
}

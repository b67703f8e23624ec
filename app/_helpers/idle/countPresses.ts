import { CLIENT_USE } from 'kits/session-native/otherTabs'
import { TIME_TO_LEAVE } from './autoLogout'

/**
 * Tells the client's tabs and notes that the member is there, as `tellActivity` does. The browser knows of presses in all frames,
 * whatever their origin. Who presses after the member's time was over may be somebody else.
 */
const script = `{
  const tabs = new BroadcastChannel('member-activity')
  setInterval(() => {
    if (!navigator.userActivation?.isActive) return
    const now = Date.now()
    tabs.postMessage('active ' + now)
    const [since, until, ...session] = (localStorage.getItem('${CLIENT_USE}') ?? '').split(' ')
    if (now < Number(until) + ${TIME_TO_LEAVE}) localStorage.setItem('${CLIENT_USE}', [since, now, ...session].join(' '))
  }, 1000)
}`

/**
 * Has presses count in a window that shows somebody else's page. They are counted by a script of its own: the client behind it may
 * be hidden, where timers run late, and loaded anew or closed, which ends all that it has begun elsewhere.
 */
export function countPressesIn({ head, scripts }: Document) {
  if (scripts.length) return // the window was open already
  const element = head.ownerDocument.createElement('script')
  element.textContent = script
  head.append(element)
}

/** A member is known in a tab, or has chosen to sign out there. */
type News = 'signed in' | 'signed out'

const channel = new BroadcastChannel('session')

export const tellOtherTabs = (news: News) => channel.postMessage(news)

/** Calls the listener when another tab tells the same; returns what ends that. */
export function onNewsOfOtherTabs(news: News, listener: () => void) {
  const handle = ({ data }: MessageEvent<News>) => data === news && listener()
  channel.addEventListener('message', handle)
  return () => channel.removeEventListener('message', handle)
}

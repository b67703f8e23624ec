/** The member uses a tab, is known there, or has chosen to sign out there; and the server has ended a session since. */
type News = 'active' | 'signed in' | 'signed out' | 'session over'

const channel = new BroadcastChannel('member-activity')

export const tellOtherTabs = (news: News) => channel.postMessage(news)

/** Calls the listener when another tab tells the same; returns what ends that. */
export function onNewsOfOtherTabs(news: News, listener: () => void) {
  const handle = ({ data }: MessageEvent<News>) => data === news && listener()
  channel.addEventListener('message', handle)
  return () => channel.removeEventListener('message', handle)
}

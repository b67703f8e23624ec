/**
 * The member uses a tab, is known there, or has chosen to sign out there; the server has ended a session since; or it has
 * another version of the draft of this number.
 */
type News = 'active' | 'signed in' | 'signed out' | 'session over' | 'draft changed'

const channel = new BroadcastChannel('member-activity')

/**
 * With a member's name, the news is about nobody else: another tab may have a session of its own. A tab in use tells the time
 * of the last input instead.
 */
export const tellOtherTabs = (news: News, detail?: string) => channel.postMessage(detail ? `${news} ${detail}` : news)

/** Calls the listener when another tab tells the same; returns what ends that. */
export function onNewsOfOtherTabs(news: News, listener: (detail?: string) => void) {
  const handle = ({ data }: MessageEvent<string>) =>
    data.startsWith(news) && listener(data.slice(news.length + 1) || undefined)
  channel.addEventListener('message', handle)
  return () => channel.removeEventListener('message', handle)
}

/** In the lasting store: when the client has been in use. News reach only tabs that are awake, from tabs that are still open. */
export const CLIENT_USE = 'client-use'
/** In the tab's own store: when its member last used it. It counts on where a chosen sign-out has failed. */
export const TAB_USE = 'tab-use'

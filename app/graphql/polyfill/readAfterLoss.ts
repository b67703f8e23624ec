import type { ApolloClient, ObservableQuery, WatchQueryFetchPolicy } from '@apollo/client'
import { isRefusal } from '~/graphql/client/failurePhrase'
import { changeEnds } from '~/graphql/client/freshRecordLink'
import { readAnew } from './readAnew'
import { isAnswer, untilAnswered } from './untilAnswered'

/** How lists that may hold several pages are read anew; they put it here while they are on the screen. */
export const pagesOf = new WeakMap<object, () => Promise<unknown>>()

/** What the frame asks stands in the cache mostly; screens ask the server at each opening. */
const policiesOfScreens: (WatchQueryFetchPolicy | undefined)[] = ['cache-and-network', 'network-only', 'no-cache']

const leftOut: (string | undefined)[] = [
  // their changes find out themselves what has come of them
  ...['GetPost', 'GetPostList', 'GetPostCommentsPaginated', 'GetChatMessages', 'GetSyncJobStatus'],
  ...['GetAllMyUnreadNotifications', 'GetCountForRoom'],
  'GetAppAnalytics', // has the server compile a report
]

const isOfScreen = ({ queryName, options: { fetchPolicy, context } }: ObservableQuery) =>
  policiesOfScreens.includes(fetchPolicy) && !leftOut.includes(queryName) && !context?.isForHandler

/** Without a word, be it under way or failed. What shows follows by the cache. */
async function readQuietly(client: ApolloClient, shown: ObservableQuery) {
  const readPages = pagesOf.get(shown)
  if (readPages) return readPages()
  const { query, variables, fetchPolicy } = shown.options
  const context = { ...shown.options.context, hasSecondTry: false } // it is repeated here
  if (fetchPolicy !== 'no-cache') return readAnew(client, { query, variables, context })
  await readAnew(client, { query, variables, context, fetchPolicy })
  return shown.refetch() // passes by the cache, so it has to ask itself
}

/**
 * Keeps the screen true where the answer to a change gets lost: what it has asked the server for is read again, as soon as the
 * server can be asked. However many changes fail, one question at a time finds out whether it can, and the others follow.
 * Returns what ends that.
 */
export function readAfterLoss(client: ApolloClient) {
  let losses = 0
  let isReading = false
  const end = new AbortController()

  /** How many losses each question knows of: those before it was last asked. */
  const known = new WeakMap<ObservableQuery, number>()
  const findOutdated = () =>
    [...client.getObservableQueries()].filter((shown) => isOfScreen(shown) && known.get(shown) !== losses)
  async function read(shown: ObservableQuery) {
    const lossesBefore = losses
    await readQuietly(client, shown).catch((failure) => {
      if (!isAnswer(failure)) throw failure
    })
    known.set(shown, lossesBefore)
  }

  let turn = 0
  async function readScreen() {
    for (let outdated = findOutdated(); outdated.length; outdated = findOutdated()) {
      const [first] = outdated.splice(turn++ % outdated.length, 1) // another one each time: one may fail for good
      await read(first!)
      const failed = (await Promise.allSettled(outdated.map(read))).find(({ status }) => status === 'rejected')
      if (failed) throw (failed as PromiseRejectedResult).reason
    }
  }

  const changes = changeEnds.subscribe(async ({ isByItself, failure }) => {
    if (isByItself || !failure || isRefusal(failure)) return
    losses++
    if (isReading) return
    isReading = true
    await untilAnswered(readScreen, end.signal).catch(() => {}) // the session has ended
    isReading = false
  })
  return () => {
    changes.unsubscribe()
    end.abort()
  }
}

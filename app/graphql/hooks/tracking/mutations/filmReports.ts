import type { ApolloClient } from '@apollo/client'
import { isSessionDead } from 'kits/session-native/deadSession'
import { getSessionKey } from 'kits/session-native/keyStore'
import { keepUnsavedWork } from 'kits/session-native/unsavedWork'
import { errorsOf } from '~/graphql/client/errorsOf'
import { TRACK_USER_VIDEO_VIEW_TIME } from '~/graphql/gql/src/tracking/mutation/trackUserVideoViewTime'
import { GET_USER } from '~/graphql/gql/src/users/query/getUser'
import { createUnsent } from '~/graphql/polyfill/createUnsent'
import { untilAnswered } from '~/graphql/polyfill/untilAnswered'

/** The last position before the end of each film whose end the server hasn't heard of yet, by the film's id. */
export const unsentEnds = createUnsent<number>('unsent_film_ends')

export interface Position {
  seconds?: number
  isAnswered?: boolean
}

/** Resolves with whether the server has taken it, and rejects when it hasn't answered itself. */
async function send(client: ApolloClient, atomId: number, seconds?: number) {
  const input = seconds ? { atomId, secondsWatched: seconds } : { atomId }
  try {
    await client.mutate({ mutation: TRACK_USER_VIDEO_VIEW_TIME, variables: { input } })
    return true
  } catch (failure) {
    if (errorsOf(failure).length) return false
    throw failure
  }
}

/** What gets lost is made up for by the next position, or with the end. */
export async function reportPosition(client: ApolloClient, atomId: number, position: Position) {
  const isTaken = await send(client, atomId, position.seconds).catch(() => undefined)
  position.isAnswered = isTaken !== undefined
  return !!isTaken
}

/**
 * Tells that a film has ended once there is a connection, wherever the member is by then. Servers take a report for that of
 * the end by the position before it. Resolves with whether the server has taken it.
 */
export async function reportEnd(client: ApolloClient, atomId: number, { seconds, isAnswered }: Position) {
  const userId = client.readQuery({ query: GET_USER })?.getMySettings?.id
  const session = getSessionKey()
  const isSessionOver = () => isSessionDead() || getSessionKey() !== session
  let isPositionDue = !isAnswered
  unsentEnds.keep(userId, atomId, seconds ?? 0)
  const told = untilAnswered(async () => {
    if (seconds && isPositionDue) await send(client, atomId, seconds)
    isPositionDue = true // by the next try the film may have begun anew
    return send(client, atomId)
  }).catch(() => undefined) // whoever keeps it from the server may let it through at the next start of the page
  const endWork = keepUnsavedWork({ deliver: () => told })
  const isTaken = await told
  endWork()
  if (isTaken !== undefined && !isSessionOver()) unsentEnds.keep(userId, atomId, undefined)
  return !!isTaken
}

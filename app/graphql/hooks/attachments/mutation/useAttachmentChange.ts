import type { ApolloClient, OperationVariables, TypedDocumentNode } from '@apollo/client'
import { GET_ATTACHMENT } from '~/graphql/gql/src/attachment/query/getAttachment'
import { GET_CHAPTERS } from '~/graphql/gql/src/attachment/query/getChapters'
import { GET_SUBTITLES } from '~/graphql/gql/src/attachment/query/getSubtitles'
import { readAnew } from '~/graphql/polyfill/readAnew'
import { untilAnswered } from '~/graphql/polyfill/untilAnswered'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'

/** Shows what is there after a change, and resolves with it. It never rejects: the change itself may have been made. */
type ReadAgain<Found> = (client: ApolloClient, attachmentId: number) => Promise<Found | undefined>

export const readChaptersAgain: ReadAgain<unknown> = (client, attachmentId) =>
  readAnew(client, { query: GET_CHAPTERS, variables: { attachmentId } }).catch(() => {})

/** How long an outage may last, in ms, before the next change has to find out what is there. */
const PATIENCE = 10 * 60_000

/** Resolves with nothing while there is no connection. Then it goes on by itself: old lists lead to changes made twice. */
async function readOnceReachable<Answer>(read: () => Promise<Answer>) {
  try {
    return await read()
  } catch {
    untilAnswered(read, AbortSignal.timeout(PATIENCE)).catch(() => {})
  }
}

/** The attachment itself knows the files that players show. */
export const readSubtitlesAgain: ReadAgain<string[]> = async (client, attachmentId) => {
  const variables = { attachmentId }
  const [tracks] = await Promise.all([
    readOnceReachable(() => readAnew(client, { query: GET_SUBTITLES, variables })),
    readOnceReachable(() => readAnew(client, { query: GET_ATTACHMENT, variables })),
  ])
  return tracks && (tracks.data?.getSubtitles ?? [])
}

/**
 * Changes something that the server keeps beside a film. The promise is that of the mutation, unless `isDone` finds after
 * its failure that what was wanted is there.
 */
export const useAttachmentChange = <Data, Variables extends OperationVariables, Found>(
  attachmentId: number,
  mutation: TypedDocumentNode<Data, Variables>,
  readAgain: ReadAgain<Found>,
  isDone?: (found: Found, variables: Variables) => boolean,
) =>
  useChange(async (client, variables: Variables) => {
    try {
      await sendChange(client, mutation, variables)
    } catch (failure) {
      const found = isDone && (await readAgain(client, attachmentId))
      if (!found || !isDone(found, variables)) throw failure
      return true
    }
    await readAgain(client, attachmentId)
    return true
  })

import type { ApolloClient, OperationVariables, TypedDocumentNode } from '@apollo/client'
import { GET_ATTACHMENT } from '~/graphql/gql/src/attachment/query/getAttachment'
import { GET_CHAPTERS } from '~/graphql/gql/src/attachment/query/getChapters'
import { GET_SUBTITLES } from '~/graphql/gql/src/attachment/query/getSubtitles'
import { readAnew } from '~/graphql/polyfill/readAnew'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'

/** Shows what follows from a change. It never rejects: the change itself has been made. */
type ReadAgain = (client: ApolloClient, attachmentId: number) => Promise<unknown>

export const readChaptersAgain: ReadAgain = (client, attachmentId) =>
  readAnew(client, { query: GET_CHAPTERS, variables: { attachmentId } }).catch(() => {})

/** The attachment itself knows the files that players show. */
export const readSubtitlesAgain: ReadAgain = (client, attachmentId) =>
  Promise.allSettled([
    readAnew(client, { query: GET_SUBTITLES, variables: { attachmentId } }),
    readAnew(client, { query: GET_ATTACHMENT, variables: { attachmentId } }),
  ])

/** Changes something that the server keeps beside a film. The promise is that of the mutation. */
export const useAttachmentChange = <Data, Variables extends OperationVariables>(
  attachmentId: number,
  mutation: TypedDocumentNode<Data, Variables>,
  readAgain: ReadAgain,
) =>
  useChange(async (client, variables: Variables) => {
    const answer = await sendChange(client, mutation, variables)
    await readAgain(client, attachmentId)
    return answer
  })

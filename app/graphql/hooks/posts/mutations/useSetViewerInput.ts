import { useApolloClient } from '@apollo/client/react'
import { decodeReferences } from 'kits/content/decodeReferences'
import { getSessionKey } from 'kits/session-native/keyStore'
import { useFailureText } from 'kits/settings-theme/failureText'
import { useCallback } from 'react'
import { isPostInView } from '~/_helpers/postInView'
import { useTranslate } from '~/_translate/useTranslate'
import { SET_VIEWER_INPUT } from '~/graphql/gql/src/posts/mutation/setViewerInput'
import { GET_POST } from '~/graphql/gql/src/posts/query/getPost'
import { readWholePost } from '~/graphql/hooks/posts/query/readWholePost'
import { type ResponseFilter, readStatsAgain } from '~/graphql/hooks/posts/query/viewerInputStats'
import { readAnew } from '~/graphql/polyfill/readAnew'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import { useRevertedToast } from '~/graphql/polyfill/useRevertedToast'
import { useStringifyJSON } from '~/graphql/polyfill/useStringifyJSON'
import { changePost, type FindOut, type PostChange } from './changePost'

/** Of those who come to an event: the only answer that the client itself knows. */
export const ATTENDING = 'Attending'

interface Seats {
  /** The empty text: any number. */
  max_responses?: number | ''
  total_attending?: number
}

/** How many may still sign up; nothing where any number may. */
export function getSeatsRemaining({ max_responses, total_attending }: Seats = {}) {
  if (max_responses == null || max_responses === '') return undefined
  return Math.max(0, max_responses - (total_attending ?? 0))
}

/** Whoever gives up a seat must not find the event full until the server has counted again. */
const withAnswer =
  (answer: ResponseFilter): PostChange =>
  ({ content }) => {
    const name = 'viewer_input'
    const before = content?.form?.[name]?.value
    if (before?.viewer_input === answer) return {}
    const seats = Number(answer === ATTENDING) - Number(before?.viewer_input === ATTENDING)
    const total_attending = Math.max(0, (before?.total_attending ?? 0) + seats)
    const value = { ...before, total_attending, viewer_input: answer }
    return { content: { ...content!, form: { ...content?.form, [name]: { name, value } } } }
  }

/**
 * The reader's own answer to a post; with `isRecurringTemplateSaveType` also to all later events of the series. It shows
 * at once, but the server gets one answer after the other: the last one is to hold, whatever the line does. A refusal is
 * told here, and the result has no data then. Whoever doesn't see the post by then reads its name, too.
 */
export function useSetViewerInput({ postId, formFieldId }: { postId: number; formFieldId?: number }) {
  const client = useApolloClient()
  const { stringifyJSON } = useStringifyJSON()
  const tellReverted = useRevertedToast()
  const failureText = useFailureText()
  const full = useTranslate({ id: 'event_capacity_warning' })
  const [change, { loading, error }] = useChange(
    (client, value: ResponseFilter, isRecurringTemplateSaveType: boolean) =>
      sendChange(client, SET_VIEWER_INPUT, {
        input: { postId, formFieldId, value: stringifyJSON(value), isRecurringTemplateSaveType },
      }),
  )
  const setViewerInput = useCallback(
    async (answer: ResponseFilter, isRecurringTemplateSaveType = false) => {
      const session = getSessionKey()
      const { title } = readWholePost(client, postId)?.content ?? {}
      const send = async (findOut: FindOut) => {
        try {
          return await change(answer, isRecurringTemplateSaveType)
        } catch (failure) {
          const found = await findOut(failure)
          if (!found) throw failure
          return found
        }
      }
      try {
        const setViewerInput = await changePost(client, postId, withAnswer(answer), send).finally(
          () => void readStatsAgain(client, postId), // after a refusal, too: others may have answered meanwhile
        )
        return { data: { setViewerInput } }
      } catch (failure) {
        const isOver = () => getSessionKey() !== session // who has signed in since reads nothing of it
        if (isOver()) return {}
        // Somebody else may have taken the last seat, which a read under way doesn't know.
        const now = await readAnew(client, { query: GET_POST, variables: { postId } }).catch(() => undefined)
        if (isOver()) return {}
        const seats = getSeatsRemaining(now?.data?.getPost?.content?.form?.viewer_input?.value)
        const isFull = answer === ATTENDING && seats === 0
        const isInView = isPostInView(postId)
        if (isFull && isInView) return {} // the event says so itself
        tellReverted(isFull ? full : failureText(failure), isInView ? undefined : decodeReferences(title ?? ''))
        return {}
      }
    },
    [client, change, failureText, tellReverted, full, postId],
  )
  return { setViewerInput, loading, error }
}

import { useApolloClient } from '@apollo/client/react'
import { useFailureText } from 'kits/settings-theme/failureText'
import { useCallback, useRef } from 'react'
import { useTranslate } from '~/_translate/useTranslate'
import { SET_VIEWER_INPUT } from '~/graphql/gql/src/posts/mutation/setViewerInput'
import { GET_POST } from '~/graphql/gql/src/posts/query/getPost'
import type { PostDetails } from '~/graphql/hooks/posts/query/usePost'
import { type ResponseFilter, readStatsAgain } from '~/graphql/hooks/posts/query/viewerInputStats'
import { readAnew } from '~/graphql/polyfill/readAnew'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import { useRevertedToast } from '~/graphql/polyfill/useRevertedToast'
import { useStringifyJSON } from '~/graphql/polyfill/useStringifyJSON'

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

/** The post as it will be. Whoever gives up a seat must not find the event full until the server has counted again. */
function withAnswer(post: PostDetails, answer: ResponseFilter): PostDetails {
  const name = 'viewer_input'
  const before = post.content?.form?.[name]?.value
  const seats = Number(answer === ATTENDING) - Number(before?.viewer_input === ATTENDING)
  const total_attending = Math.max(0, (before?.total_attending ?? 0) + seats)
  const value = { ...before, total_attending, viewer_input: answer }
  return { ...post, content: { ...post.content!, form: { ...post.content?.form, [name]: { name, value } } } }
}

let answers = 0

/**
 * The reader's own answer to a post; with `isRecurringTemplateSaveType` also to all later events of the series. It shows
 * at once, but the server gets one answer after the other: the last one is to hold, whatever the line does. A refusal is
 * told here, and the result has no data then.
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
  const before = useRef<Promise<unknown>>(undefined)
  const setViewerInput = useCallback(
    (answer: ResponseFilter, isRecurringTemplateSaveType = false) => {
      const post = { query: GET_POST, variables: { postId } }
      const layer = `answer${++answers}`
      client.cache.batch({
        optimistic: layer,
        update: (cache) =>
          cache.updateQuery(post, (data) => data?.getPost && { getPost: withAnswer(data.getPost, answer) }),
      })
      const send = async () => {
        try {
          const setViewerInput = await change(answer, isRecurringTemplateSaveType)
          client.cache.removeOptimistic(layer)
          void readStatsAgain(client, postId)
          return { data: { setViewerInput } }
        } catch (failure) {
          client.cache.removeOptimistic(layer)
          // Somebody else may have taken the last seat, which a read under way doesn't know.
          const now = await readAnew(client, post).catch(() => undefined)
          const seats = getSeatsRemaining(now?.data?.getPost?.content?.form?.viewer_input?.value)
          if (answer !== ATTENDING || seats !== 0) tellReverted(failureText(failure))
          else if (isRecurringTemplateSaveType) tellReverted(full) // a dialog lies over the post, which says so itself
          return {}
        }
      }
      const sent = before.current ? before.current.then(send) : send()
      before.current = sent
      return sent
    },
    [client, change, failureText, tellReverted, full, postId],
  )
  return { setViewerInput, loading, error }
}

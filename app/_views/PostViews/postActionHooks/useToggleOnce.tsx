import { useApolloClient } from '@apollo/client/react'
import { decodeReferences } from 'kits/content/decodeReferences'
import { useHistory } from 'kits/router/AppRouter'
import { useSnackbar } from 'kits/toasts/toastIndex'
import { useCallback } from 'react'
import { Translate } from '~/_translate/Translate'
import { GET_POST } from '~/graphql/gql/src/posts/query/getPost'
import { afterChangesOf } from '~/graphql/hooks/posts/mutations/changePost'
import { changeOnce } from '~/graphql/polyfill/changeOnce'
import { readAnew } from '~/graphql/polyfill/readAnew'
import type { PostAction } from './PostAction'

type Flag = 'archived' | 'bookmarked' | 'featured'

interface Toggle {
  flag: Flag
  /** Resolves with the post as it is then. */
  send: () => Promise<{ [flag in Flag]?: boolean | null }>
  readLists: () => void
  /** The phrases that tell what has become of the post. */
  told: { on: string; off: string }
  /** Runs where the member is still on the page on which they asked for it. */
  onDoneHere?: (isOn: boolean) => void
}

/**
 * Turns something on or off that a post shows only after the answer. Where that got lost, the post tells whether all was done,
 * be it much later: the member may be elsewhere by then, and reads the post's name, too.
 */
export function useToggleOnce({ post }: PostAction) {
  const client = useApolloClient()
  const history = useHistory()
  const { enqueueSnackbar } = useSnackbar()

  return useCallback(
    ({ flag, send, readLists, told, onDoneHere }: Toggle) => {
      const { id: postId, content } = post
      const { pathname } = history.location
      let isOn = !post[flag]
      const change = async () => {
        isOn = !!(await send())[flag]
      }
      const isDone = async () => {
        const question = { query: GET_POST, variables: { postId } }
        const answer = await afterChangesOf(postId, () => readAnew(client, question))
        return !!answer?.data?.getPost?.[flag] === isOn
      }
      const finish = () => {
        readLists()
        const isHere = history.location.pathname === pathname
        enqueueSnackbar(
          <>
            {!isHere && <div>{decodeReferences(content?.title ?? '')}</div>}
            <Translate id={isOn ? told.on : told.off} />
          </>,
        )
        if (isHere) onDoneHere?.(isOn)
      }
      return changeOnce(client, `post ${postId} with ${flag} ${isOn}`, change, isDone, finish)
    },
    [client, history, enqueueSnackbar, post],
  )
}

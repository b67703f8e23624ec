import { useApolloClient } from '@apollo/client/react'
import { decodeReferences } from 'kits/content/decodeReferences'
import { useHistory } from 'kits/router/AppRouter'
import { getSessionKey } from 'kits/session-native/keyStore'
import { useSnackbar } from 'kits/toasts/toastIndex'
import { useCallback } from 'react'
import { Translate } from '~/_translate/Translate'
import { createRefusal, isReadRefused } from '~/graphql/client/failurePhrase'
import { GET_POST } from '~/graphql/gql/src/posts/query/getPost'
import { changeOnce } from '~/graphql/polyfill/changeOnce'
import { readAnew } from '~/graphql/polyfill/readAnew'
import { readListIfGone } from '~/graphql/polyfill/useChange'
import type { PostAction } from './PostAction'

type Flag = 'archived' | 'bookmarked' | 'featured'
type Flags = { [flag in Flag]?: boolean | null }

/** Servers may close archived posts to their readers. */
const gone: Flags = { archived: true }

interface Toggle {
  flag: Flag
  /** To what the member turns it. */
  isOn: boolean
  /** Resolves with the post as it is then. */
  send: () => Promise<Flags>
  readLists: () => void
  /** The phrases that tell what has become of the post. */
  told: { on: string; off: string }
  /** Runs where the member is still on the page on which they asked for it. */
  onDoneHere?: (isOn: boolean) => void
}

/**
 * Turns something on or off that a post shows only after the answer. Where that got lost, the post tells whether all was done,
 * be it much later: the member may be elsewhere by then, and reads the post's name, too. Who has signed out reads nothing.
 */
export function useToggleOnce({ post: { id: postId, content } }: PostAction) {
  const client = useApolloClient()
  const history = useHistory()
  const { enqueueSnackbar } = useSnackbar()
  const title = decodeReferences(content?.title ?? '')

  return useCallback(
    async ({ flag, isOn, send, readLists, told, onDoneHere }: Toggle) => {
      const { pathname } = history.location
      const session = getSessionKey()
      const hasSignedOut = () => getSessionKey() !== session
      /** Who signs in next neither asks nor changes anything for this member. */
      const whileSignedIn =
        <Result,>(work: () => Result | Promise<Result>) =>
        async () => {
          if (hasSignedOut()) throw createRefusal()
          return work()
        }
      let post = gone

      const readPost = async () => {
        try {
          return (await readAnew(client, { query: GET_POST, variables: { postId } })).data?.getPost
        } catch (failure) {
          if (isReadRefused(failure)) return undefined
          throw failure
        }
      }
      const isDone = async () => {
        post = (await readListIfGone(readPost(), readLists)) ?? gone
        return !!post[flag] === isOn
      }
      const change = async () => {
        post = await send()
      }
      const finish = () => {
        readLists()
        const isHere = history.location.pathname === pathname
        const isOnNow = !!post[flag]
        enqueueSnackbar(
          <>
            {!isHere && title && <div>{title}</div>}
            <Translate id={isOnNow ? told.on : told.off} />
          </>,
        )
        if (isHere) onDoneHere?.(isOnNow)
      }

      const name = `post ${postId} with ${flag} ${isOn}`
      try {
        await changeOnce(client, name, whileSignedIn(change), whileSignedIn(isDone), whileSignedIn(finish))
      } catch (failure) {
        if (!hasSignedOut()) throw failure
      }
    },
    [client, history, enqueueSnackbar, postId, title],
  )
}

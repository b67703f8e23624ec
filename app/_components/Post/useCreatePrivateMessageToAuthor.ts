/*
 * Gives a callback that opens the drawer with a private message to the post's author, its title
 * made into a reply. The body says what the message responds to by the address of the post or,
 * without one, of the room in the route. Nothing is sent here: the member gets a prefilled form.
 */
import { useRouteParams } from 'kits/router/Switch'
import { getMainDomain } from 'kits/session-native/mainDomain'
import { useCallback } from 'react'
import type { PostRecipient } from '~/_components/Post/PostContext/types'
import { PostType } from '~/_components/Post/PostType'
import { titleOfReply } from '~/_components/Post/titleOfReply'
import { useOpenAddPost } from '~/_components/Post/useOpenAddPost'
import { useTranslation } from '~/_translate/TranslationContext'

interface MessageToAuthor {
  /** Without an id the message is about the room of the address, if there is one. */
  post: { id?: number; user?: PostRecipient | null; content?: { title?: string | null } | null }
}

export function useCreatePrivateMessageToAuthor({ post: { id, user, content } }: MessageToAuthor) {
  const { roomId } = useRouteParams()
  const { translate } = useTranslation()
  const openAddPost = useOpenAddPost()

  const createPrivateMessage = useCallback(() => {
    // An id of 7 gives `/posts/7`; without an id, room 3 gives `/rooms/3`. With neither, `path` is
    // empty, and so the form gets no body at all.
    const path = id ? `/posts/${id}` : roomId && `/rooms/${roomId}`
    const value = path && translate('in_response_to', { value: `${getMainDomain()}${path}` })
    openAddPost({
      type: PostType.Private,
      preFilledPost: {
        privatePostRecipients: user && [{ id: user.id, displayName: user.displayName, avatarSrc: user.avatarSrc }],
        content: { title: titleOfReply(content?.title), form: value ? { body: { name: 'body', value } } : undefined },
      },
    })
  }, [id, user, content, roomId, translate, openAddPost])
  return { createPrivateMessage }
}

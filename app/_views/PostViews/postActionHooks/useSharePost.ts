/*
 * Hands out a callback that asks for a new private post whose body holds a link to the shared one.
 * The title is derived from the shared post's title, the body from a translated phrase around the
 * link. Nothing is submitted here: the callback ends once the form has been asked for and the hint
 * is queued.
 */
import { getMainDomain } from 'kits/session-native/mainDomain'
import { useSnackbar } from 'kits/toasts/toastIndex'
import { useCallback } from 'react'
import { PostType } from '~/_components/Post/PostType'
import { titleOfReply } from '~/_components/Post/titleOfReply'
import { useOpenAddPost } from '~/_components/Post/useOpenAddPost'
import { useTranslation } from '~/_translate/TranslationContext'
import type { PostAction } from './PostAction'

const HINT =
  'Members that you share a post with will need permission to view that post in order to see its full content.'

/** Posts are shared by private posts that lead to them. */
export function useSharePost({ post: { id, content } }: PostAction) {
  const { translate } = useTranslation()
  const { enqueueSnackbar } = useSnackbar()
  const openAddPost = useOpenAddPost()

  const createPrivateMessageWithShareLink = useCallback(() => {
    // For post 7 the inserted value is the main domain followed by `/posts/7`.
    const value = translate('in_response_to', { value: `${getMainDomain()}/posts/${id}` })
    openAddPost({
      type: PostType.Private,
      preFilledPost: { content: { title: titleOfReply(content?.title), form: { body: { name: 'body', value } } } },
    })
    enqueueSnackbar(HINT, { key: HINT, anchorOrigin: { vertical: 'top', horizontal: 'center' } })
  }, [id, content, translate, enqueueSnackbar, openAddPost])
  return { createPrivateMessageWithShareLink }
}

import { useOwnedModal } from '~/_components/Modals/ModalOwner'
import { ModalTypes } from '~/_components/Modals/useModal'
import { PhraseError } from '~/_translate/PhraseError'
import { useTranslation } from '~/_translate/TranslationContext'
import { type CommentNode, useDeletePostComment } from '~/graphql/hooks/posts/postsHooksIndex'
import { useCommentWriting } from './GlobalCommentContext'

export function useDeleteComment({ comment: { id, draft } }: { comment: CommentNode }) {
  const { openModal } = useOwnedModal()
  const { translate } = useTranslation()
  const writing = useCommentWriting()
  const { deletePostComment } = useDeletePostComment()
  const openDeleteCommentModal = () => {
    openModal(
      ModalTypes.confirmAction,
      { title: translate('delete_comment') },
      {
        message: 'Please confirm that you want to delete this comment.',
        confirmButtonText: translate('delete_comment'),
        async confirmAction() {
          if (draft) return writing.dropDraft() // behind the save under way
          const { data } = await deletePostComment({ commentId: id })
          if (!data?.deletePostComment?.deleted)
            throw new PhraseError('comment_not_deleted', 'The comment has not been deleted.')
        },
      },
    )
  }
  return { openDeleteCommentModal }
}

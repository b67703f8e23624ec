import type { Store } from 'kits/react-tools/createStore'
import { useEffect } from 'react'
import { lacksDraft } from './draftStates'
import type { PostContextState } from './PostContextState'
import { ModeTypes } from './types'
import { useAddOnDraftCloseConfirmModal } from './useAddOnDraftCloseConfirmModal'
import { useLastWords } from './useLastWords'

/** Sees to it that no word of a post that is being written is lost, however its screen or the page goes. */
export function useLeaving(post: Pick<Store<PostContextState>, 'get'>) {
  const { addOnDraftCloseConfirmModal } = useAddOnDraftCloseConfirmModal(post)
  const isWritten = post.get().mode === ModeTypes.add // a post that is edited in place is published or left
  useEffect(() => {
    if (isWritten) addOnDraftCloseConfirmModal()
  }, [isWritten, addOnDraftCloseConfirmModal])
  useLastWords(
    {
      queue: post.get().drafts,
      getStatus() {
        const { saved, savingDraft, errorSaving, hasPendingUploads, getSentContent } = post.get()
        return {
          isKept: !!saved,
          isSaving: savingDraft,
          errorSaving,
          mayLoseMore: hasPendingUploads || (!savingDraft && lacksDraft(post.get())),
          content: getSentContent(),
        }
      },
    },
    isWritten,
  )
}

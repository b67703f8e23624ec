import { useEffect, useState } from 'react'
import { onReturn } from '~/_components/DraftSaving/onReturn'
import { useLastWords } from '~/_components/DraftSaving/useLastWords'
import { useTranslate } from '~/_translate/useTranslate'
import { hasContent } from './createDraftSaving'
import type { createPostStore } from './createPostStore'
import { lacksDraft } from './draftStates'
import { ModeTypes } from './types'
import { drawerPathOf, nameDrawerPost, packFiles, packPost } from './unsentPost'
import { useAddOnDraftCloseConfirmModal } from './useAddOnDraftCloseConfirmModal'

/** Sees to it that no word of a post that is being written is lost, however its screen or the page goes. */
export function useLeaving(post: ReturnType<typeof createPostStore>) {
  const { addOnDraftCloseConfirmModal } = useAddOnDraftCloseConfirmModal(post)
  const isWritten = post.get().mode === ModeTypes.add // a post that is edited in place is published or left
  useEffect(() => {
    if (isWritten) addOnDraftCloseConfirmModal()
  }, [isWritten, addOnDraftCloseConfirmModal])
  useEffect(() => {
    if (!isWritten) return
    /** The member may have written on at another device. What can't be read now comes with the next save. */
    const readAgain = () => {
      if (!document.hidden) post.readAgain().catch(() => {})
    }
    const endReturns = onReturn(readAgain)
    document.addEventListener('visibilitychange', readAgain)
    window.addEventListener('online', readAgain) // a device that wakes up has no connection yet
    return () => {
      endReturns()
      document.removeEventListener('visibilitychange', readAgain)
      window.removeEventListener('online', readAgain)
    }
  }, [isWritten, post])
  const [name] = useState(nameDrawerPost)
  const newPost = useTranslate({ id: 'new_post', defaultText: 'New post' })
  const draft = useTranslate({ id: 'draft', defaultText: 'Draft' })
  useLastWords(
    {
      queue: post.get().drafts,
      getStatus() {
        const { saved, savingDraft, errorSaving, hasPendingUploads, removedFields, unanswered, getUnsent } = post.get()
        return {
          isKept: !!saved,
          isSaving: savingDraft,
          errorSaving,
          mayLoseMore:
            hasPendingUploads ||
            removedFields.length > 0 ||
            !!unanswered ||
            post.isHeldBack() ||
            (!savingDraft && lacksDraft(post.get())),
          content: getUnsent().content,
        }
      },
      pack() {
        const { drafts } = post.get()
        if (drafts.isStopped) return undefined
        drafts.collect()
        const { saved, state, pendingFiles, missingFiles } = post.get()
        // many begin with a photo, and their phone ends the page while its camera is open
        if (!saved && !hasContent(state) && !pendingFiles.length && !missingFiles.length) return undefined
        const heading = saved ? [saved.room?.name, draft].filter(Boolean).join(': ') : newPost
        const parcel = packPost(post.get(), name)
        if (parcel.isSaved) return parcel
        return [{ ...parcel, heading, formPath: drawerPathOf(name) }, ...packFiles(post.get(), name)]
      },
    },
    isWritten,
  )
}

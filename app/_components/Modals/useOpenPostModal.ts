/*
 * Returns a callback that opens a post by its id and keeps its identity for as long as `openModal`
 * does.
 */
import { useCallback } from 'react'
import { ModalTypes, useModal } from './useModal'

/** Shows a post over any screen. */
export function useOpenPostModal() {
  const { openModal } = useModal()
  const openPostModal = useCallback(
    ({ postId }: { postId: number }) => {
      openModal(ModalTypes.viewPost, { noPadding: true }, { postId })
    },
    [openModal],
  )
  return { openPostModal }
}

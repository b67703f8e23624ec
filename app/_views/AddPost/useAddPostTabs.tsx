/*
 * Supplies the tab headers for writing a post and keeps track of the selected one. A click on a
 * tab that fits the saved draft, or on either while nothing is saved, just changes the index. On
 * the other tab it leads through a confirmation to deleteDraft, whose callback switches the
 * store's kind and the index together.
 */
import { faLock } from '@fortawesome/free-solid-svg-icons/faLock'
import { Icon } from 'kits/icons/iconIndex'
import { Row, styled } from 'kits/settings-theme/themeIndex'
import { useState } from 'react'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { usePostContextState, usePostContextStore } from '~/_components/Post/PostContext/PostContext'
import { useDeleteDraft } from '~/_components/Post/PostContext/useDeleteDraft'
import type { HeaderTab } from '~/_components/ScrollAdjustableTabHeader'
import { Translate } from '~/_translate/Translate'
import { PrivatePost } from './PrivatePost'
import { RegularPost } from './RegularPost'
import { useChangeLockedRoom } from './useChangeLockedRoom'

// The phrases stand within sentences too.
const Name = styled('span')({ display: 'inline-block', '&::first-letter': { textTransform: 'uppercase' } })

export const PRIVATE_TAB = 'private-post'

/** How long the question needs to close before the next dialog opens, in ms. */
const DIALOG_PAUSE = 200

/**
 * The order matters: a tab's index here is its value in `selected`, and changeKind relies on
 * regular being 0 and private 1.
 */
const kinds = [
  { id: 'regular-post', isPrivate: false, name: { id: 'post' }, component: <RegularPost /> },
  { id: PRIVATE_TAB, isPrivate: true, name: { id: 'private' }, component: <PrivatePost /> },
]

/** The two kinds of post. Once there is a draft of one kind, the other takes its place only after a question. */
export function useAddPostTabs({ defaultSelected }: { defaultSelected: number }) {
  const [selected, setSelected] = useState(defaultSelected)
  const post = usePostContextStore()
  // `savedKind` has three values: null without a saved post, otherwise whether it is private. Null
  // must stay apart from false, or a new post would lock its private tab.
  const { savedKind, savingDraft } = usePostContextState(({ saved, savingDraft }) => ({
    savedKind: saved && !!saved.isPrivate,
    savingDraft,
  }))
  const { openModal } = useModal()
  const deleteDraft = useDeleteDraft(post)
  const { changePrivateLockedRoom } = useChangeLockedRoom()

  /** All that was written stays in the editor, and is saved anew. */
  const changeKind = (isPrivate: boolean) =>
    deleteDraft(() => {
      post.get().setIsPrivate(isPrivate)
      setSelected(isPrivate ? 1 : 0)
      // Only the way from private to regular goes on to the dialog for the room.
      if (!isPrivate) setTimeout(changePrivateLockedRoom, DIALOG_PAUSE)
    })
  const ask = (isPrivate: boolean) =>
    openModal(
      ModalTypes.confirmAction,
      {},
      {
        message: (
          <Translate
            id="change_protected_post_type_message"
            extraProps={{ post_type: isPrivate ? 'private' : 'regular' }}
          />
        ),
        confirmButtonText: <Translate id="confirm" />,
        confirmAction: () => changeKind(isPrivate),
      },
    )

  const tabs = kinds.map(({ id, isPrivate, name, component }, index): HeaderTab => {
    // With a private draft `savedKind` is true, so the regular tab gets the lock and the private
    // one doesn't.
    const isProtected = savedKind !== null && savedKind !== isPrivate
    return {
      id,
      component,
      disabled: savingDraft,
      label: (
        <Row as="span" gap={0.25}>
          <Name>
            <Translate {...name} />
          </Name>
          {isProtected && <Icon icon={faLock} size={1} style={{ fontSize: '0.75rem' }} />}
        </Row>
      ),
      onClick() {
        if (!isProtected) return setSelected(index)
        // The index stays as it is until changeKind sets it, so a declined question leaves the
        // current tab selected.
        ask(isPrivate)
        return false
      },
    }
  })
  return { tabs, selected }
}

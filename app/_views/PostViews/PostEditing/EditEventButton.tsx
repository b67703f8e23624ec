/*
 * Offers a menu for an event of a series: edit only this one, or all that are meant by the second
 * item. Both ways store the edit mode in the post context and then start the edit, but the second
 * has to be confirmed in a dialog first. Alongside, the post is read again when the processing of
 * the series reports a reload, or when news begins while it is still being processed.
 */
import { useEffect } from 'react'
import { ButtonWithMenu, type MenuButtonProps, type OpenMenuProps } from '~/_components/Buttons'
import { ActionMenu, type ActionMenuItem } from '~/_components/Menus/ActionMenu'
import { useOwnedModal } from '~/_components/Modals/ModalOwner'
import { ModalTypes } from '~/_components/Modals/useModal'
import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import { EventEditMode } from '~/_components/Post/PostContext/types'
import { onNewsBegin } from '~/graphql/client/websocket/transports'
import { useRecurringEventsDoneProcessing } from '~/graphql/hooks/posts/postsHooksIndex'
import { PencilButton } from './PencilButton'
import { useStartEdit } from './useStartEdit'

/**
 * `leading` and `other` are alternatives, and `loss` is appended to either, hence its leading
 * space.
 */
const messages = {
  leading: 'This edit will modify current and all future events.',
  other: `This edit will modify current and all future events,\n${'\t'.repeat(8)}leaving older events untouched.`,
  loss: ' Changing this event will result in ALL responses being lost for All events in the series.',
}

interface Given {
  withText: boolean
  items: ActionMenuItem[]
}
const MenuButton = ({ withText, active, onClick }: MenuButtonProps & Given) => (
  <PencilButton withText={withText} aria-haspopup="menu" aria-expanded={active} active={active} onClick={onClick} />
)
/**
 * `withText` is taken out here, so that it isn't passed on to the menu with the other props.
 */
const ItemsMenu = ({ withText: _, ...menu }: OpenMenuProps & Given) => <ActionMenu {...menu} />

/** Edits an event of a series: this one, or those after it as well. */
export function EditEventButton({ withText }: { withText: boolean }) {
  const { folderId, isLeading, isProcessing, setEventEditMode, refetchPost } = usePostContextState(
    ({ saved, recurringEvent, setEventEditMode, refetchPost }) => ({
      folderId: saved?.folder?.id,
      isLeading: recurringEvent.isLeading,
      isProcessing: recurringEvent.isProcessing,
      setEventEditMode,
      refetchPost,
    }),
  )
  const { reloads } = useRecurringEventsDoneProcessing({ folderId })
  // Nothing is read while `reloads` is still zero or unset; after that, each new value causes one
  // more read.
  useEffect(() => {
    if (reloads) refetchPost()
  }, [reloads, refetchPost])
  // The events of a small series are made before the button hears of anything.
  useEffect(() => (isProcessing ? onNewsBegin(refetchPost) : undefined), [isProcessing, refetchPost])

  const { startEdit } = useStartEdit()
  const { openModal } = useOwnedModal()
  // The mode is set before the edit starts, so that the edit doesn't begin with the choice of an
  // earlier one.
  const edit = (mode: EventEditMode) => {
    setEventEditMode(mode)
    return startEdit()
  }
  const editAll = () => {
    const message = (isLeading ? messages.leading : messages.other) + messages.loss
    // `close` is declared further down, which works because this function runs only on
    // confirmation, after `openModal` has returned. Called during `openModal`, it would throw.
    const confirmAction = () => {
      close() // as it goes it takes the focus, which belongs to the title then
      return edit(EventEditMode.all)
    }
    const close = openModal(ModalTypes.confirmAction, {}, { message, confirmAction })
  }
  // For the leading event the second label reads "All ", for a later one "All future occurrences
  // ". Both set the same mode, `EventEditMode.all`.
  const items: ActionMenuItem[] = [
    { id: 'one', label: 'Only this event', onClick: () => edit(EventEditMode.only_one) },
    { id: 'all', label: `All${isLeading ? '' : ' future occurrences'} `, onClick: editAll },
  ]
  return <ButtonWithMenu ButtonElement={MenuButton} MenuElement={ItemsMenu} given={{ withText, items }} />
}

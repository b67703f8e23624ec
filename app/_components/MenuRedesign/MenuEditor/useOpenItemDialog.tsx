/*
 * Gives components one function that opens the edit dialog under the title that fits the item's
 * type, passing type and id on to the dialog's body.
 */
import { useCallback } from 'react'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { Translate } from '~/_translate/Translate'
import type { MenuEditorItemType } from './Dialogs/MenuEditorEditItemModalBody'

const titles: Record<MenuEditorItemType, string> = {
  new: 'create_new_category',
  category: 'edit_category',
  landing: 'edit_landing_zone',
  link: 'edit_link',
}

/** Opens the dialog that creates a category or changes an item. */
export function useOpenItemDialog() {
  const { openModal } = useModal()
  // The function stays the same while openModal does, so it can stand in dependency lists.
  return useCallback(
    (type: MenuEditorItemType, id?: string) => {
      openModal(ModalTypes.editMenuItem, { title: <Translate id={titles[type]} />, width: '21.875rem' }, { type, id })
    },
    [openModal],
  )
}

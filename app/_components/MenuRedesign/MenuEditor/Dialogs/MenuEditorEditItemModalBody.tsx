/*
 * Draws the form for a new category or an existing item; useEditMenuItem holds the chosen values
 * and carries out saving, deleting and hiding. The type decides which fields and buttons appear: a
 * category can be deleted unless it is immutable, while a landing zone or link can be hidden if
 * the menu has a hidden section.
 */
import { Button } from 'kits/buttons/buttonIndex'
import type { ModalBodyProps } from 'kits/editor/modals/modalIndex'
import { Input, Select } from 'kits/form-controls/formControlsIndex'
import { ErrorMessageBox } from 'kits/settings-theme/ErrorMessageBox'
import { styled } from 'kits/settings-theme/themeIndex'
import type { FormEvent } from 'react'
import { BodyColumn } from '~/_components/Modals/BodyColumn'
import { ModalButtons } from '~/_components/Modals/ModalButtons'
import { isGone } from '~/_components/ReadFailure/isGone'
import { HIDDEN } from '~/graphql/hooks/menu'
import { useMenuEditorContext } from '../MenuEditorContext'
import { isRenamable } from '../menuOperations'
import { useEditMenuItem } from './useEditMenuItem'

/** What the dialog is about: a category still to be made, or an item of the menu. */
export type MenuEditorItemType = 'new' | 'category' | 'landing' | 'link'

/**
 * A new category comes without an id; for the other types the id names the item to edit.
 */
interface MenuEditorEditItemModalBodyProps extends ModalBodyProps {
  type: MenuEditorItemType
  /** Of the item. */
  id?: string
}

const Column = styled(BodyColumn)({ width: '100%' })

/** Names a category, and says where in the menu an item stands. */
export default function MenuEditorEditItemModalBody({ type, id, closeModal }: MenuEditorEditItemModalBodyProps) {
  // Called before the early return below, because React needs the same hooks in the same order on
  // every render.
  const edit = useEditMenuItem({ type, id, closeModal })
  const { menuItems } = useMenuEditorContext()
  const item = id === undefined ? undefined : menuItems[id]
  // The item can vanish from the menu while the dialog is open. A missing id is no error, as a new
  // category has none.
  if (id !== undefined && !item) return <ErrorMessageBox error={isGone} />

  const isNew = type === 'new'
  // Just an explicit false fixes a category in its place and removes the parent field; an
  // undefined nestable leaves it movable.
  const isFixed = type === 'category' && item?.nestable === false
  const submit = (event: FormEvent) => {
    // Keeps the browser from sending the form itself, which would load the page anew.
    event.preventDefault()
    // Enter in the name field can submit the form even while the Save button is left out, so a new
    // category without a name is stopped here too.
    if (!isNew || edit.nameValue) edit.onSave()
  }
  return (
    <Column as="form" onSubmit={submit}>
      <Input
        label="Name"
        autoFocus
        value={edit.nameValue}
        disabled={!isNew && !isRenamable(item)}
        onChange={({ target }) => edit.onInputChange(target.value)}
      />
      {!isFixed && (
        <Select
          label="Parent (* denotes nested category)"
          options={edit.parentsOptions}
          value={edit.parentValue}
          placeholder={menuItems[edit.parentValue]?.value}
          onChange={({ target }) => edit.onParentChange(String(target.value))}
        />
      )}
      <Select
        label="Sort After"
        options={edit.sortAfterOptions}
        value={edit.sortAfterValue}
        placeholder={menuItems[edit.sortAfterValue]?.value}
        disabled={!edit.isSortable}
        onChange={({ target }) => edit.onSortAfterChange(String(target.value))}
      />
      <ModalButtons>
        {(!isNew || edit.nameValue) && <Button center text="Save" />}
        {type === 'category' && !item?.immutable && <Button secondary center text="Delete" onClick={edit.onRemove} />}
        {(type === 'landing' || type === 'link') && menuItems[HIDDEN] && (
          <Button secondary center text="Hide From Menu" onClick={edit.onMoveToHiddenSection} />
        )}
      </ModalButtons>
    </Column>
  )
}

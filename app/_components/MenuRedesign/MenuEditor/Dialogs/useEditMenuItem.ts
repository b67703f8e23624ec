/*
 * Keeps the state behind the dialog for one menu item and turns its buttons into changes of the
 * editor's menu. Only what the user typed or picked is stored; the name, place and lists of
 * options are worked out on each draw from the context's menu, so they follow changes from
 * elsewhere. Every action calls the context, then closes the dialog and shows a toast.
 */
import type { SelectOption } from 'kits/form-controls/formControlsIndex'
import { useSavedToast } from 'kits/toasts/toastIndex'
import { useState } from 'react'
import { HIDDEN } from '~/graphql/hooks/menu'
import { useNestingRestrictedCategoryParents } from '../categoryParents'
import { useMenuEditorContext } from '../MenuEditorContext'
import { MENU_ROOT, type MenuPlace, placeOf, TOP } from '../menuStructure'
import type { MenuEditorItemType } from './MenuEditorEditItemModalBody'

const topPlace: MenuPlace = { parentValue: MENU_ROOT, sortAfterValue: TOP }

/**
 * The parent decides the word: a hidden item that is only renamed keeps its parent and reads
 * 'updated', not 'hidden'.
 */
function getUpdatedMessage(parentValue: string, prevParent: string) {
  if (parentValue === prevParent) return 'updated'
  return parentValue === HIDDEN ? 'hidden' : 'moved'
}

interface EditMenuItemOptions {
  type: MenuEditorItemType
  id?: string
  closeModal: () => void
}

/** What the dialog holds. Each of its actions changes the editor's menu, closes it and says so. */
export function useEditMenuItem({ type, id, closeModal }: EditMenuItemOptions) {
  const { edited, menuItems, categoryParents, ...editor } = useMenuEditorContext()
  const { tellSaved } = useSavedToast()
  // The menu may change beneath the dialog: what wasn't chosen here follows, and doesn't count as a change.
  const [typedName, onInputChange] = useState<string>()
  const [chosenPlace, setPlace] = useState<MenuPlace>()
  // Empty for a new category, and for an item that is no longer in the menu.
  const name = (id !== undefined && edited.menuItems[id]?.value) || ''
  const nameValue = typedName ?? name
  const present = id === undefined ? topPlace : placeOf(edited, id)

  const restricted = useNestingRestrictedCategoryParents(categoryParents, id)
  const parents = type === 'new' || type === 'category' ? restricted : categoryParents
  const isOffered = (parent: string) => parents.has(parent) && !parents.get(parent)!.disabled
  // A chosen parent that has since gone or become disabled is dropped, and the item's present
  // place counts again. The present parent is accepted even if it isn't offered.
  const place =
    chosenPlace && (chosenPlace.parentValue === present.parentValue || isOffered(chosenPlace.parentValue))
      ? chosenPlace
      : undefined
  const { parentValue, sortAfterValue } = place ?? present
  // The item can't be sorted after itself, and children that the shown menu doesn't have are left
  // out.
  const siblings = (parents.get(parentValue)?.children ?? []).filter((each) => each !== id && menuItems[each])
  const sortAfterOptions: SelectOption[] = [
    { value: TOP, label: 'Top' },
    ...siblings.map((each) => ({ value: each, label: menuItems[each]!.value! })),
  ]

  const finish = (message: string) => {
    closeModal()
    tellSaved(`${nameValue} has been ${message}`)
  }
  const moveItem = (to?: MenuPlace) => {
    // Without a choice a new category goes to the top. For an existing item an undefined name or
    // place means that it stays as it is.
    if (id === undefined) editor.onCreateCategory({ nameValue, place: to ?? present })
    else editor.onUpdateMenuItem({ id, nameValue: nameValue === name ? undefined : nameValue, place: to })
    finish(getUpdatedMessage(to?.parentValue ?? present.parentValue, present.parentValue))
  }
  return {
    nameValue,
    onInputChange,
    parentValue,
    // Siblings belong to one parent, so a new parent starts again at Top.
    onParentChange: (parent: string) => setPlace({ parentValue: parent, sortAfterValue: TOP }),
    parentsOptions: [...parents.values()] satisfies SelectOption[],
    sortAfterValue,
    onSortAfterChange: (sibling: string) => setPlace({ parentValue, sortAfterValue: sibling }),
    sortAfterOptions,
    /** The order within a landing zone isn't the editor's to change. */
    isSortable: parents.has(parentValue),
    onSave: () => moveItem(place),
    onMoveToHiddenSection: () => moveItem({ parentValue: HIDDEN, sortAfterValue }),
    onRemove() {
      if (id !== undefined) editor.onRemoveCategoryItem(id)
      finish('removed')
    },
  }
}

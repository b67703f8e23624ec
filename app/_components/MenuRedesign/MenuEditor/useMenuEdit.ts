import { isEqual } from 'es-toolkit/predicate'
import { createStore } from 'kits/react-tools/createStore'
import { useStore } from 'kits/react-tools/useStore'
import { useCallback, useDeferredValue, useEffect, useMemo, useRef, useState } from 'react'
import { hasContent, type MenuDocument, noMenu, useLastMenu, useUpdateMenuFromEdit } from '~/graphql/hooks/menu'
import { useChange } from '~/graphql/polyfill/useChange'
import { cleanMenuChanges } from './cleanMenuChanges'
import {
  applyAll,
  createCategory,
  type MenuItemUpdate,
  type MenuOperation,
  removeCategoryItem,
  updateMenuItemInfo,
} from './menuOperations'
import { hasArrived, type SentMenu } from './sentMenu'

const emptyMenu: MenuDocument = { order: [], menuItems: {} }

interface MenuEdit {
  /** What isn't saved. It is done anew in each newer menu. */
  operations: MenuOperation[]
  /** The last save without an answer, with the number of operations in it: the server may have it all the same. */
  sent?: SentMenu & { count: number }
}

/** What the operations make of the menu. Where only some were added since, it does those alone: there may be hundreds. */
function useEdited(menu: MenuDocument, operations: MenuOperation[]) {
  const last = useRef({ menu: emptyMenu, operations: [] as MenuOperation[], edited: emptyMenu })
  return useMemo(() => {
    const { current: before } = last
    const isLonger = before.menu === menu && before.operations.every((operation, at) => operation === operations[at])
    const edited = isLonger
      ? applyAll(before.edited, operations.slice(before.operations.length))
      : applyAll(menu, operations)
    last.current = { menu, operations, edited }
    return edited
  }, [menu, operations])
}

/** The tenant's menu as it is by now, with what is changed in it here. */
export function useMenuEdit() {
  const { menu, loading, error, refetch } = useLastMenu()
  const loaded = menu ?? emptyMenu
  const { updateMenu } = useUpdateMenuFromEdit()
  const [edit] = useState(() => createStore<MenuEdit>({ operations: [] }))
  // A dialog doesn't wait with its end for the tree.
  const operations = useDeferredValue(useStore(edit, (state) => state.operations))
  const edited = useEdited(loaded, operations)

  const [menuHasChanged, setMenuHasChanged] = useState(false)
  const add = (operation: MenuOperation) => {
    edit.set({ operations: [...edit.get().operations, operation] })
    setMenuHasChanged(true)
  }

  const forgetSaved = useCallback(
    (saved: MenuEdit['sent']) => {
      const { operations, sent } = edit.get()
      if (saved && saved === sent) edit.set({ operations: operations.slice(saved.count), sent: undefined })
    },
    [edit],
  )
  const forgetArrived = useCallback(
    (newest: MenuDocument) => {
      const { sent } = edit.get()
      if (sent && hasArrived(newest, sent)) forgetSaved(sent)
    },
    [edit, forgetSaved],
  )
  useEffect(() => forgetArrived(loaded), [forgetArrived, loaded])

  const [onSaveChanges, { loading: savingChanges }] = useChange(async () => {
    const before = await refetch() // news may be minutes late
    if (!hasContent(before)) throw noMenu
    forgetArrived(before)
    const { operations } = edit.get()
    const sent = { before, after: applyAll(before, operations), count: operations.length }
    edit.set({ sent })
    await updateMenu(cleanMenuChanges(sent.after))
    forgetSaved(sent)
  })
  return {
    hasMenu: !!menu,
    loading,
    error,
    refetch,
    loaded,
    edited,
    menuHasChanged,
    savingChanges,
    onSaveChanges,
    onUpdateMenuItem: (update: MenuItemUpdate) => add(updateMenuItemInfo(update)),
    onCreateCategory(category: Omit<Required<MenuItemUpdate>, 'id'>) {
      add(createCategory({ ...category, id: `section${Date.now()}` })) // the sidebar knows categories by that word
    },
    onRemoveCategoryItem: (id: string) => add(removeCategoryItem(id)),
    isUnsaved: () => !isEqual(applyAll(loaded, edit.get().operations), loaded),
    /** Returns what brings them back. */
    dropChanges() {
      const before = edit.get()
      edit.set({ operations: [], sent: undefined })
      return () => edit.set(before)
    },
  }
}

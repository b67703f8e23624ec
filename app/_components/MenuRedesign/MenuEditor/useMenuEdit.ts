import { isEqual } from 'es-toolkit/predicate'
import { createStore } from 'kits/react-tools/createStore'
import { useStore } from 'kits/react-tools/useStore'
import { useDeferredValue, useEffect, useEffectEvent, useMemo, useRef, useState } from 'react'
import {
  emptyMenu,
  hasContent,
  type MenuDocument,
  noMenu,
  useLastMenu,
  useUpdateMenuFromEdit,
} from '~/graphql/hooks/menu'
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

/** The tenant's menu as it is by now, with what is changed in it here. */
export function useMenuEdit() {
  const { menu, loading, error, refetch } = useLastMenu()
  const loaded = menu ?? emptyMenu
  const { updateMenu } = useUpdateMenuFromEdit()
  /** What isn't saved. It is done anew in each newer menu. */
  const [edit] = useState(() => createStore({ operations: [] as MenuOperation[] }))
  // A dialog doesn't wait with its end for the tree.
  const operations = useDeferredValue(useStore(edit, (state) => state.operations))
  const edited = useMemo(() => applyAll(loaded, operations), [loaded, operations])

  const [menuHasChanged, setMenuHasChanged] = useState(false)
  const add = (operation: MenuOperation) => {
    edit.set({ operations: [...edit.get().operations, operation] })
    setMenuHasChanged(true)
  }

  /** The last save without an answer: the server may have it all the same. */
  const sent = useRef<SentMenu & { operations: MenuOperation[] }>(undefined)
  const forgetSent = () => {
    const saved = sent.current?.operations
    sent.current = undefined
    edit.set({ operations: edit.get().operations.filter((operation) => !saved?.includes(operation)) })
  }
  const forgetArrived = (newest: MenuDocument) => {
    if (sent.current && hasArrived(newest, sent.current)) forgetSent()
  }
  const onNewerMenu = useEffectEvent(forgetArrived)
  useEffect(() => onNewerMenu(loaded), [loaded])

  const [onSaveChanges, { loading: savingChanges }] = useChange(async () => {
    const before = await refetch() // news may be minutes late
    if (!hasContent(before)) throw noMenu
    forgetArrived(before)
    const { operations } = edit.get()
    const after = applyAll(before, operations)
    sent.current = { before, after, operations }
    await updateMenu(cleanMenuChanges(after))
    forgetSent()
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
      edit.set({ operations: [] })
      return () => edit.set(before)
    },
  }
}

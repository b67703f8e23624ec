import { isEqual } from 'es-toolkit/predicate'
import { createStore } from 'kits/react-tools/createStore'
import { useStore } from 'kits/react-tools/useStore'
import { createContext, type ReactNode, useContext, useMemo, useState } from 'react'
import { SHOW_ALL } from '~/_components/MenuRedesign/Menu/Hooks/fixOrderMenuItems'
import { useFilter } from '~/_components/MenuRedesign/Menu/Hooks/useFilter'
import {
  FAVORITES,
  hasContent,
  type MenuDocument,
  noMenu,
  useLastMenu,
  useUpdateMenuFromEdit,
} from '~/graphql/hooks/menu'
import { UnsavedWorkGuard } from '~/navigation/RouteLeavingGuard'
import { getCategoryParents } from './categoryParents'
import { cleanMenuChanges } from './cleanMenuChanges'
import {
  createCategory,
  type MenuItemUpdate,
  type MenuOperation,
  removeCategoryItem,
  updateMenuItemInfo,
} from './menuOperations'
import { placeOf } from './menuStructure'

const emptyMenu: MenuDocument = { order: [], menuItems: {} }
const all = () => true

interface MenuEdit {
  /** What isn't saved. It is done anew in each newer menu. */
  operations: MenuOperation[]
  /** What was sent without an answer so far: the server may have it all the same. */
  sent?: { structure: object; count: number }
}

const applyAll = (menu: MenuDocument, operations: MenuOperation[]) =>
  operations.reduce((changed, operation) => operation(changed), menu)

/** The structure that all members share. */
const sharedStructure = (menu: MenuDocument) => {
  const {
    parents: { [FAVORITES]: _, ...parents },
    ...rest
  } = cleanMenuChanges(menu)
  return { ...rest, parents }
}

function useMenuEdit() {
  const { menu, loading, error, refetch } = useLastMenu()
  const { updateMenu, loading: savingChanges } = useUpdateMenuFromEdit()
  const [edit] = useState(() => createStore<MenuEdit>({ operations: [] }))
  const operations = useStore(edit, (state) => state.operations)
  const edited = useMemo(() => applyAll(menu ?? emptyMenu, operations), [menu, operations])

  const [menuHasChanged, setMenuHasChanged] = useState(false)
  const add = (operation?: MenuOperation) => {
    if (operation) edit.set({ operations: [...edit.get().operations, operation] })
    setMenuHasChanged(true)
  }

  const forgetSaved = (count: number) => edit.set({ operations: edit.get().operations.slice(count), sent: undefined })
  const onSaveChanges = async () => {
    const newest = await refetch() // news may be minutes late
    if (!hasContent(newest)) throw noMenu
    const { sent } = edit.get()
    if (sent && isEqual(sharedStructure(newest), sent.structure)) forgetSaved(sent.count)
    const { operations } = edit.get()
    const changed = applyAll(newest, operations)
    edit.set({ sent: { structure: sharedStructure(changed), count: operations.length } })
    await updateMenu(cleanMenuChanges(changed))
    forgetSaved(operations.length)
  }
  return {
    hasMenu: !!menu,
    loading,
    error,
    refetch,
    loaded: menu ?? emptyMenu,
    edited,
    menuHasChanged,
    savingChanges,
    onSaveChanges,
    onUpdateMenuItem: (update: MenuItemUpdate) => add(updateMenuItemInfo(update)),
    onCreateCategory(category: Omit<Required<MenuItemUpdate>, 'id'>) {
      add(createCategory({ ...category, id: `section${Date.now()}` })) // the sidebar knows categories by that word
    },
    onRemoveCategoryItem: (id: string) => add(removeCategoryItem(id)),
    isUnsaved: () => edit.get().operations.length > 0,
    /** Returns what brings them back. */
    dropChanges() {
      const before = edit.get()
      edit.set({ operations: [], sent: undefined })
      return () => edit.set(before)
    },
  }
}

function useMenuEditor() {
  const { loaded, edited, ...edit } = useMenuEdit()
  const { onChange, filteredItems, active, inputRef, onFocus, onClear } = useFilter(loaded.menuItems, all)
  const categoryParents = useMemo(() => getCategoryParents(edited), [edited])
  const menuItems = useMemo((): MenuDocument['menuItems'] => {
    const favorites = edited.menuItems[FAVORITES]
    return {
      ...edited.menuItems,
      ...(favorites && { [FAVORITES]: { ...favorites, children: [] } }),
      [SHOW_ALL]: { id: SHOW_ALL, value: 'Show All', __typename: 'ClearButton' },
    }
  }, [edited])
  return {
    ...edit,
    menuItems,
    /** The ids at the top of the tree. */
    menuRoot: active ? filteredItems : edited.order,
    categoryParents,
    placeOf: (id: string) => placeOf(edited, id),
    filterActive: active,
    onFilterChange: onChange,
    inputFilterRef: inputRef,
    onFilterFocus: onFocus,
    onFilterClear: onClear,
  }
}

const Context = createContext<ReturnType<typeof useMenuEditor> | null>(null)

/** Holds the menu while it is rearranged; the server learns of it by `onSaveChanges`. */
export function MenuEditorProvider({ children }: { children: ReactNode }) {
  const editor = useMenuEditor()
  return (
    <Context value={editor}>
      <UnsavedWorkGuard when={editor.isUnsaved} />
      {children}
    </Context>
  )
}

/** For the editor's screen and the dialogs that it opens. */
export const useMenuEditorContext = () => useContext(Context)!

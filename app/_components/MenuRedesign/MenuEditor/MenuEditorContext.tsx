import { mapValues } from 'es-toolkit/object'
import { createContext, type ReactNode, useContext, useMemo } from 'react'
import { SHOW_ALL, showAllItem } from '~/_components/MenuRedesign/Menu/Hooks/fixOrderMenuItems'
import { useFilter } from '~/_components/MenuRedesign/Menu/Hooks/useFilter'
import { useNoName } from '~/_components/MenuRedesign/Shared/useNoName'
import { FAVORITES, type MenuDocument } from '~/graphql/hooks/menu'
import { UnsavedWorkGuard } from '~/navigation/RouteLeavingGuard'
import { getCategoryParents } from './categoryParents'
import { useMenuEdit } from './useMenuEdit'

const all = () => true

function useMenuEditor() {
  const { loaded, edited, ...edit } = useMenuEdit()
  const { onChange, filteredItems, active, inputRef, onFocus, onClear } = useFilter(loaded.menuItems, all)
  const noName = useNoName()
  const menuItems = useMemo((): MenuDocument['menuItems'] => {
    const named = mapValues(edited.menuItems, (item) => (item.value?.trim() ? item : { ...item, value: noName }))
    const favorites = named[FAVORITES]
    return {
      ...named,
      ...(favorites && { [FAVORITES]: { ...favorites, children: [] } }),
      [SHOW_ALL]: showAllItem,
    }
  }, [edited, noName])
  const categoryParents = useMemo(() => getCategoryParents({ order: edited.order, menuItems }), [edited, menuItems])
  return {
    ...edit,
    /** The menu as it would be saved. */
    edited,
    /** As they are shown. */
    menuItems,
    /** The ids at the top of the tree. */
    menuRoot: active ? filteredItems : edited.order,
    categoryParents,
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
      <UnsavedWorkGuard when={editor.isUnsaved} pack={editor.pack} />
      {children}
    </Context>
  )
}

/** For the editor's screen and the dialogs that it opens. */
export const useMenuEditorContext = () => useContext(Context)!

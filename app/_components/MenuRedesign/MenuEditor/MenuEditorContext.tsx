import { createContext, type ReactNode, useContext, useMemo } from 'react'
import { SHOW_ALL } from '~/_components/MenuRedesign/Menu/Hooks/fixOrderMenuItems'
import { useFilter } from '~/_components/MenuRedesign/Menu/Hooks/useFilter'
import { FAVORITES, type MenuDocument } from '~/graphql/hooks/menu'
import { UnsavedWorkGuard } from '~/navigation/RouteLeavingGuard'
import { getCategoryParents } from './categoryParents'
import { placeOf } from './menuStructure'
import { useMenuEdit } from './useMenuEdit'

const all = () => true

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

import { retry } from 'es-toolkit'
import { delay } from 'es-toolkit/promise'
import { createContext, type ReactNode, type RefObject, useContext, useEffect, useMemo, useRef, useState } from 'react'
import type { OpenStates } from '~/_components/MenuRedesign/Shared/openRows'
import { growingPauses } from '~/graphql/client/growingPauses'
import { emptyMenu, FAVORITES, type MenuItem, noMenu, useLastMenu, useUnsavedOpenStates } from '~/graphql/hooks/menu'
import { usePlugins } from '~/graphql/hooks/plugins/pluginsHooksIndex'
import { useFilter } from '../Hooks/useFilter'
import { useMenuItemsCleaned } from '../Hooks/useMenuItemsCleaned'
import { useMenuNews } from './useMenuNews'

interface MenuState {
  /** The first load is under way. */
  isLoading: boolean
  /** It has failed, and there is no menu. */
  isMissing: boolean
  refetch: () => Promise<unknown>
  filterActive: boolean
  filteredItems: string[]
  /** Takes the text of the search field; the menu follows after a pause. */
  onFilterChange: (text: string) => void
  /** Of the search field. */
  inputRef: RefObject<HTMLInputElement | null>
  /** Puts the keyboard into the search field. */
  onFocus: () => void
  /** Ends the filter and empties the field. */
  onClear: () => void
  /** The ids at the top of the menu as it is shown. */
  menuRoot: string[]
  /** Every item that may be shown, by its id. One that hasn't changed stays the same object. */
  menuItems: Record<string, MenuItem>
  /** While true, the selected link scrolls itself into view when it is first drawn. */
  shouldScrollIntoViewRef: RefObject<boolean>
  /** Which categories are open, for the next time that the menu is drawn. */
  openStatesRef: RefObject<OpenStates>
  itemsInFavorites: string[]
}
const Context = createContext<MenuState | null>(null)

const noFavorites: string[] = []

/** Holds the member's menu as the sidebar shows it, and keeps it current. */
export function MenuProvider({ children }: { children: ReactNode }) {
  const { loading: isLoading, data, menu, error, refetch } = useLastMenu()
  const isMissing = !!error && !data
  const { refetch: refetchPlugins } = usePlugins({})
  useMenuNews({ menu: refetch, plugins: refetchPlugins })

  const [nextPause] = useState(() => growingPauses())
  // However the first load has failed, also by a refusal: without a menu, members find none of their rooms.
  useEffect(() => {
    if (!isMissing) return
    const repetition = new AbortController()
    const { signal } = repetition
    const readAgain = async () => {
      await delay(nextPause(), { signal })
      if (!(await refetch())) throw noMenu
    }
    retry(readAgain, { signal }).catch(() => {})
    return () => repetition.abort()
  }, [isMissing, refetch, nextPause])

  const menuData = menu ?? emptyMenu

  const { active: filterActive, filteredItems, onChange, inputRef, onFocus, onClear } = useFilter(menuData.menuItems)
  const { menuRoot, menuItems } = useMenuItemsCleaned({ ...menuData, filterActive, filteredItems })
  const shouldScrollIntoViewRef = useRef(false)
  const openStatesRef = useRef<OpenStates>(useUnsavedOpenStates())
  const itemsInFavorites = menuData.menuItems[FAVORITES]?.children ?? noFavorites

  const value = useMemo<MenuState>(
    () => ({
      isLoading,
      isMissing,
      refetch,
      filterActive,
      filteredItems,
      onFilterChange: onChange,
      inputRef,
      onFocus,
      onClear,
      menuRoot,
      menuItems,
      shouldScrollIntoViewRef,
      openStatesRef,
      itemsInFavorites,
    }),
    [
      isLoading,
      isMissing,
      refetch,
      filterActive,
      filteredItems,
      onChange,
      inputRef,
      onFocus,
      onClear,
      menuRoot,
      menuItems,
      itemsInFavorites,
    ],
  )
  return <Context value={value}>{children}</Context>
}

/** Null outside the signed-in frame. */
export const useMenuContext = () => useContext(Context)

import { createContext, type ReactNode, type RefObject, useContext, useMemo, useRef } from 'react'
import { type MenuItem, useMenu } from '~/graphql/hooks/menu'

interface MenuState {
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
  /** Every item that may be shown, by its id. */
  menuItems: Record<string, MenuItem>
  /** While true, the selected link scrolls itself into view when it is first drawn. */
  shouldScrollIntoViewRef: RefObject<boolean>
  itemsInFavorites: string[]
}
const Context = createContext<MenuState | null>(null)

export function MenuProvider({ children }: { children: ReactNode }) {
  const { data } = useMenu()
  const inputRef = useRef<HTMLInputElement>(null)
  const shouldScrollIntoViewRef = useRef(false)
  const value = useMemo<MenuState>(
    () => ({
      filterActive: false,
      filteredItems: [],
      onFilterChange: () => {},
      inputRef,
      onFocus: () => inputRef.current?.focus(),
      onClear: () => {},
      menuRoot: data?.order ?? [],
      menuItems: data?.menuItems ?? {},
      shouldScrollIntoViewRef,
      itemsInFavorites: [],
    }),
    [data],
  )
  return <Context value={value}>{children}</Context>
}

/** Null outside the signed-in frame. */
export const useMenuContext = () => useContext(Context)

/*
 * Connects the search field to the menu's own filter state, so it holds none itself and works
 * alike in the column and in the drawer. Both contexts must be provided above it.
 */
import { useMenuContext } from '~/_components/MenuRedesign/Menu/Context/MenuContext'
import { MenuFilter } from '~/_components/MenuRedesign/Shared/MenuFilter'
import { useTranslate } from '~/_translate/useTranslate'
import { useDrawerContext } from '../DrawerContext'

/** Filters the menu by what is typed. */
export function SearchInput() {
  // The handlers and `inputRef` belong to the menu context, which lets the menu react to the same
  // typing and reach the field.
  const { inputRef, filterActive, onFilterChange, onFocus, onClear } = useMenuContext()!
  const { isMenuConditionalStyleVisible } = useDrawerContext()!
  const placeholder = useTranslate({ id: 'find_rooms', defaultText: 'Find rooms' })
  return (
    <MenuFilter
      {...{ placeholder, inputRef, filterActive, onFilterChange, onFocus, onClear }}
      isNarrow={!isMenuConditionalStyleVisible}
    />
  )
}

/*
 * Puts a header and a `MenuList` into a `ListMenuFrame`. The props are split on the way: what the
 * list shows goes to `MenuList`, the rest to the frame, and `onClose` to both. The header keeps
 * its height without a text.
 */
import { Icon, type IconDefinition } from 'kits/icons/iconIndex'
import { styled, T4 } from 'kits/settings-theme/themeIndex'
import { type ReactNode, useId } from 'react'
import { ListMenuFrame } from './ListMenuFrame'
import type { MenuProps } from './Menu'
import { MenuList, type MenuListProps } from './MenuList'

/** Keeps clear of the close icon. */
export const ListMenuHeader = styled('div')({
  display: 'flex',
  alignItems: 'center',
  minHeight: '2.5rem',
  paddingRight: '2.5rem',
})

/**
 * `onClose` is left out of the list's props, so its type comes from `MenuProps` alone.
 */
export interface DefaultListMenuProps extends Omit<MenuProps, 'children'>, Omit<MenuListProps, 'onClose'> {
  icon?: IconDefinition
  headerText?: ReactNode
}

/** A list of names under a header. */
export function DefaultListMenu({
  id: _,
  icon,
  headerText,
  items,
  loading,
  error,
  footerComponent,
  ...menu
}: DefaultListMenuProps) {
  // Ties the frame's accessible name to the heading; without `headerText` there is no such element
  // to point to.
  const headerId = useId()
  return (
    <ListMenuFrame minWidth="12.5rem" aria-labelledby={headerText ? headerId : undefined} {...menu}>
      <ListMenuHeader>
        {headerText && (
          <>
            <Icon icon={icon} />
            <T4 as="h2" id={headerId}>
              {headerText}
            </T4>
          </>
        )}
      </ListMenuHeader>
      <MenuList {...{ items, loading, error, footerComponent }} onClose={menu.onClose} />
    </ListMenuFrame>
  )
}

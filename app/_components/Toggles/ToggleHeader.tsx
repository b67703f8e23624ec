/*
 * Draws a list of entries as toggles in a rounded strip. Which one is selected lives in the
 * surrounding toggle context, not here, so the header has to stand inside its provider; a click
 * additionally tells the entry's own handler.
 */
import { styled } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'
import type { BarProps } from '~/_components/Tabs/selection'
import { Toggle } from './Toggle'
import { Toggles } from './toggleSelection'

export interface ToggleEntry<Id extends string | number = string> {
  /** Unique within its list. */
  id: Id
  label: ReactNode
  /**
   * Gets the id of the entry, not its position, which is what the selection goes by.
   */
  onClick?: (id: Id) => void
  badgeText?: ReactNode
  /** Shown while the entry is selected. */
  component?: ReactNode
}

const Strip = styled('div')(({ theme }) => ({
  marginBottom: '0.5rem',
  padding: '0.25rem',
  borderRadius: '0.375rem',
  background: theme.color.neutral[100],
  boxShadow: theme.shadow.inner,
}))

interface ToggleHeaderProps<Id extends string | number> extends Pick<BarProps, 'variant' | 'textColor'> {
  /**
   * Without a list the strip is still drawn, just with nothing in it.
   */
  toggles?: ToggleEntry<Id>[]
}

export const ToggleHeader = <Id extends string | number>({ toggles, ...bar }: ToggleHeaderProps<Id>) => (
  <Strip>
    {toggles && (
      <Toggles {...bar}>
        {toggles.map(({ id, label, badgeText, onClick }) => (
          <Toggle key={id} label={label} badgeText={badgeText} onClick={() => onClick?.(id)} />
        ))}
      </Toggles>
    )}
  </Strip>
)

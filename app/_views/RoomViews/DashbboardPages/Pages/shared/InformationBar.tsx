/*
 * Draws a bar with an icon beside a short text, which `NoContent` uses for parts that are empty.
 */
import { faCircleInfo } from '@fortawesome/free-solid-svg-icons/faCircleInfo'
import { Icon, type IconProps } from 'kits/icons/iconIndex'
import { styled, T6 } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'

const Bar = styled('div')(({ theme }) => ({
  display: 'flex',
  flex: 1,
  alignItems: 'center',
  minHeight: '2.5rem',
  marginBottom: '0.5rem',
  paddingRight: '0.5rem',
  borderRadius: '0.375rem',
  background: theme.color.neutral[50],
  color: theme.color.neutral[600],
  // two lines stay clear of the edges
  '& > :last-child': { paddingBlock: '0.375rem' },
}))

interface InformationBarProps {
  /**
   * When it is left out, the circled "i" stands there.
   */
  icon?: IconProps['icon']
  /**
   * Wrapped in one `T6`, which makes it the last child that the padding rule in `Bar` picks.
   */
  children: ReactNode
}

/** A remark on what follows. */
export const InformationBar = ({ icon = faCircleInfo, children }: InformationBarProps) => (
  <Bar>
    <Icon icon={icon} />
    <T6>{children}</T6>
  </Bar>
)

/*
 * Puts an icon before a few words, all in a `span` so that it fits inside other inline elements;
 * `color` tints the icon alone.
 */
import { Icon, type IconDefinition } from 'kits/icons/iconIndex'
import { styled, T7 } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'

const Line = styled(T7)({ display: 'flex', alignItems: 'center', gap: '0.25rem' })

interface StatusLineProps {
  icon: IconDefinition
  color: string
  children: ReactNode
}
export const StatusLine = ({ icon, color, children }: StatusLineProps) => (
  <Line as="span">
    <Icon icon={icon} size={1.25} style={{ color, fontSize: '0.875rem' }} />
    {children}
  </Line>
)

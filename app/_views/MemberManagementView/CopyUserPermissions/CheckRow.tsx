import { Icon, type IconDefinition } from 'kits/icons/iconIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'

const Row = styled('div')({ display: 'flex', alignItems: 'center' })

interface CheckRowProps {
  icon: IconDefinition
  isGrey: boolean
  children: ReactNode
}

/** A box behind the icon of what it is about. */
export const CheckRow = ({ icon, isGrey, children }: CheckRowProps) => (
  <Row>
    <Icon icon={icon} style={{ opacity: isGrey ? 0.5 : undefined }} />
    {children}
  </Row>
)

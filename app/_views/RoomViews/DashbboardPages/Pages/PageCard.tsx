import { cardShadow, styled } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'

const Column = styled('div')({ minWidth: '20rem', margin: '0 auto' })
const Card = styled('div')(({ theme }) => ({
  '--dashboard-inset': '2.25rem', // brings the header's label in line with the content
  boxSizing: 'border-box',
  maxWidth: '37.5rem',
  margin: '0 auto',
  borderRadius: '0.375rem',
  background: theme.color.white,
  color: theme.color.neutral[600],
  boxShadow: cardShadow(theme),
}))

export interface PageCardProps {
  variant?: 'small' | 'large'
  /** Leaves space around the card. */
  padded?: boolean
  minHeight?: string
  children?: ReactNode
}

/** What every dashboard page stands on. */
export const PageCard = ({
  variant = 'small',
  padded = false,
  minHeight = 'calc(100vh - 5rem)',
  children,
}: PageCardProps) => (
  <div style={{ padding: padded ? '0.5rem' : 0 }}>
    <Column style={{ maxWidth: variant === 'large' ? '50rem' : '37.5rem' }}>
      <Card style={{ minHeight }}>{children}</Card>
    </Column>
  </div>
)

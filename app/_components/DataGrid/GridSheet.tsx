import { cardShadow, styled } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'

const Place = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  flexGrow: 1,
  padding: '0.5rem',
  outlineOffset: -2,
})
const Sheet = styled('div')(({ theme }) => ({
  display: 'flex',
  flexDirection: 'column',
  flexGrow: 1,
  borderRadius: 6,
  background: theme.color.white,
  color: theme.color.neutral[600],
  boxShadow: cardShadow(theme),
}))
const Content = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  flexGrow: 1,
  gap: '0.5rem',
  padding: '1rem 0.5rem',
})

/** Above the table: the field that filters it, and what stands beside. */
export const GridTools = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'center',
  gap: '0.5rem 1rem',
  '& > .input-wrapper': { flex: '1 1 12rem', width: 'auto' },
})

/** Holds a table that takes all the width there is. The focus stays here when the table goes. */
export const GridSheet = ({ header, children }: { header: ReactNode; children: ReactNode }) => (
  <Place className="grid-page" tabIndex={-1}>
    <Sheet>
      {header}
      <Content>{children}</Content>
    </Sheet>
  </Place>
)

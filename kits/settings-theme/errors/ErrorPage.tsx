import type { ReactNode } from 'react'
import { styled } from '../styled'
import { FallbackTheme } from '../theme/FallbackTheme'

const Page = styled('div')(({ theme }) => ({
  display: 'grid',
  gridTemplateColumns: 'minmax(0, 1fr)',
  placeItems: 'center',
  boxSizing: 'border-box',
  minHeight: '100%',
  padding: '1rem 0',
  color: theme.color.neutral[600],
}))

const Column = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  alignItems: 'stretch',
  gap: '1rem',
  width: '26rem',
  maxWidth: 'min(100%, 100vw - 1rem)',
})

/** A column in the middle of its place, with or without a theme around it. */
export const ErrorPage = ({ children }: { children: ReactNode }) => (
  <FallbackTheme>
    <Page>
      <Column>{children}</Column>
    </Page>
  </FallbackTheme>
)

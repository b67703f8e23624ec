import { styled, T4 } from 'kits/settings-theme/themeIndex'
import { type ReactNode, useId } from 'react'

const Card = styled('section', { shouldForwardProp: (name) => name !== 'isWide' })<{ isWide?: boolean }>(
  ({ theme, isWide }) => ({
    gridColumn: isWide ? '1 / -1' : undefined,
    display: 'flex',
    flexDirection: 'column',
    gap: '0.75rem',
    minWidth: 0,
    padding: '1rem',
    border: `1px solid ${theme.color.neutral[200]}`,
    borderRadius: 6,
    background: theme.color.white,
  }),
)

interface SectionProps {
  title: string
  /** Takes the whole width of the page. */
  isWide?: boolean
  children: ReactNode
}

export function Section({ title, isWide, children }: SectionProps) {
  const id = useId()
  return (
    <Card aria-labelledby={id} isWide={isWide}>
      <T4 as="h2" id={id}>
        {title}
      </T4>
      {children}
    </Card>
  )
}

import { styled, T4 } from 'kits/settings-theme/themeIndex'
import { type ReactNode, useId } from 'react'

const Card = styled('section')(({ theme }) => ({
  display: 'flex',
  flexDirection: 'column',
  gap: '0.75rem',
  minWidth: 0,
  padding: '1rem',
  border: `1px solid ${theme.color.neutral[200]}`,
  borderRadius: 6,
  background: theme.color.white,
}))

interface SectionProps {
  title: string
  children: ReactNode
}

export function Section({ title, children }: SectionProps) {
  const id = useId()
  return (
    <Card aria-labelledby={id}>
      <T4 as="h2" id={id}>
        {title}
      </T4>
      {children}
    </Card>
  )
}

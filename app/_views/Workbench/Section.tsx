/*
 * Draws one titled card of the workbench. The title links to the path that the page provides
 * through SectionPath, so a section needn't know its own address.
 */
import { cardShadow, styled, T4 } from 'kits/settings-theme/themeIndex'
import { createContext, type ReactNode, useContext, useId } from 'react'
import { Link } from 'react-router'

/** The path that shows the section alone. */
export const SectionPath = createContext('')

/**
 * Only styles use isWide, so it is kept from the DOM element, which has no such attribute.
 */
const Card = styled('section', { shouldForwardProp: (name) => name !== 'isWide' })<{ isWide?: boolean }>(
  ({ theme, isWide }) => ({
    gridColumn: isWide ? '1 / -1' : undefined,
    display: 'flex',
    flexDirection: 'column',
    gap: '0.75rem',
    minWidth: 0,
    padding: '1rem',
    borderRadius: 6,
    background: theme.color.white,
    boxShadow: cardShadow(theme),
  }),
)

interface SectionProps {
  title: string
  /** Takes the whole width of the page. */
  isWide?: boolean
  children: ReactNode
}

export function Section({ title, isWide, children }: SectionProps) {
  // Ties the card to its heading, which gives it an accessible name. The id stays unique with many
  // cards on one page.
  const id = useId()
  return (
    <Card aria-labelledby={id} isWide={isWide}>
      <T4 as="h2" id={id}>
        <Link to={useContext(SectionPath)}>{title}</Link>
      </T4>
      {children}
    </Card>
  )
}

/*
 * Draws a ranking as a heading, a line of column titles and rows of counts. Titles and rows share
 * one flex layout instead of an HTML table, so columns line up only if both have the same number
 * of cells in the same order. The title line is hidden from screen readers; each count brings its
 * own title for them instead.
 */
import { Spoken } from 'kits/settings-theme/Spoken'
import { Column, cardShadow, styled, T6, T7 } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'
import { GenericLinkBase } from '~/_components/ListItems/Base/GenericLinkBase'
import { Section } from '~/_components/SharedDashboardComponents/sharedDashboardComponentsIndex'
import { Translate } from '~/_translate/Translate'
import { StyledLabel } from '~/_views/RoomViews/DashbboardPages/Pages/shared/dashboardPagesSharedIndex'

/**
 * The first cell takes four shares and each other cell one: beside two counts, the name gets four
 * of six. Its minimum width of 0 lets long names shrink and wrap, while counts keep at least
 * 4.5rem.
 */
const Row = styled('div')({
  display: 'flex',
  alignItems: 'center',
  gap: '0.5rem',
  boxSizing: 'border-box',
  width: '100%',
  padding: '0.5rem 0',
  '& > *': { flex: 1, minWidth: '4.5rem', textAlign: 'center' },
  '& > :first-of-type': { flex: 4, minWidth: 0, textAlign: 'left' },
})
/**
 * The side padding equals that of `Card`, which keeps the titles above their columns.
 */
const Titles = styled(Row)(({ theme }) => ({ padding: '0.5rem', color: theme.color.neutral[500] }))
const Card = styled('div')(({ theme }) => ({
  padding: '0 0.5rem',
  borderRadius: '0.375rem',
  background: theme.color.white,
  color: theme.color.neutral[600],
  boxShadow: cardShadow(theme),
}))
const Name = styled(T6)({ display: 'flex', alignItems: 'center', gap: '0.5rem', overflowWrap: 'anywhere' })

interface ActivityTableProps {
  labelId: string
  /** The phrases over the columns. */
  titles: string[]
  children: ReactNode
}

/** What was used most. */
export const ActivityTable = ({ labelId, titles, children }: ActivityTableProps) => (
  <Section>
    <StyledLabel as="h2" label={<Translate id={labelId} />} />
    <Titles aria-hidden>
      {titles.map((id) => (
        <T7 key={id}>
          <Translate id={id} />
        </T7>
      ))}
    </Titles>
    <Column>{children}</Column>
  </Section>
)

interface ActivityRowProps {
  icon: ReactNode
  name?: string | null
  /** By the phrases over their columns, which screen readers hear with each. */
  counts: Record<string, ReactNode>
  /** Without it the row leads nowhere. */
  onClick?: () => void
}

/**
 * Cells follow the order in which the caller wrote the keys of `counts`, so that order must match
 * `titles` in the table. Keys that look like whole numbers would break this, as JavaScript lists
 * those first.
 */
export function ActivityRow({ icon, name, counts, onClick }: ActivityRowProps) {
  const cells = (
    <Row>
      <Name>
        {icon}
        {name}
      </Name>
      {Object.entries(counts).map(([title, count]) => (
        <T6 key={title}>
          <Spoken>
            <Translate id={title} />{' '}
          </Spoken>
          {count}
        </T6>
      ))}
    </Row>
  )
  return onClick ? <GenericLinkBase onClick={onClick}>{cells}</GenericLinkBase> : <Card>{cells}</Card>
}

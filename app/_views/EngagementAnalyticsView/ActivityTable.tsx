import { styled, T6 } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'
import { GenericLinkBase } from '~/_components/ListItems/Base/GenericLinkBase'
import { Translate } from '~/_translate/Translate'
import { Section, StyledLabel } from '~/_views/RoomViews/DashbboardPages/Pages/shared/dashboardPagesSharedIndex'

const Row = styled('div')({
  display: 'flex',
  alignItems: 'center',
  gap: '0.5rem',
  width: '100%',
  '& > *': { flex: 1, minWidth: 0, textAlign: 'center' },
  '& > :first-of-type': { flex: 4, textAlign: 'left' },
})
const Titles = styled(Row)(({ theme }) => ({
  boxSizing: 'border-box',
  padding: '0.25rem 0.5rem',
  color: theme.color.neutral[500],
}))
const Card = styled(Row)(({ theme }) => ({
  boxSizing: 'border-box',
  marginBottom: '0.5rem',
  padding: '0.5rem',
  border: `1px solid ${theme.color.neutral[200]}`,
  borderRadius: '0.375rem',
  color: theme.color.neutral[600],
}))
const Name = styled('span')({ display: 'flex', alignItems: 'center', gap: '0.5rem', overflowWrap: 'anywhere' })

interface ActivityTableProps {
  labelId: string
  /** The phrases over the columns. */
  titles: string[]
  children: ReactNode
}

/** What was used most. */
export const ActivityTable = ({ labelId, titles, children }: ActivityTableProps) => (
  <Section>
    <StyledLabel label={<Translate id={labelId} />} />
    <Titles>
      {titles.map((id) => (
        <T6 key={id}>
          <Translate id={id} />
        </T6>
      ))}
    </Titles>
    {children}
  </Section>
)

interface ActivityRowProps {
  icon: ReactNode
  name?: string | null
  /** Under the further titles. */
  counts: ReactNode[]
  /** Without it the row leads nowhere. */
  onClick?: () => void
}

export function ActivityRow({ icon, name, counts, onClick }: ActivityRowProps) {
  const cells = (
    <>
      <Name>
        {icon}
        {name}
      </Name>
      {counts.map((count, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the columns stay
        <span key={place}>{count}</span>
      ))}
    </>
  )
  if (!onClick) return <Card>{cells}</Card>
  return (
    <GenericLinkBase padded onClick={onClick}>
      <Row>{cells}</Row>
    </GenericLinkBase>
  )
}

/*
 * Lays out the summary counts as tiles from the help desk context.
 */
import { styled } from 'kits/settings-theme/themeIndex'
import { OverviewStat, type OverviewStatType, Section } from '../shared/dashboardPagesSharedIndex'
import { useHelpDeskContext } from './Context/HelpDeskContext'

/**
 * At 45% width two tiles share a line; the remaining 10% is spread between them, or around them
 * when the overall period centres the tiles.
 */
const Tiles = styled('div')({ display: 'flex', flexWrap: 'wrap', rowGap: '1rem', '& > *': { width: '45%' } })

export function Summary() {
  const { summary, daysBackStateType } = useHelpDeskContext()
  return (
    <Section>
      <Tiles style={{ justifyContent: daysBackStateType === 'overall' ? 'center' : 'space-between' }}>
        {summary.map(({ id, count }) => (
          <OverviewStat key={id} type={id as OverviewStatType} count={count} />
        ))}
      </Tiles>
    </Section>
  )
}

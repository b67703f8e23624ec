/*
 * Draws a labelled section with two tiles side by side, for policies and members. The counts are
 * handed on as they are, without a 0 in place of a missing one.
 */
import { styled } from 'kits/settings-theme/themeIndex'
import { Translate } from '~/_translate/Translate'
import {
  OverviewStat,
  Section,
  StyledLabel,
} from '~/_views/RoomViews/DashbboardPages/Pages/shared/dashboardPagesSharedIndex'
import { usePolicyDashboardContext } from '../Context/PolicyDashboardContext'

/**
 * Leaves equal space around each tile.
 */
const Tiles = styled('div')({ display: 'flex', justifyContent: 'space-around' })

export function Stats() {
  const { progress } = usePolicyDashboardContext()
  return (
    <Section>
      <StyledLabel label={<Translate id="stats" />} />
      <Tiles>
        <OverviewStat type="policies" count={progress.policyCount} />
        <OverviewStat type="members" count={progress.userCount} />
      </Tiles>
    </Section>
  )
}

/*
 * Draws a labelled section with a bar of `totalCompleted` against `policyCount`, where a null or
 * undefined count becomes 0. The shared bar is imported as `Progress`, since the component here
 * has its name already.
 */
import { ProgressBar as Progress } from '~/_components/ProgressBar/ProgressBar'
import { Translate } from '~/_translate/Translate'
import { Section, StyledLabel } from '~/_views/RoomViews/DashbboardPages/Pages/shared/dashboardPagesSharedIndex'
import { usePolicyDashboardContext } from '../Context/PolicyDashboardContext'

/** How many policies everybody has accepted. */
export function ProgressBar() {
  const { progress } = usePolicyDashboardContext()
  return (
    <Section>
      <StyledLabel label={<Translate id="overall_progress" />} />
      <Progress
        completed={progress.totalCompleted ?? 0}
        total={progress.policyCount ?? 0}
        labelId="complete_total_policy_desc"
        padded
      />
    </Section>
  )
}

/*
 * Lets the user pick which task list the dashboard shows. The choice goes to onSetTaskType of the
 * dashboard context and nothing is kept here, so the component has to stand within that context's
 * provider.
 */
import { styled } from 'kits/settings-theme/themeIndex'
import { ScreenHead } from 'kits/toasts/ScreenHead'
import { Section } from '~/_components/SharedDashboardComponents/sharedDashboardComponentsIndex'
import { ChoiceToggles } from '~/_components/Toggles/ChoiceToggles'
import { useTaskDashboardContext } from './Context/TaskDashboardContext'
import type { TaskToggleType } from './Context/taskOptions'

/** On phones in two lines: nobody looks for a list that has to be swiped into view. */
const Toggles = styled('div')(({ theme }) => ({
  [`@media ${theme.mediaBreakpoints.mobile}`]: {
    '.MuiTabs-list': { flexWrap: 'wrap', gap: '0.25rem' },
    '.MuiTab-root': { flex: '1 0 40%', minHeight: '2.5rem' },
  },
}))

/**
 * Record makes the compiler ask for a label for each TaskToggleType, so a new type cannot be added
 * without one. The label of createdByMe is assigned_by_me.
 */
const labels: Record<TaskToggleType, string> = {
  assignedToMe: 'assigned_to_me',
  myTeamByMember: 'my_team_by_member',
  myTeamByTask: 'my_team_by_task',
  createdByMe: 'assigned_by_me',
}

export const TaskTypeToggle = () => (
  <ScreenHead>
    <Section hideMarginBottom>
      <Toggles>
        <ChoiceToggles labels={labels} onChange={useTaskDashboardContext().onSetTaskType} />
      </Toggles>
    </Section>
  </ScreenHead>
)

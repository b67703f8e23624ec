import { styled } from 'kits/settings-theme/themeIndex'
import { Section } from '~/_components/SharedDashboardComponents/sharedDashboardComponentsIndex'
import { ToggleContentView } from '~/_components/Toggles/ToggleContentView'
import { Translate } from '~/_translate/Translate'
import { useTaskDashboardContext } from './Context/TaskDashboardContext'
import type { TaskToggleType } from './Context/taskOptions'

/** On phones in two lines: nobody looks for a list that has to be swiped into view. */
const Toggles = styled('div')(({ theme }) => ({
  [`@media ${theme.mediaBreakpoints.mobile}`]: {
    '.MuiTabs-list': { flexWrap: 'wrap' },
    '.MuiTab-root': { flex: '1 0 40%' },
  },
}))

const lists: { id: TaskToggleType; labelId: string }[] = [
  { id: 'assignedToMe', labelId: 'assigned_to_me' },
  { id: 'myTeamByMember', labelId: 'my_team_by_member' },
  { id: 'myTeamByTask', labelId: 'my_team_by_task' },
  { id: 'createdByMe', labelId: 'assigned_by_me' },
]

export function TaskTypeToggle() {
  const { onSetTaskType } = useTaskDashboardContext()
  const toggles = lists.map(({ id, labelId }) => ({ id, label: <Translate id={labelId} />, onClick: onSetTaskType }))
  return (
    <Section hideMarginBottom>
      <Toggles>
        <ToggleContentView toggles={toggles} />
      </Toggles>
    </Section>
  )
}

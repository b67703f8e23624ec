/*
 * Switches between the user's own tasks and all of them. The chosen key goes to the context, where
 * it changes the filter string.
 */
import { ChoiceToggles } from '~/_components/Toggles/ChoiceToggles'
import { Section } from '~/_views/RoomViews/DashbboardPages/Pages/shared/dashboardPagesSharedIndex'
import { useRoomTaskDashboardContext } from './Context/RoomTaskDashboardContext'

export const TaskTypeToggle = () => (
  <Section hideMarginBottom>
    <ChoiceToggles
      labels={{ mine: 'loop_info_mine', all: 'all' }}
      onChange={useRoomTaskDashboardContext().onSetTaskType}
    />
  </Section>
)

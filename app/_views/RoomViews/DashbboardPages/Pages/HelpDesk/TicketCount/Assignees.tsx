/*
 * Shows ticket counts per assignee, with a toggle between assigned, open and closed tickets. The
 * choice is local state, and the lists come from the help desk context.
 */
import { useState } from 'react'
import { ChoiceToggles } from '~/_components/Toggles/ChoiceToggles'
import { Translate } from '~/_translate/Translate'
import { StyledLabel } from '~/_views/RoomViews/DashbboardPages/Pages/shared/dashboardPagesSharedIndex'
import { AssigneeType, StaticList } from '~/_views/RoomViews/DashbboardPages/Pages/shared/StaticList/staticListIndex'
import { useHelpDeskContext } from '../Context/HelpDeskContext'
import { useOpenTickets } from './useOpenTickets'

const labels = { assigned: 'assigned', open: 'open', closed: 'closed' }

/** How many tickets each member has. */
export function Assignees() {
  const { assignees } = useHelpDeskContext()
  const [type, setType] = useState<AssigneeType>(AssigneeType.open)
  // The assigned list decides for the whole block: if it is empty or missing, the toggle is not
  // shown either.
  if (!assignees.assigned?.length) return null
  return (
    <div>
      <StyledLabel label={<Translate id="assignees" />} />
      <ChoiceToggles labels={labels} selected={type} onChange={setType} />
      <AssigneesList type={type} />
    </div>
  )
}

/**
 * A type without a list gives an empty one, so the toggle stays usable even when, say, nobody has
 * closed tickets.
 */
const AssigneesList = ({ type }: { type: AssigneeType }) => (
  <StaticList options={useHelpDeskContext().assignees[type] ?? []} type={type} onClick={useOpenTickets()} />
)

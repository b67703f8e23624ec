/*
 * Draws the counts on the help desk page, with a hint and the edit button above them. Figures and
 * period come from the help desk context, the edit mode from a context of its own, and both
 * together decide whether the section, a notice or nothing is drawn. The custom field cards have
 * their own error boundary, so that the categories and assignees outlast an error in drawing them.
 */
import { ErrorBoundary } from 'kits/error-boundary/ErrorBoundary'
import { Row } from 'kits/settings-theme/themeIndex'
import { Translate } from '~/_translate/Translate'
import {
  NoContent,
  Section,
  StyledLabel,
} from '~/_views/RoomViews/DashbboardPages/Pages/shared/dashboardPagesSharedIndex'
import { InformationBar } from '~/_views/RoomViews/DashbboardPages/Pages/shared/InformationBar'
import { useHelpDeskContext } from '../Context/HelpDeskContext'
import { Assignees } from './Assignees'
import { Counts } from './Counts'
import { CustomFieldsMaps } from './CustomFieldsMaps/CustomFieldsMaps'
import { EditButton } from './EditButton'
import { useHelpDeskDashboardEditContext } from './HelpDeskDashboardEditContext'

/** How many tickets there are of each kind, or that there are none. */
export function TicketCount() {
  const { hasFigures, summary, daysBackStateType, category } = useHelpDeskContext()
  const { editMode } = useHelpDeskDashboardEditContext()
  if (!hasFigures && !editMode) return null // a choice stays in view while another period is read
  // A missing entry and one with the count 0 both mean that no ticket is open.
  const hasOpen = summary.some(({ id, count }) => id === 'openTickets' && count)
  // A shorter period goes on to its counts even without open tickets.
  if (daysBackStateType === 'overall' && !hasOpen && !editMode)
    return <NoContent language="no_content_help_desk_dashboard" />
  return (
    <Section>
      <StyledLabel label={<Translate id="ticket_count" />} />
      <Row align="start">
        <InformationBar>
          <Translate id="tap_item_to_initiate_search" />
        </InformationBar>
        <EditButton />
      </Row>
      <ErrorBoundary>
        <CustomFieldsMaps />
      </ErrorBoundary>
      <Counts labelId="category" counts={category} />
      <Assignees />
    </Section>
  )
}

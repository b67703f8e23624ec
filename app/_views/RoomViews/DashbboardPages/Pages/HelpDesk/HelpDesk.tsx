/*
 * Puts the help desk page together inside its context: period toggle, summary and ticket counts.
 * Only the summary is wrapped in MissingFigures, which gets the loading state, the error and a way
 * to read again; the ticket counts stand outside it. The edit provider encloses both.
 */
import { RoomPage } from '../RoomPage'
import { MissingFigures } from '../shared/MissingFigures'
import { useHelpDeskContext, withHelpDeskContext } from './Context/HelpDeskContext'
import { DaysBack } from './DaysBack'
import { Summary } from './Summary'
import { HelpDeskDashboardEditContextProvider } from './TicketCount/HelpDeskDashboardEditContext'
import { TicketCount } from './TicketCount/TicketCount'

/** The tickets of the room in numbers. */
export const HelpDesk = withHelpDeskContext(function HelpDesk() {
  const { hasFigures, loading, error, refetch } = useHelpDeskContext()
  return (
    <RoomPage type="helpdesk" labelId="help_desk">
      <DaysBack />
      {/* what is chosen there outlives a change of the period */}
      <HelpDeskDashboardEditContextProvider>
        <MissingFigures {...{ hasFigures, loading, error, refetch }}>
          <Summary />
        </MissingFigures>
        <TicketCount />
      </HelpDeskDashboardEditContextProvider>
    </RoomPage>
  )
})

import { useHistory } from 'kits/router/AppRouter'
import type { TicketCount } from '~/graphql/hooks/dashboards/query/useHelpDeskDashboard'
import { useSplitPaneContext } from '~/navigation/SplitPane'
import { useHelpDeskContext } from '../Context/HelpDeskContext'
import { DaysBackParamMap } from '../Context/helpDeskState'

/** Narrows the room's list to the tickets that were counted. */
export function useOpenTickets() {
  const history = useHistory()
  const { setShowDetails } = useSplitPaneContext()
  const { daysBackStateType } = useHelpDeskContext()
  return ({ href }: Pick<TicketCount, 'href'>) => {
    if (!href) return
    history.push(`${href}&days_back=${DaysBackParamMap[daysBackStateType]}`)
    setShowDetails(false)
  }
}

import { useHistory } from 'kits/router/AppRouter'
import type { TicketCount } from '~/graphql/hooks/dashboards/query/useHelpDeskDashboard'
import { useSetShowDetails } from '~/navigation/SplitPane'
import { useHelpDeskContext } from '../Context/HelpDeskContext'
import { DaysBackParamMap } from '../Context/helpDeskState'

/** Narrows the room's list to the tickets that were counted. */
export function useOpenTickets() {
  const history = useHistory()
  const setShowDetails = useSetShowDetails()
  const { daysBackStateType } = useHelpDeskContext()
  return ({ href }: Pick<TicketCount, 'href'>) => {
    if (!href) return
    const { pathname, search } = history.location
    const path = `${href}&days_back=${DaysBackParamMap[daysBackStateType]}`
    const query = new URLSearchParams(search)
    if (!query.has('page')) {
      // The room has opened with this page by itself: the way back has to lead to it, too.
      query.set('page', 'helpdesk')
      history.replace({ search: `${query}` })
    }
    if (path !== pathname + search) history.push(path) // a double click takes one step back, too
    setShowDetails(false)
  }
}

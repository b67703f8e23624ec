import { useHistory } from 'kits/router/AppRouter'
import { useRefetchPostLists } from '~/_components/Post/useRefetchPostLists'
import type { TicketCount } from '~/graphql/hooks/dashboards/query/useHelpDeskDashboard'
import { useSetShowDetails } from '~/navigation/SplitPane'
import { useHelpDeskContext } from '../Context/HelpDeskContext'
import { DaysBackParamMap } from '../Context/helpDeskState'

/** Narrows the room's list to the tickets that were counted. */
export function useOpenTickets() {
  const history = useHistory()
  const setShowDetails = useSetShowDetails()
  const refetchPostLists = useRefetchPostLists()
  const { daysBackStateType, refetch } = useHelpDeskContext()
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
    // A double click takes one step back, too. A list that stands there already may hold tickets that were closed since.
    if (path === pathname + search) refetchPostLists()
    else history.push(path)
    // No news tells of tickets that others have changed, and the count has to be that of the list.
    refetch().catch(() => {}) // `error` tells
    setShowDetails(false)
  }
}

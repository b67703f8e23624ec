import { useHistory } from 'kits/router/AppRouter'
import { useSplitPaneOperations } from '~/navigation/SplitPane'

/** From a member beside a list back to that list, which is loaded anew. Profiles that stand elsewhere stay open. */
export function useLeaveMember(userId: number) {
  const history = useHistory()
  const panes = useSplitPaneOperations()
  return () => {
    panes?.setShouldRefetchList(true)
    const { pathname, search } = history.location // the member may have moved on meanwhile
    const end = `/members/${userId}`
    if (pathname.endsWith(end)) history.push(pathname.slice(0, -end.length) + search)
  }
}

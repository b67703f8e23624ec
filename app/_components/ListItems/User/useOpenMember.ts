import { useLatest } from 'kits/react-tools/useLatest'
import { useHistory } from 'kits/router/AppRouter'
import { useCallback } from 'react'
import { plainPath } from '~/_helpers/location/plainPath'
import { getMemberPath } from './getMemberPath'
import type { ListedUser } from './ListedUser'

/** Opens a member beside the list that they stand in. The function stays the same. */
export function useOpenMember(roomId?: number | string) {
  const latest = useLatest({ history: useHistory(), roomId })
  return useCallback(
    ({ id }: Pick<ListedUser, 'id'>) => {
      const { history, roomId } = latest.current
      const { pathname, search } = history.location
      const path = getMemberPath(history.location, id, roomId)
      if (path !== plainPath(pathname) + search) history.push(path) // a double click takes one step back, too
    },
    [latest],
  )
}

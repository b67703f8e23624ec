import { useEffect, useState } from 'react'
import { useUser } from '~/graphql/hooks/user/query/useUser'
import { unsavedOpenStates } from '../unsavedOpenStates'
import { useSaveOpenState } from './useSaveOpenState'

/** What the member did to categories before the page was loaded anew: the server's menu may not know it, so it is sent again. */
export function useUnsavedOpenStates(): ReadonlyMap<string, boolean> {
  const { data: user } = useUser()
  const { save } = useSaveOpenState()
  const [unsaved] = useState(() => new Map(Object.entries(unsavedOpenStates.read(user?.id))))
  useEffect(() => {
    for (const [id, isOpen] of unsaved) void save(id, isOpen)
  }, [unsaved, save])
  return unsaved
}

import { useEffect, useEffectEvent } from 'react'
import { useSplitPaneContext } from './SplitPaneContext'

/** For the list of a pane: other screens ask it to load anew after they have changed what it shows. */
export function useRequestedRefetch(refetch: () => void) {
  const { shouldRefetchList, setShouldRefetchList } = useSplitPaneContext()
  const takeRequest = useEffectEvent(() => {
    setShouldRefetchList(false)
    refetch()
  })
  useEffect(() => {
    if (shouldRefetchList) takeRequest()
  }, [shouldRefetchList])
}

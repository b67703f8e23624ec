import { useEffect, useEffectEvent } from 'react'

/**
 * Has a list read anew once what a row opens into shows that the row is old: no news tells of what members complete, or
 * of what is removed, while the list is open.
 */
export function useFreshList(isOld: boolean, refetchHeld: () => Promise<unknown>) {
  const readAnew = useEffectEvent(() => void refetchHeld().catch(() => {})) // the list tells of it
  useEffect(() => {
    if (isOld) readAnew()
  }, [isOld])
}

import { type RefObject, useLayoutEffect } from 'react'
import { rememberPlace } from './rememberPlace'

/** For a part of a list that may go while it has the focus, as when its record turns out to be deleted: that stays near. */
export function useFocusNear(part: RefObject<HTMLElement | null>) {
  useLayoutEffect(
    () => () => {
      const { activeElement } = document
      if (part.current?.contains(activeElement)) rememberPlace(activeElement)()
    },
    [part],
  )
}

import { type RefObject, useLayoutEffect, useRef } from 'react'
import { leaveFields } from './leaveFields'

/** Takes the focus out of fields while they are locked, and so `inert`, and back to them afterwards. */
export function useLeftFields(fields: RefObject<HTMLElement | null>, isLocked: boolean) {
  const comeBack = useRef<() => void>(undefined)
  useLayoutEffect(() => {
    if (isLocked) comeBack.current = leaveFields([fields.current!])
    else comeBack.current?.()
  }, [fields, isLocked])
}

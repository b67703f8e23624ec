import { useLatest } from 'kits/react-tools/useLatest'
import { useMemo, useState } from 'react'
import type { FieldFaceProps } from '../FieldComponentProps'
import { useFieldValue } from '../useFieldValue'
import type { EventDatetimeValue } from './EventDatetimeValue'
import { createEvent, getInitialState, settleZone } from './getInitialState'

type Change = (event: EventDatetimeValue) => EventDatetimeValue

/** The event that is edited. What is proposed for a new one isn't reported before the member changes something. */
export function useEventValue(props: Omit<FieldFaceProps<EventDatetimeValue>, 'label'>) {
  const [stored, report] = useFieldValue<EventDatetimeValue>(props)
  const [proposed] = useState(() => createEvent())
  const event = useMemo(() => (stored ? getInitialState(stored) : proposed), [stored, proposed])
  const latest = useLatest(event)
  /** Several changes before the next drawing build on one another. */
  const change = (apply: Change) => {
    latest.current = settleZone(apply(latest.current))
    report(latest.current)
  }
  return { event, change, isProposal: !stored }
}

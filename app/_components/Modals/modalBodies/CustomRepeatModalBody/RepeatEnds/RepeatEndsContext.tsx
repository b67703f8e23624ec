import { createContext, type ReactNode, useContext, useState } from 'react'
import type { RecurrenceRule } from '~/_components/Post/fieldTypes/EventDatetime/Repeat/RecurrenceRule'
import { getDefaultEnds, type RepeatUnit } from './endsOfRule'

type Ends = Pick<RecurrenceRule, 'until' | 'count'>

interface RepeatEndsState {
  /** By a date or after a number of times; undefined for a series without an end. */
  endsType: 'until' | 'count' | undefined
  /** What each of the two says or proposes. */
  state: { until: string; count: number | string }
  setEndsType: (type: 'until' | 'count') => void
  setUntil: (until: string) => void
  setCount: (count: number | string) => void
  repeat: RepeatUnit
  startDatetime: Date
}

const RepeatEndsContext = createContext<RepeatEndsState | undefined>(undefined)

export const useRepeatEndsContext = () => useContext(RepeatEndsContext)!

interface RepeatEndsContextProviderProps {
  recurring: RecurrenceRule
  startDatetime: Date
  onChange: (ends: Ends) => void
  children: ReactNode
}

/** Belongs to one unit: give it the rule's `repeat` as its key. */
export function RepeatEndsContextProvider({
  recurring: { repeat = 'weekly', until, count },
  startDatetime,
  onChange,
  children,
}: RepeatEndsContextProviderProps) {
  /** The rule holds one of the two only; the other one is to come back. */
  const [entered, setEntered] = useState<Partial<RepeatEndsState['state']>>({})
  const proposed = { ...getDefaultEnds(repeat, startDatetime), ...entered }
  const state = { until: until || proposed.until, count: count || proposed.count }

  const setUntil = (until: string) => {
    setEntered({ ...state, until })
    onChange({ until, count: null })
  }
  const setCount = (count: number | string) => {
    setEntered({ ...state, count })
    onChange({ until: null, count })
  }
  const value: RepeatEndsState = {
    endsType: count ? 'count' : until ? 'until' : undefined,
    state,
    setEndsType: (type) => (type === 'count' ? setCount(state.count) : setUntil(state.until)),
    setUntil,
    setCount,
    repeat,
    startDatetime,
  }
  return <RepeatEndsContext value={value}>{children}</RepeatEndsContext>
}

import { Radio } from '~/_components/Radio/radioIndex'
import { useRepeatEndsContext } from './RepeatEndsContext'
import { RepeatEndsOccurrences } from './RepeatEndsOccurrences'
import { RepeatEndsUntil } from './RepeatEndsUntil'

const endsOptions = [
  { value: 'until', label: <RepeatEndsUntil /> },
  { value: 'count', label: <RepeatEndsOccurrences /> },
]

/** How long a series goes on: up to a day, or so many times. */
export function RepeatEnds() {
  const { endsType, setEndsType } = useRepeatEndsContext()
  return (
    <Radio
      aria-label="Ends"
      options={endsOptions}
      value={endsType ?? ''}
      onChange={(_, type) => setEndsType(type as 'until' | 'count')}
    />
  )
}

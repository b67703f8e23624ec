/*
 * Shows the status of an event and, if it has a start, its time in a chip.
 */
import { useMemo } from 'react'
import { formatEventTime } from './formatEventTime'
import { Chip, Status } from './parts'
import type { SectionProps } from './SectionProps'

export function Event({ status, datetime }: SectionProps) {
  // A missing `datetime` becomes an empty object, which formats to an empty string and so gives no
  // chip.
  const time = useMemo(() => formatEventTime(datetime ?? {}), [datetime])
  return (
    <>
      <Status>{status}</Status>
      {time && <Chip>{time}</Chip>}
    </>
  )
}

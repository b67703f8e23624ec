import { publishPost } from 'tests/publishPost'
import { expect, test } from 'vitest'
import { createTenant } from './tenant'

/** Holds one event at a time. */
const MEETING_ROOM = 11

test.each([
  ['Pacific/Auckland', '+13:00'],
  ['America/Los_Angeles', '-08:00'],
])('whole days in %s take the working hours of these days there', async (creator_timezone, zone) => {
  const at = (time: string) => Date.parse(`2040-01-${time}${zone}`) / 1000
  const days = { start_datetime: at('11T00:00'), end_datetime: at('12T00:00'), allDayChecked: true, creator_timezone }
  const hour = (time: string) => ({ start_datetime: at(time), end_datetime: at(time) + 3600 })

  const tenant = createTenant()
  const hold = (event_datetime: object) =>
    publishPost(tenant, { roomId: MEETING_ROOM, title: 'Workshop', form: { event_datetime } })
  await hold(days)
  for (const taken of [hour('11T08:00'), hour('12T16:00'), days]) await expect(hold(taken)).rejects.toThrow()
  for (const free of [hour('10T16:00'), hour('11T06:00'), hour('12T17:00')]) await hold(free)

  const next = { ...days, start_datetime: at('13T00:00'), end_datetime: at('13T00:00') }
  await hold(hour('13T12:00'))
  await expect(hold(next)).rejects.toThrow()
})

/** The widget counts ends as exclusive; everybody else names the last instant or day that belongs to an event. */
interface Span {
  start: Date
  end: Date
}

const dayAfter = (day: Date) => new Date(day.getFullYear(), day.getMonth(), day.getDate() + 1)

interface EventTimes {
  allDay?: boolean | null
  start: Date
  end?: Date | null
}

export const toWidgetTimes = ({ allDay, start, end }: EventTimes) => ({
  allDay: !!allDay,
  start,
  // an end before the start is none
  end: !end || end < start ? undefined : allDay ? dayAfter(end) : end,
})

/** What was dragged out in the widget. */
export const fromWidgetTimes = ({ start, end }: Span): Span => ({ start, end: new Date(end.getTime() - 1) })

/** The months that a page of the widget touches, as the server names them: "1-2027" is January. */
export function monthsOfPage({ start, end }: Span) {
  const months: string[] = []
  const month = new Date(start.getFullYear(), start.getMonth())
  for (; month < end; month.setMonth(month.getMonth() + 1))
    months.push(`${month.getMonth() + 1}-${month.getFullYear()}`)
  return months
}

/** Whether an event, as the widget has it, takes place on the day. */
export const isOn = (day: Date, { start, end = start }: { start: Date; end?: Date }) =>
  start < dayAfter(day) && (start >= day || end > day)

import dayjs from 'dayjs'

/** Containers tell of their events as "(service app) [2021-03-04T10:05:00Z] has started": when, and what has happened. */
export function formatLatestEvent(event?: string | null) {
  const [, time, text = ''] = /\[([^\]]*)\]([^[]*)/.exec(event ?? '') ?? []
  const at = dayjs(time)
  return time && at.isValid() ? at.format('MM/DD/YYYY h:mm A') + text : (event ?? '')
}

/*
 * Shows the time of writing and, where there was one, that of the last change, inside one button
 * that switches between relative and exact. The exact texts are made on each render, whichever
 * form is shown, because they also serve as titles of the two parts.
 */
import { styled, T7 } from 'kits/settings-theme/themeIndex'
import { useState } from 'react'
import { useFormatRelativeTime } from '~/_helpers/time/useFormatRelativeTime'
import { useFormatTimestamp } from '~/_helpers/time/useFormatTimestamp'
import { Translate } from '~/_translate/Translate'

const DATE_FORMAT = 'MM/DD/YYYY, hh:mm:ss A'

const Times = styled('button')(({ theme: { color } }) => ({
  display: 'flex',
  flexWrap: 'wrap',
  columnGap: '0.25rem',
  padding: 0,
  border: 0,
  background: 'none',
  color: color.neutral[500],
  textAlign: 'start',
  whiteSpace: 'nowrap',
  cursor: 'pointer',
}))

interface PostTimestampsProps {
  /** In unix seconds. */
  createdTimestamp?: number | null
  /** 0 when nothing was ever changed. */
  editedTimestamp?: number | null
}

/** When something was written and changed: how long ago, or after a press the exact times. */
export function PostTimestamps({ createdTimestamp, editedTimestamp }: PostTimestampsProps) {
  // One state for both times: a press flips them together, so a relative time never stands beside
  // an exact one.
  const [showRelative, setShowRelative] = useState(true)
  const created = useFormatTimestamp(createdTimestamp, DATE_FORMAT)
  const edited = useFormatTimestamp(editedTimestamp, DATE_FORMAT)
  const createdAgo = useFormatRelativeTime(createdTimestamp)
  const editedAgo = useFormatRelativeTime(editedTimestamp)
  // The `!!` below matters for a timestamp of 0, which a bare && would print as a digit.
  return (
    <Times type="button" onClick={() => setShowRelative(!showRelative)}>
      <T7 title={created}>{showRelative ? createdAgo : created}</T7>
      {!!editedTimestamp && (
        <T7 title={edited}>
          (<Translate id="edited" /> {showRelative ? editedAgo : edited})
        </T7>
      )}
    </Times>
  )
}

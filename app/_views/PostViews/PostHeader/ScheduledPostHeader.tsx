/*
 * Shows a caption and below it the time at which the saved post is due, pushed to the end of the
 * row by the automatic margin.
 */
import { styled, T6, T7 } from 'kits/settings-theme/themeIndex'
import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import { useFormatTimestamp } from '~/_helpers/time/useFormatTimestamp'
import { Translate } from '~/_translate/Translate'

const currentScheduleFormat = 'MMM D, YYYY h:mm A'

const Lines = styled('div')({ marginLeft: 'auto', textAlign: 'right' })
const Caption = styled(T7)(({ theme: { color } }) => ({ color: color.neutral[500] }))

/** When the post will come out. */
export function ScheduledPostHeader() {
  // Undefined without a saved post; the formatter gets it all the same, since a hook can't be
  // skipped.
  const time = usePostContextState(({ saved }) => saved?.scheduledTime)
  return (
    <Lines>
      <Caption>
        <Translate id="scheduled_for" />
      </Caption>
      <T6>{useFormatTimestamp(time, currentScheduleFormat)}</T6>
    </Lines>
  )
}

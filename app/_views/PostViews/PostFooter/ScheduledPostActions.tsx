/*
 * Offers to cancel the schedule of a post, and keeps asking the server for the post meanwhile.
 * Once a refetched post is no longer scheduled, the footer replaces these actions with its usual
 * ones.
 */
import { faCalendarXmark } from '@fortawesome/free-solid-svg-icons/faCalendarXmark'
import { faCircleNotch } from '@fortawesome/free-solid-svg-icons/faCircleNotch'
import { Button } from 'kits/buttons/buttonIndex'
import { GlyphDrawing } from 'kits/icons/glyphs/GlyphDrawing'
import { glyphOf } from 'kits/icons/glyphs/IconDefinition'
import { usePassedFocus } from 'kits/react-tools/usePassedFocus'
import { usePostContextStore } from '~/_components/Post/PostContext/PostContext'
import { useScheduledPost } from '~/_components/Post/PublishMenu/useScheduledPost'
import { useInterval } from '~/_helpers/useInterval'
import { Translate } from '~/_translate/Translate'

/** What can be done with a post that waits for its time. */
export function ScheduledPostActions() {
  const { cancelScheduledPost, cancelLoading } = useScheduledPost()
  const post = usePostContextStore()
  // Once a minute, but with no delay set while a cancellation is under way. `post.get()` is called
  // at each tick, so it uses the store's current `refetchPost`.
  useInterval(() => post.get().refetchPost(), cancelLoading ? null : 60_000) // no news tell that it has come out
  const icon = glyphOf(cancelLoading ? faCircleNotch : faCalendarXmark)
  return (
    <Button
      ref={usePassedFocus()}
      secondary
      width="auto"
      text={<Translate id="cancel_scheduled_post" defaultText="Cancel schedule" />}
      rightIconComponent={<GlyphDrawing glyph={icon} spin={cancelLoading} />}
      disabled={cancelLoading}
      onClick={cancelScheduledPost}
    />
  )
}

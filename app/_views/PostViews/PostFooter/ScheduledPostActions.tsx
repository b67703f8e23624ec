import { faCalendarXmark } from '@fortawesome/free-solid-svg-icons/faCalendarXmark'
import { faCircleNotch } from '@fortawesome/free-solid-svg-icons/faCircleNotch'
import { Button } from 'kits/buttons/buttonIndex'
import { GlyphDrawing } from 'kits/icons/glyphs/GlyphDrawing'
import { glyphOf } from 'kits/icons/glyphs/IconDefinition'
import { useScheduledPost } from '~/_components/Post/PublishMenu/useScheduledPost'
import { Translate } from '~/_translate/Translate'

/** What can be done with a post that waits for its time. */
export function ScheduledPostActions() {
  const { cancelScheduledPost, cancelLoading } = useScheduledPost()
  const icon = glyphOf(cancelLoading ? faCircleNotch : faCalendarXmark)
  return (
    <Button
      secondary
      width="auto"
      text={<Translate id="cancel_scheduled_post" defaultText="Cancel schedule" />}
      rightIconComponent={<GlyphDrawing glyph={icon} spin={cancelLoading} />}
      disabled={cancelLoading}
      onClick={cancelScheduledPost}
    />
  )
}

/*
 * Offers the publish button of a post in a room, with scheduling beside it where the settings
 * allow that. `Publishing` has to stand above `PublishNow`, because the click handler comes from
 * its context and does nothing outside it.
 */
import { Button } from 'kits/buttons/buttonIndex'
import { canBeReleased } from '~/_components/Post/PostContext/draftStates'
import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import { Translate } from '~/_translate/Translate'
import { useScheduledPostsEnabled } from '~/graphql/hooks/settings/featureSwitches'
import { PublishButtonWithScheduledMenu } from './PublishButtonWithScheduledMenu'
import { Publishing, usePublish } from './Publishing'

function PublishNow() {
  // The right corners are square only if scheduling is enabled and the post can be released, so
  // that the button joins what stands beside it.
  const canBeScheduled = useScheduledPostsEnabled()
  const isOffered = usePostContextState(canBeReleased)
  return (
    <Button
      center
      text={<Translate id="publish" />}
      disabled={!isOffered}
      onClick={usePublish()}
      style={canBeScheduled && isOffered ? { borderTopRightRadius: 0, borderBottomRightRadius: 0 } : undefined}
    />
  )
}

/** Publishes a post in its room. The post has to be a draft before: until then there is nothing to publish. */
export function PublishButton() {
  const canBeScheduled = useScheduledPostsEnabled()
  return (
    <Publishing>
      {canBeScheduled ? <PublishButtonWithScheduledMenu PublishButtonComponent={PublishNow} /> : <PublishNow />}
    </Publishing>
  )
}

import { Button } from 'kits/buttons/buttonIndex'
import { useHistory } from 'kits/router/AppRouter'
import { generatePath } from 'react-router'
import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import { useRefetchPostLists } from '~/_components/Post/useRefetchPostLists'
import { Translate } from '~/_translate/Translate'
import { useScheduledPostsEnabled } from '~/graphql/hooks/settings/featureSwitches'
import { routes } from '~/navigation/routes'
import { PublishButtonWithScheduledMenu } from './PublishButtonWithScheduledMenu'
import { Publishing, usePublish } from './Publishing'
import type { PublishedPost } from './usePublishPostWithinPostContext'

function PublishNow() {
  const canBeScheduled = useScheduledPostsEnabled()
  const hasDraft = usePostContextState(({ saved }) => !!saved?.id)
  return (
    <Button
      center
      text={<Translate id="publish" />}
      disabled={!hasDraft}
      onClick={usePublish()}
      style={canBeScheduled && hasDraft ? { borderTopRightRadius: 0, borderBottomRightRadius: 0 } : undefined}
    />
  )
}

/** Publishes a post in its room. The post has to be a draft before: until then there is nothing to publish. */
export function PublishButton() {
  const canBeScheduled = useScheduledPostsEnabled()
  const refetchPostLists = useRefetchPostLists()
  const history = useHistory()
  const handlePublished = ({ postId, roomId }: PublishedPost) => {
    refetchPostLists('home', `rooms-${roomId}`, 'drafts')
    history.push(generatePath(routes.roomPost, { roomId: `${roomId}`, postId: `${postId}` }))
  }
  return (
    <Publishing onPublished={handlePublished}>
      {canBeScheduled ? <PublishButtonWithScheduledMenu PublishButtonComponent={PublishNow} /> : <PublishNow />}
    </Publishing>
  )
}

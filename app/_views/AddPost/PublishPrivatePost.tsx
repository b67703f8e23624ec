import { faPaperPlane } from '@fortawesome/free-solid-svg-icons/faPaperPlane'
import { Button } from 'kits/buttons/buttonIndex'
import { useHistory } from 'kits/router/AppRouter'
import { generatePath } from 'react-router'
import { useRefetchPostLists } from '~/_components/Post/useRefetchPostLists'
import { Translate } from '~/_translate/Translate'
import { routes } from '~/navigation/routes'
import { Publishing, usePublish } from './Publishing'
import type { PublishedPost } from './usePublishPostWithinPostContext'

const SendButton = () => (
  <Button center text={<Translate id="publish" />} rightIcon={faPaperPlane} onClick={usePublish()} />
)

/** Sends a private post to its recipients. */
export function PublishPrivatePost() {
  const refetchPostLists = useRefetchPostLists()
  const history = useHistory()
  const handlePublished = ({ postId }: PublishedPost) => {
    refetchPostLists('privatePosts', 'drafts')
    history.push(generatePath(routes.privatePost, { postId: `${postId}` }))
  }
  return (
    <Publishing onPublished={handlePublished}>
      <SendButton />
    </Publishing>
  )
}

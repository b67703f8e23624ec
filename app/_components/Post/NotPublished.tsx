import { useFailureText } from 'kits/settings-theme/failureText'
import { Translate } from '~/_translate/Translate'
import { inDoubt } from '~/graphql/client/failurePhrase'
import { isObstacle } from './PostContext/release'

/** For toasts about a press that didn't publish the post: the next one takes its place. */
export const notPublishedToast = { key: 'not published' }

/** Says that a post is not out, and why, as far as the server or the line tells; or that nobody knows yet. */
export function NotPublished({ failure }: { failure?: unknown }) {
  const failureText = useFailureText()
  if (failure === inDoubt || isObstacle(failure)) return failureText(failure)
  return (
    <>
      <div>
        <Translate id="post_not_published" defaultText="Error publishing post." />
      </div>
      {!!failure && <div>{failureText(failure)}</div>}
    </>
  )
}

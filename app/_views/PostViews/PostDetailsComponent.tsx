/*
 * Shows one post in full, taken from the given id or else from the route. A cached row supplies
 * the title and the author at once, while a loader holds the place of the body until the full post
 * is there. If the post is deleted, or loading ends without a full one, nothing is drawn, a toast
 * gives the reason and the address is replaced.
 */
import { decodeReferences } from 'kits/content/decodeReferences'
import { UserAvatar } from 'kits/content/UserAvatar'
import { ErrorBoundary } from 'kits/error-boundary/ErrorBoundary'
import { ContentLoader, Loader } from 'kits/loaders/loaderIndex'
import { useHistory } from 'kits/router/AppRouter'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { cardShadow, styled, T4, T6, TextBody } from 'kits/settings-theme/themeIndex'
import { useSnackbar } from 'kits/toasts/toastIndex'
import { useEffect, useEffectEvent } from 'react'
import { MessageHTMLContent } from '~/_components/HTMLContent/MessageHTMLContent'
import { Translate } from '~/_translate/Translate'
import { usePost, usePostPublishedSubscription } from '~/graphql/hooks/posts/postsHooksIndex'
import { pathOfList, usePostRouting } from './usePostRouting'

const Page = styled('div')({
  boxSizing: 'border-box',
  maxWidth: '50rem',
  margin: '0 auto',
  padding: '1rem 1rem 10rem',
  userSelect: 'text',
})
const Card = styled('article')(({ theme }) => ({
  display: 'flex',
  flexDirection: 'column',
  gap: '1rem',
  padding: '1.5rem',
  borderRadius: theme.shape.borderRadius,
  background: theme.color.white,
  color: theme.color.neutral[600],
  boxShadow: cardShadow(theme),
  overflowWrap: 'anywhere',
}))
const Author = styled('div')({ display: 'flex', alignItems: 'center', gap: '0.5rem' })

/** The pane around is still scrolled to where the post before was left. */
const startAtTop = (page: HTMLElement | null) => {
  // React calls this ref when the page is mounted, and with null when it goes. It is defined
  // outside the component to stay the same function: a new one in each draw would be called each
  // time and throw the reader back to the top.
  if (page?.parentElement) page.parentElement.scrollTop = 0
}

/** The open post. What its row knows shows at once. */
function PostDetails({ postId }: { postId: number }) {
  const { data: post, loading } = usePost({ postId })
  usePostPublishedSubscription({ postId })
  const { cdn_url: cdnUrl = '' } = useAppSettings()
  const { enqueueSnackbar } = useSnackbar()
  const history = useHistory()

  // The mere presence of the key `cached` marks a partial post, whatever its value.
  const isFull = !!post && !('cached' in post)
  const isGone = !!post?.deleted
  // Holds for a read that failed as well as for one that brought nothing: all that counts is that
  // loading is over and no full post is there.
  const isMissing = !loading && !isFull
  // As an effect event it sees the newest `isGone` and history without being a dependency, so the
  // effect below runs only when one of its two flags changes.
  const leave = useEffectEvent(() => {
    enqueueSnackbar(<Translate id={isGone ? 'post_deleted' : 'err_removed'} />)
    const { pathname, search } = history.location
    // Replacing the entry keeps the Back button from leading to the post again. A deleted post
    // leads to its list with the query kept, a missing one to the home page.
    history.replace(isGone ? `${pathOfList(pathname)}${search}` : '/home')
  })
  useEffect(() => {
    if (isGone || isMissing) leave()
  }, [isGone, isMissing])

  if (isGone || isMissing) return null
  return (
    <Page ref={startAtTop}>
      <Card>
        {post ? <T4 as="h1">{decodeReferences(post.content?.title ?? '')}</T4> : <ContentLoader height="1.5rem" />}
        {post?.user && (
          <Author>
            <UserAvatar user={post.user} size={32} cdnUrl={cdnUrl} />
            <T6>{post.user.displayName}</T6>
          </Author>
        )}
        {isFull ? (
          <TextBody as="div">
            <MessageHTMLContent
              textContent={post.content?.form?.body?.value ?? ''}
              inlineAttachments={post.content?.attachments?.flatMap(({ url, ...file }) =>
                url ? { ...file, url } : [],
              )}
            />
          </TextBody>
        ) : (
          <Loader size={30} isRelative text={<Translate id="loading_post_details" />} />
        )}
      </Card>
    </Page>
  )
}

interface PostDetailsComponentProps {
  /** The post of the address without it. */
  postId?: number
}

/** A post in full, wherever one is read. */
export function PostDetailsComponent({ postId: given }: PostDetailsComponentProps) {
  const { postId: ofRoute } = usePostRouting()
  const postId = given ?? ofRoute
  // The key mounts `PostDetails` anew for another id. Without it the same page element could stay,
  // and its ref would not scroll to the top for the next post.
  return (
    <ErrorBoundary resetKey={`${postId}`}>
      <PostDetails key={postId} postId={postId} />
    </ErrorBoundary>
  )
}

import { decodeReferences } from 'kits/content/decodeReferences'
import { ErrorBoundary } from 'kits/error-boundary/ErrorBoundary'
import { useDocumentTitle } from 'kits/react-tools/useDocumentTitle'
import { useIsDue } from 'kits/react-tools/useIsDue'
import { styled } from 'kits/settings-theme/themeIndex'
import { useEffect, useLayoutEffect, useRef, useState } from 'react'
import { ModalOwner } from '~/_components/Modals/ModalOwner'
import { markOpenPost } from '~/_helpers/postInView'
import { usePostRouting } from '../usePostRouting'
import { LONG_PAGE } from './EndOfPost'
import { LazyOpenPost } from './LazyOpenPost'
import { PostPlace } from './PostPlace'
import { useOpenPost } from './useOpenPost'

/** As wide as the pane, over whose corner buttons float; the post stands in the middle. */
const Page = styled('div')(({ theme }) => ({
  display: 'grid',
  gridTemplateColumns: 'minmax(1rem, 1fr) minmax(0, 48rem) minmax(1rem, 1fr)',
  userSelect: 'text',
  '& > :first-of-type': { gridArea: '1 / 2', margin: '1rem 0 10rem' },
  // a phone has no room for the edges of a dialog and of a page
  [`@media ${theme.mediaBreakpoints.mobile}`]: {
    '[role=dialog] &': { gridTemplateColumns: '0 minmax(0, 1fr) 0', '& > :first-of-type': { marginTop: 0 } },
  },
}))

/** In ms. */
const PATIENCE = 300

/**
 * Mostly the post itself comes right behind the frame that answers the tap: then its page is drawn once, and not before that
 * with what a list knows.
 */
function useIsPageDue(isRead: boolean) {
  const isSeen = useIsDue()
  const [hasWaited, setHasWaited] = useState(isSeen)
  useEffect(() => {
    if (hasWaited) return
    const timer = setTimeout(() => setHasWaited(true), PATIENCE)
    return () => clearTimeout(timer)
  }, [hasWaited])
  return isSeen && (isRead || hasWaited)
}

function Post({ postId }: { postId: number }) {
  const read = useOpenPost(postId)
  useDocumentTitle(decodeReferences(read.post?.content?.title ?? ''))
  if (!useIsPageDue(!read.loading)) return <PostPlace post={read.post} />
  return <LazyOpenPost postId={postId} {...read} />
}

/** Its pane starts at the top with each post. */
function usePage(postId: number) {
  const page = useRef<HTMLDivElement>(null)
  useEffect(() => {
    const watch = new ResizeObserver(([entry]) => {
      // No state: all of the post would be drawn again for it.
      if (entry!.contentRect.height > window.innerHeight) page.current!.toggleAttribute(LONG_PAGE, true)
    })
    watch.observe(page.current!)
    return () => watch.disconnect()
  }, [])
  // biome-ignore lint/correctness/useExhaustiveDependencies: it is still scrolled to where the post before was left
  useLayoutEffect(() => {
    page.current!.parentElement!.scrollTop = 0
  }, [postId])
  return page
}

interface PostDetailsComponentProps {
  /** The post of the address without it. */
  postId?: number
  /** Runs when the post's page goes. */
  onClose?: () => void
}

/** A post in full, wherever one is read. */
export function PostDetailsComponent({ postId: given, onClose }: PostDetailsComponentProps) {
  const { postId: ofRoute } = usePostRouting()
  const postId = given ?? ofRoute
  const page = usePage(postId)
  useEffect(() => onClose, [onClose])
  return (
    <Page ref={page} {...markOpenPost(postId)}>
      <ErrorBoundary resetKey={`${postId}`}>
        {/* each post has a state of its own, in everything below */}
        <ModalOwner key={postId}>
          <Post postId={postId} />
        </ModalOwner>
      </ErrorBoundary>
    </Page>
  )
}

import { decodeReferences } from 'kits/content/decodeReferences'
import { ErrorBoundary } from 'kits/error-boundary/ErrorBoundary'
import { useDocumentTitle } from 'kits/react-tools/useDocumentTitle'
import { styled } from 'kits/settings-theme/themeIndex'
import { useEffect, useLayoutEffect, useRef, useState } from 'react'
import { usePostRouting } from '../usePostRouting'
import { LazyOpenPost } from './LazyOpenPost'
import { useOpenPost } from './useOpenPost'

/** As wide as the pane, over whose corner buttons float; the post stands in the middle. */
const Page = styled('div')({
  display: 'grid',
  gridTemplateColumns: 'minmax(1rem, 1fr) minmax(0, 48rem) minmax(1rem, 1fr)',
  userSelect: 'text',
  '& > :first-of-type': { gridArea: '1 / 2', margin: '1rem 0 10rem' },
})

function Post({ postId, showFooter }: { postId: number; showFooter: boolean }) {
  const read = useOpenPost(postId)
  useDocumentTitle(decodeReferences(read.post?.content?.title ?? ''))
  return <LazyOpenPost postId={postId} showFooter={showFooter} {...read} />
}

/** Its pane starts at the top with each post. Tells whether a post has been longer than the window. */
function usePage(postId: number) {
  const page = useRef<HTMLDivElement>(null)
  const [hasBeenLong, setHasBeenLong] = useState(false)
  useEffect(() => {
    const watch = new ResizeObserver(([entry]) => {
      if (entry!.contentRect.height > window.innerHeight) setHasBeenLong(true)
    })
    watch.observe(page.current!)
    return () => watch.disconnect()
  }, [])
  // biome-ignore lint/correctness/useExhaustiveDependencies: it is still scrolled to where the post before was left
  useLayoutEffect(() => {
    page.current!.parentElement!.scrollTop = 0
  }, [postId])
  return { page, hasBeenLong }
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
  const { page, hasBeenLong } = usePage(postId)
  useEffect(() => onClose, [onClose])
  return (
    <Page ref={page}>
      <ErrorBoundary resetKey={`${postId}`}>
        {/* each post has a state of its own, in everything below */}
        <Post key={postId} postId={postId} showFooter={hasBeenLong} />
      </ErrorBoundary>
    </Page>
  )
}

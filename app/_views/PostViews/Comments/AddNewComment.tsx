import { findScroller } from 'kits/react-tools/findScroller'
import { cardShadow, screenOnly, styled } from 'kits/settings-theme/themeIndex'
import { useEffect, useLayoutEffect, useRef, useState } from 'react'
import { MaxWidthContainer } from '../PostDetails/MaxWidthContainer'
import { CommentField } from './CommentField'
import { useGlobalCommentContext } from './GlobalCommentContext'

const Card = styled('div')(({ theme }) => ({
  padding: '1rem',
  borderRadius: theme.shape.borderRadius,
  background: theme.color.white,
  boxShadow: cardShadow(theme),
  '&:focus-visible': theme.focusVisible,
  ...screenOnly,
}))

/** How far the page around an element can still be scrolled down, in px. */
function roomBelow(element: HTMLElement) {
  const page = findScroller(element)
  return page ? page.scrollHeight - page.clientHeight - page.scrollTop : 0
}

/** The composer: it writes a comment on the post, or with `inner` an answer to another comment. */
export function AddNewComment({ inner = false }: { inner?: boolean }) {
  const place = useRef<HTMLDivElement>(null)
  const card = useRef<HTMLDivElement>(null)
  const key = useGlobalCommentContext((writing) => writing.key)
  useEffect(() => {
    // Whoever has sent or discarded a comment goes on from here by keyboard, and not from the top of the page.
    if (key && document.activeElement === document.body) card.current!.focus({ preventScroll: true })
  }, [key])
  const [{ visits, minHeight }, setLeft] = useState({ visits: 0, minHeight: 0 })
  useLayoutEffect(() => {
    const composer = card.current!
    const thread = composer.closest('section')
    return () => {
      if (!composer.contains(document.activeElement)) return
      // A draft that has waited opens in the thread instead, and has the focus then.
      setTimeout(() => {
        if (document.activeElement !== document.body) return
        const form = thread?.querySelector('[data-comment-form]')
        form?.closest<HTMLElement>('[tabindex]')?.focus({ preventScroll: true })
      })
    }
  }, [])
  // Whoever goes on elsewhere is about to press something there. At its end the page would slide down under the pointer.
  const handleLeave = () =>
    setLeft({ visits: visits + 1, minHeight: place.current!.offsetHeight - roomBelow(place.current!) })
  return (
    <div ref={place} style={{ minHeight }}>
      <Card ref={card} tabIndex={-1}>
        <MaxWidthContainer>
          <CommentField key={visits} kind={inner ? 'reply' : 'comment'} onLeave={inner ? undefined : handleLeave} />
        </MaxWidthContainer>
      </Card>
    </div>
  )
}

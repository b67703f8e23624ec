import { findScroller } from 'kits/react-tools/findScroller'
import { useLatest } from 'kits/react-tools/useLatest'
import { useEffect, useRef } from 'react'
import { SubscriptionToggle } from '~/_components/Buttons'
import { useSubscribeToPost, useUnsubscribeFromPost } from '~/graphql/hooks/posts/postsHooksIndex'

interface PostSubscribeButtonProps {
  postId: number
  subscribed: boolean
  withText: boolean
  /** Hears whether the button is scrolled into view, each time that this changes. */
  onVisibility?: (isVisible: boolean) => void
}

/** Turns the member's notifications of a post on and off. */
export function PostSubscribeButton({ postId, subscribed, withText, onVisibility }: PostSubscribeButtonProps) {
  const { subscribeToPost, loading: isSubscribing } = useSubscribeToPost({ postId })
  const { unsubscribeFromPost, loading: isUnsubscribing } = useUnsubscribeFromPost({ postId })

  const button = useRef<HTMLButtonElement>(null)
  const latest = useLatest(onVisibility)
  const isWatched = !!onVisibility
  useEffect(() => {
    if (!isWatched) return
    const watch = new IntersectionObserver((reports) => latest.current?.(reports.at(-1)!.isIntersecting), {
      root: findScroller(button.current!), // with which it slides in and out on a phone
    })
    watch.observe(button.current!)
    return () => watch.disconnect()
  }, [isWatched, latest])

  const handleClick = () => {
    if (isSubscribing || isUnsubscribing) return
    void (subscribed ? unsubscribeFromPost() : subscribeToPost())
  }
  return <SubscriptionToggle ref={button} subscribed={subscribed} withText={withText} onClick={handleClick} />
}

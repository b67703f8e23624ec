import { faRss } from '@fortawesome/free-solid-svg-icons/faRss'
import { Button } from 'kits/buttons/buttonIndex'
import { useLatest } from 'kits/react-tools/useLatest'
import { useEffect, useRef } from 'react'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import { useSubscribeToPost, useUnsubscribeFromPost } from '~/graphql/hooks/posts/postsHooksIndex'

interface PostSubscribeButtonProps {
  postId: number
  subscribed: boolean
  withText: boolean
  /** Hears whether the button lies inside the window, each time that this changes. */
  onVisibility?: (isVisible: boolean) => void
}

/** Turns the member's notifications of a post on and off. */
export function PostSubscribeButton({ postId, subscribed, withText, onVisibility }: PostSubscribeButtonProps) {
  const { subscribeToPost, loading: isSubscribing } = useSubscribeToPost({ postId })
  const { unsubscribeFromPost, loading: isUnsubscribing } = useUnsubscribeFromPost({ postId })
  const label = useTranslate({ id: 'subscribe' })

  const button = useRef<HTMLButtonElement>(null)
  const latest = useLatest(onVisibility)
  const isWatched = !!onVisibility
  useEffect(() => {
    if (!isWatched) return
    const watch = new IntersectionObserver((reports) => latest.current?.(reports.at(-1)!.isIntersecting))
    watch.observe(button.current!)
    return () => watch.disconnect()
  }, [isWatched, latest])

  const handleClick = () => {
    if (isSubscribing || isUnsubscribing) return
    void (subscribed ? unsubscribeFromPost() : subscribeToPost())
  }
  return (
    <Button
      ref={button}
      type="button"
      tertiary={!subscribed}
      withBorder={!subscribed}
      width={withText ? '100%' : '2.5rem'}
      text={withText ? <Translate id={subscribed ? 'subscribed' : 'subscribe'} /> : undefined}
      rightIcon={faRss}
      aria-label={withText ? undefined : label}
      aria-pressed={withText ? undefined : subscribed}
      title={withText ? undefined : label}
      onClick={handleClick}
    />
  )
}

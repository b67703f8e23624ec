import { faRss } from '@fortawesome/free-solid-svg-icons/faRss'
import { Button } from 'kits/buttons/buttonIndex'
import { useAction } from 'kits/toasts/toastIndex'
import { Translate } from '~/_translate/Translate'
import { useSubscribeToUser } from '~/graphql/hooks/user/mutations/useSubscribeToUser'
import { useUnsubscribeFromUser } from '~/graphql/hooks/user/mutations/useUnsubscribeFromUser'
import type { MemberProfile } from '~/graphql/hooks/user/query/useMemberProfile'
import { useUser } from '~/graphql/hooks/user/query/useUser'

/** Follows another member, or ends that. */
export function ProfileSubscribeButton({ user: { id, subscribed } }: { user: MemberProfile }) {
  const { data: viewer } = useUser()
  const { subscribeToUser } = useSubscribeToUser({ userId: id })
  const { unsubscribeFromUser } = useUnsubscribeFromUser({ userId: id })
  const { run } = useAction({ failure: 'toast' })
  if (viewer?.id === id) return null
  return (
    <Button
      quaternary={!subscribed}
      width="fit-content"
      rightIcon={faRss}
      text={<Translate id={subscribed ? 'subscribed' : 'subscribe'} />}
      onClick={() => run(subscribed ? unsubscribeFromUser : subscribeToUser)}
    />
  )
}

import { type ToastOptions, useAction, useSnackbar } from 'kits/toasts/toastIndex'
import { Translate } from '~/_translate/Translate'

interface Subscription {
  /** What is subscribed to, by its name. */
  name?: string | null
  subscribed: boolean
}
interface SubscriptionChange extends Subscription {
  /** Not for those who can only end it. Its success is told unless it resolves to nothing, or false. */
  subscribe?: () => unknown
  unsubscribe: () => unknown
  /** Where its success is told; at the top in the middle without it. */
  anchorOrigin?: ToastOptions['anchorOrigin']
}

/** Tells what a subscription has become: one word at a time, though many may be changed in a row. */
export function useSubscriptionToast(anchorOrigin?: ToastOptions['anchorOrigin']) {
  const { enqueueSnackbar } = useSnackbar()
  return ({ name, subscribed }: Subscription) => {
    const message = subscribed ? 'subscribe_success_name_message' : 'unsubscribe_success_name_message'
    enqueueSnackbar(<Translate id={message} extraProps={{ name }} />, { key: 'subscription-changed', anchorOrigin })
  }
}

/** For a `SubscriptionToggle`: starts or ends a subscription, one at a time, and tells what has come of it once that is clear. */
export function useSubscriptionChange({ name, subscribed, subscribe, unsubscribe, anchorOrigin }: SubscriptionChange) {
  const tellSubscription = useSubscriptionToast(anchorOrigin)
  const { run, running } = useAction({ failure: 'toast' })
  const change = async () => {
    if (await (subscribed ? unsubscribe() : subscribe?.())) tellSubscription({ name, subscribed: !subscribed })
  }
  return { isBusy: running, onClick: () => run(change) }
}

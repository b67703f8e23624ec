import { isByRepeatedClick } from 'kits/react-tools/isRepeatedClick'
import { type ToastOptions, useFailureToast, useSnackbar } from 'kits/toasts/toastIndex'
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
  /** Such a change waits for its answer: a press does nothing. */
  loading: boolean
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

/**
 * Starts or ends a subscription, and tells what has become of it once that is clear. Where an answer got lost, the member may
 * think again meanwhile.
 */
export function useSubscriptionChange({
  name,
  subscribed,
  subscribe,
  unsubscribe,
  loading,
  anchorOrigin,
}: SubscriptionChange) {
  const tellSubscription = useSubscriptionToast(anchorOrigin)
  const { attempt } = useFailureToast('subscription-failed')
  return () => {
    if (loading || isByRepeatedClick()) return // on a quick line the first press of a double click is done by now
    void attempt(async () => {
      if (await (subscribed ? unsubscribe() : subscribe?.())) tellSubscription({ name, subscribed: !subscribed })
    })
  }
}

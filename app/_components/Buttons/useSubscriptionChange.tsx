import { type ToastOptions, useFailureToast, useSnackbar } from 'kits/toasts/toastIndex'
import { useRef } from 'react'
import { Translate } from '~/_translate/Translate'

interface SubscriptionChange {
  /** What is subscribed to, by its name. */
  name?: string | null
  subscribed: boolean
  subscribe: () => unknown
  unsubscribe: () => unknown
  /** Where its success is told; at the top in the middle without it. */
  anchorOrigin?: ToastOptions['anchorOrigin']
}

/** Starts or ends a subscription, and tells what has become of it once the server has answered. One runs at a time. */
export function useSubscriptionChange({ name, subscribed, subscribe, unsubscribe, anchorOrigin }: SubscriptionChange) {
  const { enqueueSnackbar } = useSnackbar()
  const { tellFailure, takeBackFailure } = useFailureToast('subscription-failed')
  const isRunning = useRef(false)
  return async () => {
    if (isRunning.current) return
    isRunning.current = true
    takeBackFailure()
    try {
      await (subscribed ? unsubscribe() : subscribe())
      const message = subscribed ? 'unsubscribe_success_name_message' : 'subscribe_success_name_message'
      // one word at a time, though many may be changed in a row
      enqueueSnackbar(<Translate id={message} extraProps={{ name }} />, { key: 'subscription-changed', anchorOrigin })
    } catch (error) {
      tellFailure(error)
    } finally {
      isRunning.current = false
    }
  }
}

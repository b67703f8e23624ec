import { useEffect, useEffectEvent } from 'react'
import { isRefusal } from '~/graphql/client/failurePhrase'
import { onReconnect } from '~/graphql/client/websocket/transports'

/** Reads once more, when the line is back, what has failed with it: nobody has to press for that. Refusals stay. */
export function useRetryOnReturn(failure: unknown, retry: () => unknown) {
  const retryIfLost = useEffectEvent(() => {
    if (failure && !isRefusal(failure)) void retry()
  })
  useEffect(() => onReconnect(() => retryIfLost()), [])
}

import { senderAddress } from 'kits/connected-pages/connectedPages'
import { useCallback, useEffect } from 'react'
import { dispatchMessage } from './messageMap'
import type { VFrameAction, VFrameHandler, VFrameMessage } from './VFrameAction'

/**
 * Hears the connected pages, in frames and windows: with an action, the callback gets its messages; without one, each
 * message goes to the handler of its action. What others post to the client's window, texts' own frames and developer
 * tools among them, is never heard.
 */
export function useVFrame<Action extends VFrameAction>(action?: Action, callback?: VFrameHandler<Action>) {
  const handleMessage = useCallback(
    (e: MessageEvent) => {
      if (senderAddress(e) === undefined) return
      try {
        if (!action) dispatchMessage(e)
        else if (e.data?.action === action) callback?.({ e: e as VFrameMessage<Action> })
      } catch (error) {
        // Of what a page sends, nothing is sure to be right. It gets no answer then.
        console.error(error)
      }
    },
    [action, callback],
  )
  useEffect(() => {
    window.addEventListener('message', handleMessage)
    return () => window.removeEventListener('message', handleMessage)
  }, [handleMessage])
  return { handleMessage }
}

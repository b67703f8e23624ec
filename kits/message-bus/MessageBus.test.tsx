/*
 * Mounts one reader and two senders under one provider, and checks the order in which the queue
 * hands over what both send while mounting.
 */
import { render, waitFor } from '@testing-library/react'
import { useEffect } from 'react'
import { expect, test } from 'vitest'
import { BusMessageType, MessageBusContextProvider, useMessageBus, useSendBusMessage } from './MessageBus'

const received: unknown[] = []
function Receiver() {
  const { message } = useMessageBus()
  useEffect(() => {
    received.push(message?.params.name)
  }, [message])
  return null
}

function Sender({ name }: { name: string }) {
  const sendBusMessage = useSendBusMessage()
  useEffect(() => sendBusMessage({ type: BusMessageType.openDrawer, params: { name } }), [name, sendBusMessage])
  return null
}

test('messages sent at the same moment all arrive, each once', async () => {
  render(
    <MessageBusContextProvider>
      <Receiver />
      <Sender name="first" />
      <Sender name="second" />
    </MessageBusContextProvider>,
  )
  // The first `undefined` is the empty bus at mount. The last shows that the queue empties itself
  // once 'second' has had its time.
  await waitFor(() => expect(received).toEqual([undefined, 'first', 'second', undefined]))
})

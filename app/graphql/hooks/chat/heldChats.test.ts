import type { ApolloClient } from '@apollo/client'
import { handOver, unpackFor } from 'kits/session-native/luggage'
import { endStay } from 'kits/session-native/stay'
import { expect, test } from 'vitest'
import { createChatRoom } from './createChatRoom'
import { hasUnsentMessages, holdChat, takeLeftWords } from './heldChats'

test('words wait for their member, though a notice asks for their chat before anybody has signed in', async () => {
  const client = { onClearStore() {} } as unknown as ApolloClient
  const open = () => holdChat(client, 1, () => createChatRoom(async () => ({ messages: [] }), takeLeftWords(1)))
  const signIn = () => unpackFor(1, () => '/')
  signIn()
  handOver('chat-1-drafts', [[0, 'half']])
  endStay('over')
  expect([...open().drafts]).toEqual([])
  signIn()
  expect([...open().drafts]).toEqual([[0, 'half']])
  expect(open()).toBe(open())
  let signOut = async () => {}
  const onClearStore = (clear: typeof signOut) => {
    signOut = clear
  }
  expect(hasUnsentMessages({ onClearStore } as unknown as ApolloClient), 'after the tenant got another name').toBe(true)
  await signOut()
  expect([...open().drafts], 'the browser would ask about them on the sign-in screen').toEqual([])
})

import type { ApolloClient } from '@apollo/client'
import { handOver, unpackFor } from 'kits/session-native/luggage'
import { closeLuggage } from 'kits/session-native/packing'
import { expect, test } from 'vitest'
import { createChatRoom } from './createChatRoom'
import { hasUnsentMessages, holdChat, takeLeftWords } from './heldChats'

test('words wait for their member, though a notice asks for their chat before anybody has signed in', () => {
  const client = { onClearStore() {} } as unknown as ApolloClient
  const open = () => holdChat(client, 1, () => createChatRoom(async () => ({ messages: [] }), takeLeftWords(1)))
  const signIn = () => unpackFor(1, () => '/')
  signIn()
  handOver('chat-1-drafts', [[0, 'half']])
  closeLuggage()
  expect([...open().drafts]).toEqual([])
  signIn()
  expect([...open().drafts]).toEqual([[0, 'half']])
  expect(open()).toBe(open())
  const afterNewName = { onClearStore() {} } as unknown as ApolloClient
  expect(hasUnsentMessages(afterNewName)).toBe(true)
})

/*
 * Follows a message from the cache to `localStorage` and back, with the preference off, on, and on
 * within a native shell. It also starts from a copy that can't be parsed.
 */
import { gql, InMemoryCache } from '@apollo/client'
import { expect, test, vi } from 'vitest'
import { createPersistor } from './persistor'

const query = gql`{ message }`
/**
 * The key that the library uses by default, as `createPersistor` names none.
 */
const STORED = 'apollo-cache-persist'

const writeMessage = async () => {
  const cache = new InMemoryCache()
  const persistor = await createPersistor(cache)
  cache.writeQuery({ query, data: { message: 'between us' } })
  // Writing is delayed after a change, so time has to pass; callers must have fake timers on.
  await vi.advanceTimersByTimeAsync(5000)
  return persistor
}

test('the cache reaches the disk only where a developer wants it', async () => {
  vi.useFakeTimers()
  const persistor = await writeMessage()
  expect(localStorage.getItem(STORED)).toBeNull()

  localStorage.setItem('persist', 'true')
  window.nativeShell = {}
  await writeMessage()
  expect(localStorage.getItem(STORED)).toBeNull()

  delete window.nativeShell
  await writeMessage()
  expect(localStorage.getItem(STORED)).toContain('between us')
  const next = new InMemoryCache()
  await createPersistor(next)
  expect(next.readQuery({ query })).toEqual({ message: 'between us' })

  // This persistor was made before the preference was set and has not loaded the library: `purge`
  // removes the key by itself.
  await persistor.purge()
  expect(localStorage.getItem(STORED)).toBeNull()
})

test('a damaged copy does not keep the client from starting', async () => {
  localStorage.setItem('persist', 'true')
  localStorage.setItem(STORED, '{"ROOT')
  vi.spyOn(console, 'error').mockReturnValue()
  await createPersistor(new InMemoryCache())
  // Restoring fails, the damaged copy is purged, and the still empty cache is then written as
  // `{}`.
  expect(localStorage.getItem(STORED)).toBe('{}')
})

/*
 * Puts a file into the `chatUploads` store, takes it out again, and checks which ways out are held
 * up meanwhile.
 */
import { act } from '@testing-library/react'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { chatUploads } from '~/graphql/hooks/chat/chatUploads'
import { ChatUploadsGuard } from './ChatUploadsGuard'

test('who leaves the page or signs out is asked while a file is on its way to a chat, and nobody on the way elsewhere', () => {
  const { history } = renderWithTenant(<ChatUploadsGuard />, { start: '/rooms/101/chat' })
  // `dispatchEvent` returns false once a listener has prevented the default, by which a page makes
  // the browser ask. That needs a cancelable event.
  const asks = () => !window.dispatchEvent(new Event('beforeunload', { cancelable: true }))
  const goTo = (path: string) => {
    act(() => history.push(path))
    return history.location.pathname
  }
  expect(asks()).toBe(false)
  act(() => chatUploads.set({ files: [{ uuid: 'a', roomId: 101, name: 'a.txt', sentAfter: 0 }] }))
  expect(asks()).toBe(true)
  expect(goTo('/')).toBe('/')
  // Still at `/`, since the sign-out is held back.
  expect(goTo('/logout')).toBe('/')
  act(() => chatUploads.set({ files: [] }))
  expect(asks()).toBe(false)
  expect(goTo('/logout')).toBe('/logout')
})

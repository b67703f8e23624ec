/*
 * Holds the saving of chapters open with a promise that the test resolves itself, so that a file
 * can turn up between the hook's two checks for pending uploads.
 */
import { act, renderHook } from '@testing-library/react'
import { createStore } from 'kits/react-tools/createStore'
import { expect, test, vi } from 'vitest'
import { PostContext } from '../PostContext/PostContext'
import type { PostContextState } from '../PostContext/PostContextState'
import { useFilesFirst } from './useFilesFirst'

test('a file that is added while chapters are saved keeps the post from being published without it', async () => {
  let finish = (_: boolean) => {}
  const chapters = new Promise<boolean>((done) => {
    finish = done
  })
  const saveChapters = () => chapters
  const post = createStore({
    hasPendingUploads: false,
    unsavedChapters: [saveChapters],
    saveChapters,
  } as never as PostContextState)
  const publish = vi.fn()
  const { result } = renderHook(() => useFilesFirst(publish), {
    wrapper: ({ children }) => <PostContext value={post}>{children}</PostContext>,
  })
  act(() => void result.current.publishWithFiles())
  // The first check has passed by now; only the one after `saveChapters` can notice this file.
  act(() => post.set({ hasPendingUploads: true }))
  await act(async () => finish(true))
  expect(publish).not.toHaveBeenCalled()
  expect(result.current.notice).toBeTruthy()

  // With the file gone from the pending ones, a new press is needed: the earlier one is not made
  // up for.
  act(() => post.set({ hasPendingUploads: false }))
  await act(() => result.current.publishWithFiles())
  expect(publish).toHaveBeenCalledOnce()
})

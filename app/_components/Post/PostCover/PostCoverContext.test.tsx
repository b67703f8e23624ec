/*
 * Checks how the cover is chosen, by drawing the real provider over a small store that runs the
 * real reducer. Each test opens a post with or without a saved cover, plays uploads and clicks
 * through the context, and then reads back which of three pictures is the cover.
 */
import { act, renderHook } from '@testing-library/react'
import { createStore } from 'kits/react-tools/createStore'
import { expect, test } from 'vitest'
import { PostContext } from '../PostContext/PostContext'
import type { PostContextState } from '../PostContext/PostContextState'
import { type Action, getInitialState, reducer } from '../PostContext/reducer'
import { PostCoverContextProvider, usePostCoverContext } from './PostCoverContext'

/**
 * The store holds just what the cover provider reads, hence the cast. `coverUrl` is the cover that
 * the server has already saved.
 */
function open(coverUrl: string | null) {
  const post = createStore({
    state: getInitialState(null),
    saved: { content: { coverUrl } },
    dispatch: (action: Action) => post.set({ state: reducer(post.get().state, action) }),
  } as unknown as PostContextState)
  const { result } = renderHook(usePostCoverContext, {
    wrapper: ({ children }) => (
      <PostContext value={post}>
        <PostCoverContextProvider>{children}</PostCoverContextProvider>
      </PostContext>
    ),
  })
  const make = (choice: { checked?: boolean; id: number; isFileGone?: boolean }) =>
    act(() => result.current!.onMakeCover({ checked: true, ...choice }))
  return {
    make,
    // Plays an upload that has ended: the picture offers itself as cover, and `followers` are the
    // ids behind it in the list.
    finish: (id: number, ...followers: number[]) =>
      act(() => result.current!.onMakeCover({ checked: true, id, setOnlyIfDefaultNotSet: true, followers })),
    // Picture 2 has the thumbnail `/2`, so `open('/2')` makes it the cover as long as no id has
    // been written.
    covers: () => [1, 2, 3].filter((id) => result.current!.isCover({ id, saved: { thumbnailUrl: `/${id}` } })),
    written: () => post.get().state.content.coverAttachmentId,
  }
}

test('the first picture becomes the cover, and the next one only where its file has gone', () => {
  const { finish, make, covers } = open(null)
  finish(1)
  finish(2)
  expect(covers()).toEqual([1])
  make({ id: 1, checked: false, isFileGone: true })
  finish(2)
  expect(covers()).toEqual([2])
  // Null is written here as at the removal above, but without `isFileGone` it counts as the
  // member's wish, so picture 3 is turned down.
  make({ id: 2, checked: false })
  finish(3)
  expect(covers()).toEqual([])
})

test('the first picture becomes the cover also when it arrives later, unless the member has chosen one', () => {
  const { finish, make, covers } = open(null)
  finish(3)
  // Picture 3 took the cover by itself and stands behind 2, so it gives way.
  finish(2, 3)
  expect(covers()).toEqual([2])
  // The same picture, now chosen by hand: it no longer gives way, although it is among the
  // followers of 1 below.
  make({ id: 2 })
  finish(1, 2, 3)
  expect(covers()).toEqual([2])
})

test('a cover that is saved stays until the member chooses another', () => {
  const { finish, make, covers, written } = open('/2')
  finish(1)
  // Undefined means that the saved cover is untouched, while null, at the end, means that it was
  // taken away.
  expect([covers(), written()]).toEqual([[2], undefined])
  make({ id: 1 })
  expect([covers(), written()]).toEqual([[1], 1])
  make({ id: 1, checked: false })
  expect([covers(), written()]).toEqual([[], null])
})

/*
 * Sets the states of a save straight on a post store and compares all that `PostDraftStatus` shows
 * with what its status region says. Each call of `write` goes on where the last one ended. As the
 * component remembers its last news, the order of the expectations is part of the test.
 */
import { CombinedGraphQLErrors } from '@apollo/client'
import { act, screen } from '@testing-library/react'
import { createPostStore } from 'tests/createPostStore'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { PostContext } from '~/_components/Post/PostContext/PostContext'
import type { SavedPost } from '~/_components/Post/PostContext/types'
import { PostDraftStatus } from './PostDraftStatus'

test('who writes hears of each problem once, and that the draft is saved at first and after a problem', async () => {
  const { post } = createPostStore({ saved: { id: 9, draft: true } as SavedPost })
  const { container } = renderWithTenant(
    <PostContext value={post}>
      <PostDraftStatus />
    </PostContext>,
  )
  const region = screen.getByRole('status')
  /** What stands there, and what of it is said, while the member writes, while the draft is saved, and after that. */
  const write = async (errorSaving?: Error) => {
    const seen: [string | null, string | null][] = []
    for (const change of [
      { isPostEdited: true },
      { savingDraft: true },
      { savingDraft: false, isPostEdited: !!errorSaving, errorSaving },
    ]) {
      // `act` lets React finish its updates before the texts are read, so each pair belongs to the
      // change just made.
      await act(async () => post.set(change))
      expect(screen.getAllByRole('status')).toEqual([region])
      seen.push([container.textContent, region.textContent])
    }
    return seen
  }
  const before = [
    ['Unsaved draft', ''],
    ['Saving draft...Unsaved draft', ''],
  ]
  const failure = 'The draft could not be saved'
  expect(await write()).toEqual([...before, ['Draft Saved!', 'Draft Saved!']])
  // The second save in a row shows the label outside the region: "saved" was the last news
  // already.
  expect(await write()).toEqual([...before, ['Draft Saved!', '']])
  expect(await write(new Error('No'))).toEqual([...before, [`Unsaved draft${failure}`, failure]])
  expect((await write(new Error('No'))).map(([, said]) => said)).toEqual([failure, failure, failure]) // not said anew
  const refusal = new CombinedGraphQLErrors({ errors: [{ message: 'You may not write in this room' }] })
  const refused = `${failure}: You may not write in this room`
  expect((await write(refusal)).at(-1)).toEqual([`Unsaved draft${refused}`, refused])
  // The refusal may have come from the old room, so the general failure stays and its reason goes.
  await act(async () => post.set({ state: { ...post.get().state, roomId: 12 } }))
  expect(container.textContent, 'in another room').toBe(`Unsaved draft${failure}`)
  // Said again, because a problem was the last news before it.
  expect((await write()).at(-1)).toEqual(['Draft Saved!', 'Draft Saved!'])
})

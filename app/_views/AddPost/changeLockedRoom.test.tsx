/*
 * Drives the two dialogs of useChangeLockedRoom against a simulated tenant and checks what the
 * post store holds afterwards. open() prepares the tenant, a store with a draft and a page with
 * one button per dialog, clicks the wanted one and hands back the means to choose a room and to
 * count deletions. The tests then choose a room by name, and compare the store's state, its
 * recorded steps and the operations sent.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { createTenant } from 'tenant/src/tenant'
import { createPostStore } from 'tests/createPostStore'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { InFlightAttachmentsContextProvider } from '~/_components/Post/InFlightAttachments/InFlightAttachmentsContext'
import { PostContext } from '~/_components/Post/PostContext/PostContext'
import type { PostContextState } from '~/_components/Post/PostContext/PostContextState'
import type { SavedPost } from '~/_components/Post/PostContext/types'
import { useChangeLockedRoom } from './useChangeLockedRoom'

/** A draft in "Noticeboard", whose form "Lost and found" has too, but not the events of "Meeting room". */
const saved = { id: 9, draft: true, room: { id: 4 }, folder: { id: 14 }, form: { id: 4 } } as SavedPost

/**
 * The hook has to run in a component below both context providers, so these buttons do nothing but
 * pass on its two functions.
 */
function Opener() {
  const { changeLockedRoom, changePrivateLockedRoom } = useChangeLockedRoom()
  return (
    <>
      <button type="button" onClick={changeLockedRoom}>
        Move
      </button>
      <button type="button" onClick={changePrivateLockedRoom}>
        Move private
      </button>
    </>
  )
}

/**
 * The answer to a deletion that worked. A copy with `deleted: false` serves below as a refusal
 * that comes without an error.
 */
const deletion = { data: { deletePost: { __typename: 'Post', id: saved.id, deleted: true } } }

/**
 * `given` is spread after `saved`, so a test can replace the draft itself, as the one about
 * published posts does.
 */
async function open(opener: string, given: Partial<PostContextState> = {}) {
  const tenant = createTenant()
  Object.assign(tenant.data.posts[0]!, { id: saved.id, draft: true, userId: 1 })
  tenant.reply('DeletePost', { body: deletion })
  const { post, steps } = createPostStore({ saved, ...given })
  // The title is a marker: after a move, "Soup" in the state shows that the content came along,
  // and its absence that the post began anew.
  post.set({ state: { ...post.get().state, formId: 4, content: { title: 'Soup' } } })
  const { sent } = renderWithTenant(
    <PostContext value={post}>
      <InFlightAttachmentsContextProvider mode="add">
        <Opener />
      </InFlightAttachmentsContextProvider>
    </PostContext>,
    { tenant },
  )
  await userEvent.click(screen.getByText(opener))
  const field = await screen.findByRole('combobox', { name: 'Room' })
  const chooseRoom = async (name: string) => {
    fireEvent.focus(field)
    fireEvent.change(field, { target: { value: name } })
    await userEvent.click(await screen.findByRole('option', { name }))
  }
  const countDeletions = () => sent.filter((operation) => 'DeletePost' in operation).length
  return { tenant, post, steps, chooseRoom, countDeletions }
}
/**
 * A function, since the page has to be queried afresh whenever waitFor tries again.
 */
const isOpen = () => !!screen.queryByRole('dialog')

test('a draft moves at once to a room whose only folder has its form, and takes everything along', async () => {
  const { post, steps, chooseRoom, countDeletions } = await open('Move')
  await chooseRoom('Lost and found')
  await waitFor(() => expect(isOpen()).toBe(false))
  // The id is still 9, so this is the same draft in another room, not a copy of it.
  expect(post.get().state).toMatchObject({ roomId: 9, folderId: 28, postId: 9, content: { title: 'Soup' } })
  expect([steps, countDeletions()]).toEqual([[], 0])
})

test('under another form a draft begins anew, once the old one is deleted', async () => {
  const { tenant, post, steps, chooseRoom } = await open('Move')
  await chooseRoom('Meeting room')
  const move = await screen.findByRole('button', { name: 'Move post' })
  const kept = { data: { deletePost: { ...deletion.data.deletePost, deleted: false } } }
  for (const [refusal, reason] of [
    [{ error: 'Not now' }, 'Not now'],
    [{ body: kept }, /refused/],
  ] as const) {
    // Emptied in place, because the store goes on recording into this very array.
    steps.length = 0
    tenant.reply('DeletePost', refusal)
    await userEvent.click(move)
    expect(await screen.findByText(reason)).toBeTruthy()
    expect(post.get()).toMatchObject({ saved, state: { roomId: 4, content: { title: 'Soup' } } })
    expect(steps).toEqual(['alone'])
  }

  // The delay keeps the deletion pending long enough to find Cancel disabled meanwhile.
  tenant.reply('DeletePost', { body: deletion, delay: 200 })
  await userEvent.click(move)
  expect(screen.getByRole('button', { name: 'Cancel' })).toHaveProperty('disabled', true)
  await waitFor(() => expect(isOpen()).toBe(false))
  expect(post.get()).toMatchObject({ saved: null, state: { roomId: 11, folderId: 30, postId: null, content: {} } })
  // The last refusal left its 'alone' in the array, which now holds 'alone', 'alone', 'detach'.
  // slice(1) drops that first one.
  expect(steps.slice(1)).toEqual(['alone', 'detach'])
})

test('a private post takes its content along into any room, and can’t stay where it is', async () => {
  const { post, chooseRoom } = await open('Move private')
  await userEvent.keyboard('{Escape}')
  expect(isOpen()).toBe(true)
  expect(screen.queryByRole('button', { name: 'Cancel' })).toBeNull()
  await chooseRoom('Meeting room')
  await userEvent.click(await screen.findByRole('button', { name: 'Move post' }))
  await waitFor(() => expect(isOpen()).toBe(false))
  // The id is gone but the title stays, whereas the regular draft above lost both in the same
  // room.
  expect(post.get().state).toMatchObject({ roomId: 11, folderId: 30, postId: null, content: { title: 'Soup' } })
})

test('a published post doesn’t change its form', async () => {
  const { chooseRoom, countDeletions } = await open('Move', { mode: 'edit', saved: { ...saved, draft: false } })
  await chooseRoom('Meeting room')
  expect(await screen.findByText(/published post can only move/)).toBeTruthy()
  expect(screen.queryByRole('button', { name: 'Move post' })).toBeNull()
  await userEvent.click(screen.getByRole('button', { name: 'Cancel' }))
  expect([isOpen(), countDeletions()]).toEqual([false, 0])
})

import { createEvent, fireEvent, screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { PostContextProvider } from '~/_components/Post/PostContext/PostContextProvider'
import type { SavedPost } from '~/_components/Post/PostContext/types'
import { RoomListHeader } from '~/_views/ListViews/ListHeader'
import { GenericPostList } from '~/_views/ListViews/ListTypes/GenericPostList'
import { ActionButtonsVisibilityContextProvider } from '~/_views/PostViews/PostDetails/ActionButtonsVisibilityContext'
import { PostHeader } from '~/_views/PostViews/PostHeader/PostHeader'
import { useUser } from '~/graphql/hooks/user/query/useUser'

const post = { id: 9, content: { title: 'Ropes &amp; knots' } } as SavedPost

function Headers() {
  if (!useUser().data) return null
  return (
    <>
      <RoomListHeader room={{ id: 2, name: 'Deck' }} />
      <GenericPostList type="privatePosts" />
      <GenericPostList type="bookmarks" />
      <PostContextProvider mode="view" savedPost={post}>
        <ActionButtonsVisibilityContextProvider>
          <PostHeader />
        </ActionButtonsVisibilityContextProvider>
      </PostContextProvider>
    </>
  )
}

/** Whether the browser's own menu stays. */
async function rightClick(header: string) {
  const heading = await screen.findByRole('heading', { name: header })
  return fireEvent(heading, createEvent.contextMenu(heading))
}

test.each([
  ['Deck', 'Index the room “Deck” again for search?', { type: 'room', id: 2 }],
  ['Private posts', 'Index the private posts again for search?', { type: 'privatePosts', id: 0 }],
  ['Ropes & knots', 'Index the post “Ropes & knots” again for search?', { type: 'post', id: 9 }],
])('support has "%s" indexed again', async (header, question, input) => {
  const tenant = createTenant()
  tenant.data.members[0]!.alias = 'AppSupport'
  tenant.reply('ReindexIndividual', { error: 'Not now' })
  const { sent } = renderWithTenant(<Headers />, { tenant })
  const requests = () => sent.filter((operation) => 'ReindexIndividual' in operation)
  expect(await rightClick('Bookmarks')).toBe(true)
  expect(await rightClick(header)).toBe(false)
  expect(await screen.findByRole('dialog', { name: question })).toBeTruthy()
  await userEvent.click(await screen.findByRole('button', { name: 'Cancel' }))
  expect(requests()).toEqual([])

  await rightClick(header)
  await userEvent.click(await screen.findByRole('button', { name: 'Confirm' }))
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())
  expect(requests()).toEqual([{ ReindexIndividual: { input } }])
})

test('all others keep the menu of their browser', async () => {
  renderWithTenant(<Headers />)
  for (const header of ['Deck', 'Private posts', 'Ropes & knots']) expect(await rightClick(header)).toBe(true)
  expect(screen.queryByRole('dialog')).toBeNull()
})

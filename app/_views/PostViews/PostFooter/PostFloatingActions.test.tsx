import { screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { PostContextProvider } from '~/_components/Post/PostContext/PostContextProvider'
import type { SavedPost } from '~/_components/Post/PostContext/types'
import { usePost } from '~/graphql/hooks/posts/postsHooksIndex'
import { SplitPaneContextProvider } from '~/navigation/SplitPane'
import {
  ActionButtonsVisibilityContextProvider,
  useVisibilityContext,
} from '../PostDetails/ActionButtonsVisibilityContext'
import { PostFloatingActions } from './PostFloatingActions'

function Header() {
  const { visible, setVisible } = useVisibilityContext()
  return (
    <button type="button" onClick={() => setVisible(!visible)}>
      Scroll
    </button>
  )
}

/**
 * Renders nothing until the full post has come, then lays `given` over it, so a case names just
 * the fields it is about.
 */
function Post({ given }: { given?: Partial<SavedPost> }) {
  const { data: post } = usePost({ postId: 1 })
  if (!post || 'cached' in post) return null
  return (
    <PostContextProvider mode="view" savedPost={{ ...post, ...given }}>
      <SplitPaneContextProvider showDetails>
        <ActionButtonsVisibilityContextProvider>
          <Header />
          <PostFloatingActions />
        </ActionButtonsVisibilityContextProvider>
      </SplitPaneContextProvider>
    </PostContextProvider>
  )
}

/**
 * The "Scroll" button has no aria-label and comes first, as null. The table below cuts it off with
 * `slice(1)`.
 */
const names = () => screen.getAllByRole('button').map((button) => button.getAttribute('aria-label'))

test.each<[string, Partial<SavedPost>, string[]]>([
  ['not subscribed to', { subscribed: false }, ['More', 'Share post', 'Comment', 'Edit', 'Subscribe']],
  ['subscribed to', { subscribed: true }, ['More', 'Share post', 'Comment', 'Edit']],
  ['closed to comments', { subscribed: true, prohibitComments: true }, ['More', 'Share post', 'Edit']],
  ['archived', { archived: true }, []],
])('what floats over a post: %s', async (_, given, expected) => {
  renderWithTenant(<Post given={given} />)
  await userEvent.click(await screen.findByText('Scroll'))
  await expect.poll(() => names().slice(1)).toEqual(expected)
})

test('nobody gets to the buttons while those of the header are there', async () => {
  renderWithTenant(
    <div data-testid="page" style={{ overflowY: 'auto' }}>
      <Post />
    </div>,
  )
  const scroll = await screen.findByText('Scroll')
  // That one is "Scroll": the bar is there but has no actions in it before the first click.
  expect(names()).toHaveLength(1)
  // what the keyboard comes to next may bring them up, and mustn't be behind them then
  expect(screen.getByTestId('page').style.scrollPaddingBottom).toBeTruthy()
  await userEvent.click(scroll)
  const share = screen.getByRole('button', { name: 'Share post' })
  expect(share.closest('[inert]')).toBeNull()
  // The same element is looked at again: hiding the bar makes it inert, and doesn't take its
  // buttons out of the page.
  await userEvent.click(scroll)
  expect(share.closest('[inert]')).toBeTruthy()
})

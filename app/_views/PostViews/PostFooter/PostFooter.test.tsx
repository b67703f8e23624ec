import { screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { PostContextProvider } from '~/_components/Post/PostContext/PostContextProvider'
import { usePost } from '~/graphql/hooks/posts/postsHooksIndex'
import { PostLikesWidget } from './PostLikesWidget'

function Post() {
  const { data: post } = usePost({ postId: 1 })
  if (!post || 'cached' in post) return null
  return (
    <PostContextProvider mode="view" savedPost={post}>
      <PostLikesWidget />
    </PostContextProvider>
  )
}

test('a like shows at once, waits for no second click, and is taken back when it is refused', async () => {
  const tenant = createTenant()
  const { sent } = renderWithTenant(<Post />, { tenant })
  const like = await screen.findByRole('button', { name: 'Like' })
  const count = () => Number(screen.getByRole('button', { name: /^Likes/ }).textContent)
  const look = () => [like.getAttribute('aria-pressed'), count()]
  const before = count()
  expect(look()).toEqual(['false', before])

  tenant.reply('LikePost', { error: 'Not now', delay: 50, times: 1 })
  await userEvent.dblClick(like)
  expect(look()).toEqual(['true', before + 1])
  expect(document.activeElement).toBe(like)
  expect(await screen.findByText(/Your changes have been reverted/)).toBeTruthy()
  expect(look()).toEqual(['false', before])
  expect(sent.filter((operation) => 'LikePost' in operation)).toHaveLength(1)

  await userEvent.click(like)
  await expect.poll(() => like.getAttribute('aria-disabled')).toBe('false')
  expect(look()).toEqual(['true', before + 1])
  await userEvent.click(screen.getByRole('button', { name: /^Likes/ }))
  expect(await screen.findByText('Ada Lindqvist')).toBeTruthy()
})

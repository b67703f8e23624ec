/*
 * Checks the footer of a post: how a like behaves before and after the server has answered, and
 * which buttons stand there for each kind of post. The tenant plays the server, and `sent`
 * collects the operations that went out to it.
 */
import { screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { PostContextProvider } from '~/_components/Post/PostContext/PostContextProvider'
import type { SavedPost } from '~/_components/Post/PostContext/types'
import { usePost } from '~/graphql/hooks/posts/postsHooksIndex'
import { PostFooter } from './PostFooter'

/** `given` over what the tenant says of it. */
function Post({ given }: { given?: Partial<SavedPost> }) {
  const { data: post } = usePost({ postId: 1 })
  if (!post || 'cached' in post) return null
  return (
    <PostContextProvider mode="view" savedPost={{ ...post, ...given }}>
      <PostFooter />
    </PostContextProvider>
  )
}

test('a like shows at once, waits for no second click, and is taken back when it is refused', async () => {
  const tenant = createTenant()
  const { sent } = renderWithTenant(<Post />, { tenant })
  const like = await screen.findByRole('button', { name: 'Like' })
  const count = () => Number(screen.getByRole('button', { name: /^Likes/ }).textContent)
  // The pressed state and the count are compared as a pair, since both have to change together and
  // go back together.
  const look = () => [like.getAttribute('aria-pressed'), count()]
  const before = count()
  expect(look()).toEqual(['false', before])

  // The refusal is held back until `answer()` is called, so the lines before that see what is
  // shown while the request is still out.
  const answer = tenant.hold('LikePost', { error: 'Not now' })
  await userEvent.dblClick(like)
  expect(look()).toEqual(['true', before + 1])
  // The button has to stay focusable while it waits, which is why the end of the wait is read from
  // `aria-disabled` further down.
  expect(document.activeElement).toBe(like)
  answer()
  expect(await screen.findByText(/Your changes have been reverted/)).toBeTruthy()
  expect(look()).toEqual(['false', before])
  // Two clicks, one operation. Counted before the next click, which sends another.
  expect(sent.filter((operation) => 'LikePost' in operation)).toHaveLength(1)

  await userEvent.click(like)
  await expect.poll(() => like.getAttribute('aria-disabled')).toBe('false')
  expect(look()).toEqual(['true', before + 1])
  await userEvent.click(screen.getByRole('button', { name: /^Likes/ }))
  expect(await screen.findByText('Ada Lindqvist')).toBeTruthy()
})

// The patterns are anchored, so `^Like$` doesn't also find the button that starts with "Likes".
// The length at the end makes sure that no other button is there.
test.each<[string, Partial<SavedPost>, RegExp[]]>([
  ['published', { totalComments: 3 }, [/^Views \d/, /^Like$/, /^Likes/, /^3 comments$/]],
  ['without comments yet', { totalComments: 0 }, [/^Views/, /^Like$/, /^Likes/, /^Comment$/]],
  ['closed to comments', { prohibitComments: true }, [/^Views/, /^Like$/, /^Likes/]],
  ['archived', { archived: true }, [/^Views/, /^Like$/, /^Likes/]],
  ['scheduled', { scheduledDraft: true }, [/^Cancel schedule$/]],
])('what stands under a post: %s', async (_, given, names) => {
  renderWithTenant(<Post given={given} />)
  for (const name of names) expect(await screen.findByRole('button', { name })).toBeTruthy()
  expect(screen.getAllByRole('button')).toHaveLength(names.length)
})

import { act, screen, waitFor } from '@testing-library/react'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { useDeletePost } from '~/graphql/hooks/posts/mutations/useDeletePost'
import { PostListRefetchContextProvider, usePostListRefetchContext } from '~/graphql/hooks/posts/PostListRefetchContext'
import { FeaturedPostListPreview } from './FeaturedPostListPreview'

/** What the same client does elsewhere: it changes which posts are featured, or deletes one. */
function Elsewhere({ postId }: { postId: number }) {
  const { setShouldRefetchPostList } = usePostListRefetchContext()!
  const { deletePost } = useDeletePost()
  const tell = () => setShouldRefetchPostList([{ key: 'featuredPosts', shouldRefetch: true }])
  return (
    <>
      <button type="button" onClick={tell}>
        Tell
      </button>
      <button type="button" onClick={() => deletePost({ postId })}>
        Delete
      </button>
    </>
  )
}

test('the home page shows up to three featured posts, leads to further ones and follows changes', async () => {
  const tenant = createTenant()
  const { posts } = tenant.data
  const candidates = posts.filter(({ featured }) => featured).slice(0, 4)
  const feature = (count: number) => {
    for (const post of posts) post.featured = candidates.slice(0, count).includes(post)
  }
  feature(3)
  renderWithTenant(
    <PostListRefetchContextProvider>
      <Elsewhere postId={candidates[0]!.id} />
      <FeaturedPostListPreview />
    </PostListRefetchContextProvider>,
    { tenant },
  )
  const shown = () => [
    screen.queryAllByRole('heading').length,
    candidates.filter(({ content }) => screen.queryByText(content.title)).length,
    screen.queryAllByRole('link', { name: 'View all' }).length,
  ]
  await waitFor(() => expect(shown()).toEqual([1, 3, 0]))
  const become = async (count: number, expected: number[]) => {
    feature(count)
    act(() => screen.getByRole('button', { name: 'Tell' }).click())
    await waitFor(() => expect(shown()).toEqual(expected))
  }
  await become(4, [1, 3, 1])

  expect(screen.queryByText(candidates[3]!.content.title)).toBeNull()
  act(() => screen.getByRole('button', { name: 'Delete' }).click())
  await screen.findByText(candidates[3]!.content.title)
  expect(shown()).toEqual([1, 3, 0])
  await become(0, [0, 0, 0])
})

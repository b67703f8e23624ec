import { act, screen, waitFor } from '@testing-library/react'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { PostListRefetchContextProvider, usePostListRefetchContext } from '~/graphql/hooks/posts/PostListRefetchContext'
import { FeaturedPostListPreview } from './FeaturedPostListPreview'

/** Tells what the client knows after it has changed which posts are featured. */
function News() {
  const { setShouldRefetchPostList } = usePostListRefetchContext()!
  const tell = () => setShouldRefetchPostList([{ key: 'featuredPosts', shouldRefetch: true }])
  return (
    <button type="button" onClick={tell}>
      Tell
    </button>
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
      <News />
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
  await become(0, [0, 0, 0])
})

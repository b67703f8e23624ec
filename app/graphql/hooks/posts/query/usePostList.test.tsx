/*
 * Checks the input that `postListInput` builds, and how `usePostList` keeps its rows through
 * paging, switching, failing reloads and answers that overtake each other. Rows are counted in
 * pages of 30, and by distinct ids where a page fetched twice would otherwise pass for a new one.
 * Delays and refusals come from the tenant, set just before the request they are meant for.
 */
import { act } from '@testing-library/react'
import { uniq } from 'es-toolkit/array'
import { createTenant } from 'tenant/src/tenant'
import { publishPost } from 'tests/publishPost'
import { renderHookWithTenant } from 'tests/renderHookWithTenant'
import { expect, test } from 'vitest'
import { type PostListArguments, postListInput, usePostList } from './usePostList'

test('lists that are the same have one input, whoever asks for them', () => {
  const extraParams = ''
  // The round trip through JSON drops undefined filters: an empty search value vanishes, while
  // empty `extraParams` stay as a string.
  expect(JSON.parse(JSON.stringify(postListInput({ type: 'featuredPosts', searchValue: '' })))).toEqual({
    type: 'featuredPosts',
    id: null,
    filters: { extraParams },
    pageSize: 30,
  })
  // The id "12" becomes the number 12, and `URLSearchParams` takes off the leading "?" and writes
  // "%20" as "+".
  const { id, filters } = postListInput({ type: 'rooms', id: '12', folderValue: 'all', extraParams: '?type=x&q=a%20b' })
  expect([id, filters]).toMatchObject([12, { folderValue: 'all', extraParams: 'type=x&q=a+b' }])
})

test('a list grows by pages, shows its first one when it is opened anew, and stays where a reload fails', async () => {
  const tenant = createTenant()
  const first: PostListArguments = { type: 'home' }
  const { latest, rerender, sent } = renderHookWithTenant(
    (list: PostListArguments) => usePostList(list, 'cache-and-network'),
    {
      tenant,
      initialProps: first,
    },
  )
  const ids = () => latest().postList?.map(({ id }) => id) ?? []
  await expect.poll(() => ids().length).toBe(30)
  await act(() => latest().fetchMore())
  await expect.poll(() => uniq(ids()).length).toBe(60)
  expect(latest().page).toBe(2)

  const release = tenant.reply('GetPostList', { delay: 100 })
  rerender({ type: 'bookmarks' })
  rerender(first)
  // The feed held 60 rows, yet opened anew it shows its first 30 at once; `hasMore` is unknown
  // until the delayed answer comes.
  expect([ids().length, latest().hasMore, latest().isOpening]).toEqual([30, undefined, true])
  await expect.poll(() => latest().isOpening).toBe(false)
  expect([ids().length, latest().page]).toEqual([30, 1])
  release()

  tenant.reply('GetPostList', { error: 'Out at sea', times: 1 })
  await act(() =>
    latest()
      .refetch()
      .catch(() => {}),
  )
  expect([latest().error?.message, ids().length]).toEqual(['Out at sea', 30])

  // The second request must not be content with the answer of the first: it is older.
  const before = sent.length
  await act(() => Promise.allSettled([latest().refetch(), latest().refetch()]))
  expect(sent.length - before).toBe(2)

  // A further page goes behind the rows that a reload brings, or these would take it away again.
  const finish = tenant.reply('GetPostList', { delay: 50, times: 1 })
  await act(() => Promise.all([latest().refetch(), latest().fetchMore()]))
  await expect.poll(() => uniq(ids()).length).toBe(60)
  finish()

  // Each page begins where the one before has ended, also for who asks for them in one go.
  await act(async () => {
    await latest().fetchMore()
    await latest().fetchMore()
  })
  // Two pages were held, so two more of 30 make 120 distinct rows.
  await expect.poll(() => uniq(ids()).length).toBe(120)
})

test.each(['opens', 'loads anew'])(
  'news that come while a list %s are not lost when its older answer comes late',
  async (state) => {
    const tenant = createTenant()
    const { execute } = tenant
    let isLate = state === 'opens'
    tenant.execute = async (request, ...rest) => {
      // The answer is taken first and held back afterwards, so it knows nothing of a post
      // published during the wait.
      const answer = await execute(request, ...rest)
      if (isLate && request.operationName === 'GetPostList') {
        // Lowered before the wait, so that one answer alone is held back, and so the test can tell
        // that the old answer has been taken.
        isLate = false
        await new Promise((done) => setTimeout(done, 100))
      }
      return answer
    }
    const { latest } = renderHookWithTenant(() => usePostList({ type: 'home' }), { tenant })
    // For "loads anew" the first page comes undelayed, and only the reload after it is held back.
    if (!isLate) {
      await expect.poll(() => latest().postList?.length).toBe(30)
      isLate = true
      void latest().refetch()
    }
    await expect.poll(() => isLate).toBe(false)
    const { id } = await publishPost(tenant, { title: 'Just in' })
    await act(() => latest().refetch())
    // Outlasts the 100 ms of the held answer, which by now has had its chance to replace the newer
    // rows.
    await act(() => new Promise((done) => setTimeout(done, 150)))
    expect(latest().postList?.[0]?.id).toBe(id)
  },
)

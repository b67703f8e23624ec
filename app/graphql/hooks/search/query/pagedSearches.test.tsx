/*
 * Checks the two searches that join pages into one list, the keyword search and the general one.
 * `answers` prepares replies for a single named operation, each meant for one request, so a reply
 * is set up before the call that should get it. A delay on a reply lets a later question overtake
 * an earlier one.
 */
import { act, waitFor } from '@testing-library/react'
import { createTenant } from 'tenant/src/tenant'
import { renderHookWithTenant } from 'tests/renderHookWithTenant'
import { expect, test } from 'vitest'
import { useKeywordSearch } from './useKeywordSearch'
import { useSearchResults } from './useSearchResults'

/** Answers a named search, however it is asked. */
function answers(name: string, typeName: string) {
  const tenant = createTenant()
  const answer = (results: unknown, cursor: object, delay?: number) => {
    // The field in the answer is the operation's name with a small first letter: GetSearchResults
    // gives getSearchResults.
    const root = name.replace(/^G/, 'g')
    const data = { [root]: { __typename: typeName, results, cursor: { __typename: 'Cursor', ...cursor } } }
    tenant.reply(name, { body: { data }, delay, times: 1 })
  }
  return { tenant, answer }
}

const member = (id: number) => ({ __typename: 'User', id, displayName: `Member ${id}`, avatarSrc: null })
const room = (id: number) => ({ __typename: 'Room', id, name: `Room ${id}`, iconUrl: null, svgIcon: null })

test('a page adds what is new, a room beside the member with its id; the newest keyword has the last word', async () => {
  const { tenant, answer } = answers('GetKeywordSearchResults', 'KeywordSearchResponse')
  const { latest, sent } = renderHookWithTenant(() => useKeywordSearch(), { tenant })
  // The type belongs to the key, as a member and a room may both have the id 7.
  const hits = () => latest().data?.map((hit) => `${hit.__typename}${hit.id}`)
  expect(latest()).toMatchObject({ loading: true, data: undefined })

  answer([member(7), member(8)], { page: 1, hasMore: true })
  await act(() => latest().getKeywordSearchResults('har'))
  // Member 8 comes a second time here and must still be listed once.
  answer([member(8), room(7)], { page: 2, hasMore: false })
  await act(() => latest().fetchMore())
  await waitFor(() => expect(hits()).toEqual(['User7', 'User8', 'Room7']))
  expect(sent.at(-1)).toEqual({ GetKeywordSearchResults: { input: { keyword: 'har', cursor: { page: 1 } } } })

  // This reply takes 60 ms, so the one to "quick" is there first, and the late one must not
  // replace it.
  answer([member(1)], { page: 1, hasMore: false }, 60)
  const late = latest().getKeywordSearchResults('slow')
  answer([member(2)], { page: 1, hasMore: false })
  await act(() => latest().getKeywordSearchResults('quick'))
  await act(() => late)
  expect(hits()).toEqual(['User2'])

  // known hits show at once, and the server has the last word
  answer([room(9)], { page: 1, hasMore: false }, 60)
  // Kept outside `act`: returning the promise to it would wait for the answer, but the known hits
  // have to be seen before that.
  let again: Promise<unknown> = Promise.resolve()
  act(() => {
    again = latest().getKeywordSearchResults('har')
  })
  expect(hits()).toEqual(['User7', 'User8', 'Room7'])
  await act(() => again)
  await waitFor(() => expect(hits()).toEqual(['Room9']))
})

test('pages join whether they come as data or as text, and a refusal is told', async () => {
  const { tenant, answer } = answers('GetSearchResults', 'SearchResultsResponse')
  const { latest } = renderHookWithTenant(() => useSearchResults(), { tenant })
  const user = { id: 7, typeSpecificProps: { listItemType: 'user' } }
  answer(JSON.stringify([user]), { page: 30, lastId: 7, hasMore: true })
  await act(() => latest().getSearchResults('q=a&'))
  // The second entry shares the id 7 but has no `listItemType`, so it counts as another thing and
  // stays beside the user.
  answer(JSON.stringify([user, { id: 7 }]), { page: 60, lastId: 7, hasMore: false })
  await act(() => latest().fetchMore())
  await waitFor(() => expect(latest().data).toEqual([user, { id: 7 }]))

  tenant.reply('GetSearchResults', { error: 'Away' })
  await act(() => expect(latest().getSearchResults('q=b&')).rejects.toThrow('Away'))
  // The refusal rejects the call and also shows in the hook's state, where the hits for the
  // earlier text are gone.
  expect(latest()).toMatchObject({ data: undefined, loading: false, error: { message: 'Away' } })
})

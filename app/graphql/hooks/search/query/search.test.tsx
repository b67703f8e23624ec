/*
 * Runs the search hooks against a tenant's data and checks both what they find and when they ask
 * the server. The cached search is tested through `start`, whose `find` gives the labels found and
 * the number of requests sent: `[['Chiara Rossi'], 0]` means that the held list answered alone.
 * The last two tests cover a shown search beside another one, and the owner of an email address.
 */
import { act } from '@testing-library/react'
import { addMember } from 'tenant/src/data/accounts'
import { createTenant } from 'tenant/src/tenant'
import { renderHookWithTenant } from 'tests/renderHookWithTenant'
import { expect, test } from 'vitest'
import { SearchEntityType } from '~/types/typesIndex'
import { useCachedLazySearch } from './useCachedLazySearch'
import { useLazySearch } from './useLazySearch'
import { useLazySearchForMemberByEmail } from './useLazySearchForMemberByEmail'
import { useSearch } from './useSearch'

/** Says what a search found, and how many questions that took. */
function start(roomId?: number, tenant = createTenant()) {
  const { latest, sent, rerender } = renderHookWithTenant(
    ({ roomId }: { roomId?: number }) => useCachedLazySearch({ roomId, type: SearchEntityType.user }),
    { tenant, initialProps: { roomId } },
  )
  const find = async (text: string) => {
    const before = sent.length
    const results = await act(() => latest().cachedSearch(text))
    return [results.map(({ label }) => label), sent.length - before]
  }
  // The room changes as a prop, so the same hook lives on with the lists it holds.
  return { find, tenant, enter: (roomId: number) => rerender({ roomId }) }
}

test('a short list of members answers later texts, and the server what the list lacks', async () => {
  const { find, tenant, enter } = start(1)
  // Twelve results are fewer than a page of 20, so they are held as the whole list.
  expect(await find('')).toEqual([expect.objectContaining({ length: 12 }), 1])
  expect(await find('Róssi')).toEqual([['Chiara Rossi'], 0])
  expect(await find('12')).toEqual([['Aino Gupta'], 0])
  // Addresses of pictures don't count as names, so the held list has no match and the server is
  // asked.
  expect(await find('png')).toEqual([[], 1])

  const { id } = addMember(tenant.data, { displayName: 'Yusra Öz', username: 'yusra7', adminLevel: 'none' })
  tenant.data.rooms[0]!.memberIds.push(id)
  expect(await find('yusra')).toEqual([['Yusra Öz'], 1])

  enter(2)
  // Room 2 has no list yet. An empty answer isn't held either, which is why the next text goes to
  // the server too.
  expect(await find('ben')).toEqual([[], 1])
  expect(await find('a')).toEqual([['Ada Lindqvist', 'Chiara Rossi', 'Dmitri Halonen'], 1])
})

test('what one text found is no answer to another', async () => {
  const { find } = start()
  expect(await find('okafor')).toEqual([['Ben Okafor'], 1])
  // The one hit for "okafor" is a short list, but "b" doesn't contain "okafor", so that list can't
  // answer for it.
  expect(await find('b')).toEqual([expect.objectContaining({ length: 20 }), 1])
})

test('a long list is asked for anew each time', async () => {
  const { find } = start()
  await find('')
  expect(await find('ada')).toEqual([['Ada Lindqvist'], 1])
  // The single hit of the line before wasn't held: a room keeps the first list it got, here one
  // too long to answer from.
  expect(await find('ada')).toEqual([['Ada Lindqvist'], 1])
})

test('a failed search leaves the held list', async () => {
  const { find, tenant } = start(1)
  await find('')
  // Only a text that the held list can't answer meets this error.
  tenant.reply('SearchWithPagination', { error: 'Away' })
  await expect(find('nobody')).rejects.toThrow('Away')
  expect(await find('ben')).toEqual([['Ben Okafor'], 0])
})

test('a shown search stays while others search', async () => {
  const { latest, said } = renderHookWithTenant(() => ({
    shown: useSearch({ type: SearchEntityType.hashtag, searchText: 'time' }),
    other: useLazySearch({ type: SearchEntityType.user }),
  }))
  await expect.poll(() => latest().shown.data).toMatchObject([{ id: 'hashtag-timetable' }])
  const before = said.length
  await act(() => latest().other.search(' @ben '))
  await expect.poll(() => latest().other.data[0]).toMatchObject({ label: 'Ben Okafor' })
  // The other search evicts cached answers of the same query, and even so no render in between may
  // lack the hashtag.
  expect(said.slice(before).filter(({ shown }) => !shown.data.length)).toEqual([])
})

test('an address tells whose it is', async () => {
  const { latest } = renderHookWithTenant(() => useLazySearchForMemberByEmail())
  const ask = (email: string) => act(() => latest().searchForMemberByEmail(email))
  expect(await ask('Ben@nordlicht.example')).toMatchObject({ searchForMemberByEmail: { id: 2 } })
  expect(latest().data).toMatchObject({ id: 2 })
  await ask('nobody@nordlicht.example')
  // Null instead of the member found before, who must not linger.
  expect(latest().data).toBeNull()
})

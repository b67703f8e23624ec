/*
 * Exercises the hook against a server whose answers the test releases by hand, so that replies can
 * come late, out of order or not at all. `start` renders the hook and hands out small helpers;
 * each one that changes state runs inside `act`, so `shown` reads what the last render offers.
 */
import { act, renderHook, waitFor } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import type { EditorEntity } from '../EditorServices'
import { useMenuEntries } from './useMenuEntries'

function start() {
  // Keyed by the searched text. Resolving with a rejected promise makes the search itself fail,
  // which is how `fail` works.
  const answers: Record<string, (found: EditorEntity[] | Promise<never>) => void> = {}
  const searchUser = vi.fn(
    (text: string) =>
      new Promise<EditorEntity[]>((resolve) => {
        answers[text] = resolve
      }),
  )
  const { result } = renderHook(() => useMenuEntries({ searchUser, searchHashtag: async () => [], cdnUrl: '' }))
  return {
    searchUser,
    // All texts go in one synchronous run, so no pause falls between them: of '', 'b' and 'be' the
    // middle one is never asked for.
    type: (...texts: string[]) => act(() => texts.forEach((text) => void result.current.search('member', text))),
    answer: (text: string, ...names: string[]) =>
      act(async () =>
        answers[text]!(
          names.map((name) => ({ id: name, label: name, typeSpecificProps: { alias: `m${name.length}` } })),
        ),
      ),
    fail: (text: string) => act(async () => answers[text]!(Promise.reject(new Error('away')))),
    shown: (typed: string) => result.current.entriesFor({ name: 'member', typed }).map(({ key }) => key),
  }
}

test('members are searched at once and when typing pauses; what came last is offered as far as it fits', async () => {
  const { searchUser, type, answer, fail, shown } = start()
  type('', 'b', 'be')
  await waitFor(() => expect(searchUser.mock.calls).toEqual([[''], ['be']]), { timeout: 5000 })
  // The later search is answered first. 'Ada' then comes for an older one and must not replace
  // this list.
  await answer('be', 'Ben Ode', 'Gabe')
  await answer('', 'Ada')
  // 'Gabe' has no word that starts with "be", yet stays: a list is shown unfiltered for the very
  // text it was searched by.
  expect(shown('be')).toEqual(['Ben Ode', 'Gabe'])
  type('ben')
  expect(shown('ben')).toEqual(['Ben Ode'])
  await fail('ben')
  // After the failure the list for 'be' is still there and is filtered by the start of a word, in
  // either case. 'm4' is the alias made from the four letters of 'Gabe'.
  expect([shown('b'), shown('OD'), shown('m4'), shown('x')]).toEqual([['Ben Ode'], ['Ben Ode'], ['Gabe'], []])
})

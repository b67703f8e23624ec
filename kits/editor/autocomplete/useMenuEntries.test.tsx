import { act, renderHook, waitFor } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import type { EditorEntity } from '../EditorServices'
import { useMenuEntries } from './useMenuEntries'

function start() {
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
    type: (...texts: string[]) => act(() => texts.forEach((text) => void result.current.search('member', text))),
    answer: (text: string) =>
      act(async () => answers[text]!([{ id: `user-${text}`, typeSpecificProps: { alias: text } }])),
    fail: (text: string) => act(async () => answers[text]!(Promise.reject(new Error('away')))),
    shown: () => result.current.lists.member?.map(({ key }) => key),
  }
}

test('members are searched at once and when typing pauses; late and failed answers leave the newest list', async () => {
  const { searchUser, type, answer, fail, shown } = start()
  type('', 'b', 'be')
  await waitFor(() => expect(searchUser.mock.calls).toEqual([[''], ['be']]), { timeout: 5000 })
  await answer('be')
  await answer('')
  expect(shown()).toEqual(['user-be'])
  type('ben')
  await fail('ben')
  expect(shown()).toEqual(['user-be'])
})

import { expect, test } from 'vitest'
import { mergeFieldValues } from './mergeFieldValues'

const files = (...ids: number[]) => ids.map((id) => ({ id, type: 'file' }))

test.each([
  ['a field that only others changed', {}, { phone: '7' }, { phone: '7' }],
  ['a field that was emptied here', { phone: '' }, { phone: '7', job: 'Cook' }, { phone: '', job: 'Cook' }],
  [
    'files that both sides added',
    { papers: files(1, 2, 3) },
    { papers: files(1, 2, 4) },
    { papers: files(1, 2, 3, 4) },
  ],
  ['a file removed here, another one there', { papers: files(1) }, { papers: files(2) }, { papers: [] }],
  ['the first files of both sides', { photos: files(5) }, { photos: files(6) }, { photos: files(5, 6) }],
])('%s', (_, here, there, merged) => {
  const before = { phone: '1', papers: files(1, 2) }
  expect(mergeFieldValues({ ...before, ...here }, before, { ...before, ...there })).toEqual({ ...before, ...merged })
})

test.each([[[]], [null], ['']])('two who each add a file to a field that is stored as %j keep both', (empty) => {
  const merged = mergeFieldValues({ papers: files(1) }, { papers: empty }, { papers: files(2) })
  expect(merged).toEqual({ papers: files(1, 2) })
})

import { CombinedGraphQLErrors } from '@apollo/client'
import { HttpError } from 'kits/http/HttpError'
import { renderHookWithTenant } from 'tests/renderHookWithTenant'
import { expect, test } from 'vitest'
import { useCreateOnce } from './useCreateOnce'

const lost = new TypeError('Failed to fetch')
const refused = new CombinedGraphQLErrors({ errors: [{ message: 'The pier is closed' }] })

test.each([
  ['its answer got lost', lost, 'Pier', 'Pier', 'found'],
  ['a server on the way gave up', new HttpError('', 504), 'Pier', 'Pier', 'found'],
  ['it never arrived, while a colleague made another one', lost, 'Dock', 'Pier', 'made'],
  ['something else is to be made by now', lost, 'Pier', 'Dock', 'made'],
  ['it was refused, while a colleague made the same', refused, 'Pier', 'Pier', 'made'],
  ['an upload was refused, while a colleague made the same', new HttpError('', 403), 'Pier', 'Pier', 'made'],
])('after a try, %s', async (_, failure, arrived, next, expected) => {
  const entries = [{ id: 'old', name: 'Pier' }]
  const { latest } = renderHookWithTenant(() =>
    useCreateOnce(
      async () => [...entries],
      ({ name }, sent: string) => name === sent,
    ),
  )
  const createOnce = latest()
  const first = createOnce('Pier', async () => {
    entries.unshift({ id: 'found', name: arrived })
    throw failure
  })
  await expect(first).rejects.toBe(failure)
  expect(await createOnce(next, async () => ({ id: 'made' }))).toMatchObject({ id: expected })
})

import { CombinedGraphQLErrors, ServerError } from '@apollo/client'
import { HttpError } from 'kits/http/HttpError'
import { renderHookWithTenant } from 'tests/renderHookWithTenant'
import { expect, test } from 'vitest'
import { createRefusal, inDoubt } from '~/graphql/client/failurePhrase'
import { useCreateOnce } from './useCreateOnce'

const lost = new TypeError('Failed to fetch')
const timeout = new HttpError('', 504)
const refused = new CombinedGraphQLErrors({ errors: [{ message: 'The pier is closed' }] })
const refusedFile = new HttpError('', 403)
const refusedByProxy = new ServerError('', { response: new Response(null, { status: 403 }), bodyText: '<html>' })
const noRecord = createRefusal()

interface Pier {
  id: string
  name: string
}

/** Makes "Pier" without an answer, while `arrived` comes into the list; with `lookFailure` that can't be read then, either. */
function createAfter(failure: Error, arrived: string, lookFailure?: Error) {
  const piers: Pier[] = [{ id: 'old', name: 'Pier' }]
  let reads = 0
  const { latest } = renderHookWithTenant(() =>
    useCreateOnce(
      async () => {
        if (++reads === 2 && lookFailure) throw lookFailure
        return [...piers]
      },
      ({ name }, sent: string) => name === sent,
    ),
  )
  const createOnce = latest()
  const first = createOnce('Pier', async () => {
    piers.unshift({ id: 'found', name: arrived })
    throw failure
  })
  return { first, createOnce, piers }
}

test.each([
  ['its answer gets lost', lost],
  ['a server on the way gives up', timeout],
])('a record is found at once where %s', async (_, failure) => {
  const { first, createOnce } = createAfter(failure, 'Pier')
  expect(await first).toMatchObject({ id: 'found' })
  expect(await createOnce('Pier', async () => ({ id: 'second' }))).toEqual({ id: 'second' }) // wanted once more
})

test.each([
  ['nobody could look whether it arrived', lost, 'Pier', lost, 'Pier', inDoubt, 'found'],
  ['a proxy let nobody look', lost, 'Pier', refusedByProxy, 'Pier', inDoubt, 'found'],
  ['something else is to be made by now', lost, 'Pier', lost, 'Dock', inDoubt, 'made'],
  ['it never arrived, while a colleague made another one', lost, 'Dock', undefined, 'Pier', lost, 'made'],
  ['it was refused, while a colleague made the same', refused, 'Pier', undefined, 'Pier', refused, 'made'],
  [
    'an upload was refused, while a colleague made the same',
    refusedFile,
    'Pier',
    undefined,
    'Pier',
    refusedFile,
    'made',
  ],
  ['it was refused without a reason', noRecord, 'Pier', undefined, 'Pier', noRecord, 'made'],
])('after a try, %s', async (_, failure, arrived, lookFailure, next, told, expected) => {
  const { first, createOnce } = createAfter(failure, arrived, lookFailure)
  await expect(first).rejects.toBe(told)
  expect(await createOnce(next, async () => ({ id: 'made' }))).toMatchObject({ id: expected })
})

test('what was written after a try without an answer is stored in its record, unless that was deleted', async () => {
  const { first, createOnce, piers } = createAfter(lost, 'Pier', lost)
  await expect(first).rejects.toBe(inDoubt)
  const create = async (): Promise<Pier> => ({ id: 'made', name: '' })
  const storeIn = (name: string) => async (pier: Pier) => Object.assign(pier, { name })
  const fail = async (pier: Pier) => {
    await storeIn('Dock')(pier)
    throw lost
  }
  await expect(createOnce('Dock', create, fail)).rejects.toBe(lost)
  await expect(createOnce('Quay', create, fail)).rejects.toBe(lost)
  expect(piers).toEqual([
    { id: 'found', name: 'Dock' },
    { id: 'old', name: 'Pier' },
  ])
  piers.shift() // by a colleague
  expect(await createOnce('Quay', create, fail)).toMatchObject({ id: 'made' })
})

test.each([
  ['may not list', refused],
  ['finds the list broken', new CombinedGraphQLErrors({ errors: [{ message: 'Internal server error' }] })],
])('who %s may create all the same, and reads why that fails', async (_, failure) => {
  const { latest } = renderHookWithTenant(() =>
    useCreateOnce<string, Pier>(
      async () => {
        throw failure
      },
      () => true,
    ),
  )
  expect(await latest()('Pier', async () => ({ id: 'made' }))).toEqual({ id: 'made' })
  await expect(latest()('Pier', () => Promise.reject(lost))).rejects.toBe(lost)
})

/*
 * Plays the end of a session with two forms: the first is changed and packed into the browser's
 * storage, the second begins later and lays what it finds over the record as it is by then. The
 * server is a plain object that the tests alter in between, which stands for the changes of
 * others. What can't be packed has to be named in `missing`, and clashes from before the sign-in
 * must still be asked about after it.
 */
import { unpackFor } from 'kits/session-native/luggage'
import { pack } from 'kits/session-native/packing'
import { expect, test, vi } from 'vitest'
import { inDoubt } from '~/graphql/client/failurePhrase'
import { createRecordForm } from './createRecordForm'
import type { RecordRules } from './takeOverChanges'

/**
 * One field for each way of packing: plain values, a file with its picture, a record with a secret
 * in it, and a list.
 */
interface Pier {
  name: string
  depth: number
  picture: string
  /**
   * A `File` is a `Blob`, by which `hasFile` knows it.
   */
  file: File | null
  gate: { address?: string; key?: string; lamp?: string }
  guests: string[]
}
/**
 * Within the gate, the address will be changed here, the lamp by others, and the key by both.
 */
const stored: Pier = {
  name: 'North pier',
  depth: 3,
  picture: '/old.png',
  file: null,
  gate: { address: '/gate', key: 'stored-key', lamp: 'red' },
  guests: ['Ada'],
}
/**
 * As `picture` and `file` go together, a file that stays behind keeps its picture back, too, and
 * both count as one missing part.
 */
const rules: RecordRules<Pier> = {
  records: { gate: { isSecret: (key) => key === 'key' } },
  together: [['picture', 'file']],
}

function open(server: { pier: Pier }, held?: Pier, mayReplace?: (keys: string[]) => boolean) {
  // The assignment is also the answer: the server returns the record just as it was sent.
  const save = vi.fn(async (pier: Pier) => (server.pier = pier))
  const services = { name: 'pier 1', read: async () => server.pier, save, mayReplace }
  return createRecordForm({ empty: stored, held, rules }, () => services)
}

test.each([
  ['the client knows', true],
  ['is read first', false],
])('what was typed when the session ended lies over what a record is by then that %s', async (_, isHeld) => {
  unpackFor(1, () => '/')
  const server = { pier: stored }
  const before = open(server, stored)
  await before.begin()
  // Without a change there is nothing to pack, not even an empty parcel.
  expect(before.work.pack()).toBeUndefined()
  const file = new File([''], 'new.png')
  // The lamp is written as it was. It is packed all the same, since a record within stays whole,
  // but as red before and red after it is no change, and the green of the others wins.
  before.change(({ gate }) => ({
    name: 'Old pier',
    picture: 'data:new',
    file,
    gate: { address: '/wide-gate', key: 'typed-key', lamp: gate.lamp },
    guests: ['Ada', 'Ben'],
  }))
  expect(pack([before.work.pack()!])).toBe(true)
  // The pattern refuses '-key' and 'data:new' anywhere in the stored text, so neither the old
  // secret nor the typed one may be there.
  expect(sessionStorage.getItem('unsent-work')).toMatch(/^(?!.*(-key|data:new)).*Old pier/)

  server.pier = { ...stored, depth: 9, gate: { ...stored.gate, key: 'newer-key', lamp: 'green' } }
  const after = open(server, isHeld ? stored : undefined)
  await after.begin()
  after.open()
  const { values, missing } = after.get()
  // Picture, file and key are the server's, as what was typed for them stayed behind.
  const expected = {
    ...server.pier,
    name: 'Old pier',
    gate: { address: '/wide-gate', key: 'newer-key', lamp: 'green' },
    guests: ['Ada', 'Ben'],
  }
  expect([values, missing]).toEqual([expected, ['files', 'secrets']])
  expect(after.isUnsaved()).toBe(true)
  expect(await after.save()).toBe(true)
  expect([server.pier, after.get().missing]).toEqual([expected, []])
  // A third form starts without changes: what was saved must not come back from storage.
  const next = open(server, server.pier)
  await next.begin()
  expect(next.isUnsaved()).toBe(false)
})

test('after a sign-in, too, a save asks before it replaces what others have written', async () => {
  unpackFor(1, () => '/')
  const server = { pier: stored }
  const before = open(server, stored)
  await before.begin()
  before.change(() => ({ name: 'Old pier', depth: 5 }))
  server.pier = { ...server.pier, name: 'Their pier' }
  // Their name is now known, yet the changes still start from 'North pier'. That is what gets
  // packed as `before`, so the clash outlives the session.
  await before.readAnew()
  pack([before.work.pack()!])
  server.pier = { ...server.pier, depth: 9 }
  const mayReplace = vi.fn(() => false)
  const after = open(server, undefined, mayReplace)
  await after.begin()
  // `name` clashed before the sign-in and `depth` (5 here, 9 there) after it; one question names
  // both.
  expect([await after.save(), mayReplace.mock.calls]).toEqual([false, [[['name', 'depth']]]])
})

test('a new record that may have been made already says so after the next sign-in', async () => {
  unpackFor(1, () => '/')
  // Each save takes the next failure, so the order here is the order of the expected results.
  const failures = [new TypeError('Failed to fetch'), inDoubt]
  const services = { name: 'pier 0', read: undefined, save: vi.fn(() => Promise.reject(failures.shift())) }
  const before = createRecordForm({ empty: stored }, () => services)
  before.change(() => ({ name: 'New pier' }))
  const missingAfter = async () => {
    await before.save()
    pack([before.work.pack()!])
    const after = createRecordForm({ empty: stored }, () => services)
    await after.begin()
    return after.get().missing
  }
  // Run one after the other, as both calls draw on the same list of failures.
  expect([await missingAfter(), await missingAfter()]).toEqual([[], ['answer']])
})

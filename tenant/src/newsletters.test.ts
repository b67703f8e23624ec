import { startTenant } from 'tests/startTenant'
import { expect, test } from 'vitest'

const [ada, ben, chiara, dmitri, eva] = [1, 2, 3, 4, 5]
/** Ben owns the rooms 1, 10, 12 and 16, and Eva the private room 15. */
const notAllowed = 'Only administrators and owners of all its rooms can do this'

function startNewsletters() {
  const { tenant, ask } = startTenant()
  const create = (userId: number, roomIds: number[]) =>
    ask(userId, `mutation { createNewsletter(input: { subjectText: "Tides", roomIds: [${roomIds}] }) { id status } }`)
  const update = (userId: number, newsletterId: number, roomIds: number[]) =>
    ask(userId, `mutation { updateNewsletter(input: { newsletterId: ${newsletterId}, roomIds: [${roomIds}] }) { id } }`)
  return { tenant, ask, create, update }
}

test('owners manage the digests that bring nothing but posts of their own rooms', async () => {
  const { tenant, ask, create, update } = startNewsletters()
  const { length } = tenant.data.newsletters
  for (const [userId, roomIds] of [
    [ben, []],
    [ben, [1, 4]],
    [eva, [1]],
    [dmitri, [7]],
  ] as const)
    expect(await create(userId, [...roomIds])).toBe(notAllowed)
  expect(tenant.data.newsletters).toHaveLength(length)

  const own = await create(ben, [1, 12])
  expect(own).toEqual({ id: length + 1, status: 'active' })
  expect(await update(ben, own.id, [1, 4])).toBe(notAllowed)
  expect(await update(ben, own.id, [])).toBe(notAllowed)
  expect(await update(ben, own.id, [12])).toEqual({ id: own.id })
  expect(await create(chiara, [])).toMatchObject({ status: 'active' })

  const listFor = async (userId: number, roomId: number) => {
    const list = await ask(userId, `{ getRoomNewsletters(roomId: ${roomId}) { id } }`)
    return list.map?.(({ id }: { id: number }) => id) ?? list
  }
  expect([await listFor(ben, 1), await listFor(ben, 12), await listFor(ada, 1)]).toEqual([[2], [own.id], [1, 2]])
  await update(ben, own.id, [1, 12])
  await ask(ben, 'mutation { deleteRoom(roomId: 12) { id } }')
  expect(await listFor(ben, 1)).toEqual([2, own.id])
  expect(await listFor(eva, 1)).toBe('Only owners of this room can change it')
  expect(await ask(ben, '{ getAllNewsletters { id } }')).toMatch(/^Only administrators/)
})

test.each([
  '{ getNewsletterJobs(newsletterId: ID) { id } }',
  '{ getNewsletterPosts(input: { newsletterId: ID }) { id } }',
  'mutation { enableNewsletter(newsletterId: ID) { id } }',
  'mutation { disableNewsletter(newsletterId: ID) { id } }',
  'mutation { sendTestEmail(input: { newsletterId: ID, toEmail: "a@b.example", htmlBody: "Ahoy" }) }',
])('of %s owners get no more', async (query) => {
  const { tenant, ask } = startNewsletters()
  const [shared, own] = ['1', '2'].map((id) => query.replace('ID', id)) as [string, string]
  expect([await ask(ben, shared), await ask(eva, own)]).toEqual([notAllowed, notAllowed])
  expect([tenant.data.newsletters.map(({ status }) => status), tenant.data.outbox]).toEqual([
    ['active', 'active', 'inactive'],
    [],
  ])
  for (const answer of [await ask(ben, own), await ask(chiara, shared)]) expect(answer).not.toBeTypeOf('string')
})

test('a test mail brings what it is given, else the stored design with the posts', async () => {
  const { tenant, ask } = startNewsletters()
  const send = (userId: number, input: object) =>
    ask(userId, 'mutation ($input: SendTestEmailInput!) { sendTestEmail(input: $input) }', {
      input: { toEmail: 'a@b.example', subjectText: 'Tides', ...input },
    })
  const post = tenant.data.posts.find(({ roomId }) => roomId === 1)!
  post.content.title = 'Low water at $& noon'
  post.createdTimestamp = 2 ** 31 - 1 // the newest
  expect(await send(ben, { newsletterId: 2, htmlBody: null })).toBe(true)
  expect(await send(ben, { htmlBody: '<p>Ahoy</p>' })).toBe(true)
  expect(await send(dmitri, { htmlBody: '<p>Ahoy</p>' })).toBe('Only administrators and owners of rooms can do this')
  expect(await send(ben, { htmlBody: '<p>Ahoy</p>', toEmail: 'nobody' })).toBe(false)
  const mail = { kind: 'newsletter', to: 'a@b.example', subject: 'Tides' }
  expect(tenant.data.outbox).toEqual([
    { ...mail, html: expect.stringMatching(/Good morning from the harbour.*Low water at \$& noon/s) },
    { ...mail, html: '<p>Ahoy</p>' },
  ])
})

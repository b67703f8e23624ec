/*
 * Takes posts through the editor's mutations, from draft to published, scheduled, cloned or
 * archived, and checks what is stored, who may do it and who may read it. Each test opens a tenant
 * and works through the helpers of openTenant: `write` composes a mutation with its input, `run`
 * executes it and turns errors into exceptions, `read` fetches a post as a given user. Ben is the
 * caller unless another is named. Steps within a test build on each other, since drafts and their
 * ids are carried from one call to the next.
 */
import { expect, test } from 'vitest'
import { createPlugin } from './data/plugins'
import { createTenant } from './tenant'

/**
 * Mirrors the selection in `parts`. The cast in `run` is not checked at run time, so change the
 * two together.
 */
interface Answer {
  id: number
  content: {
    title: string
    form: Record<string, { name: string; value: unknown }>
    tags: string[]
    mentions: unknown
    coverUrl: string | null
    attachments: { id: number; note: string | null; draft: boolean }[]
  }
  draft: boolean
  scheduledDraft: boolean
  deleted: boolean
  privatePostRecipients: { id: number | null; email: string }[]
}
type Input = Record<string, unknown>

const ADA = 1
const BEN = 2
const INSPECTIONS = 26

const parts = `{ id draft scheduledDraft deleted privatePostRecipients { id email }
  content { title form tags mentions coverUrl attachments { id note draft } } }`

function openTenant() {
  // Operations share this tenant, so what one call stores is there for the next, whoever makes it.
  const tenant = createTenant()
  /** Runs one operation of the editor; a refusal is thrown, with the errors of its fields. */
  async function write(operation: string, input: Input, userId = BEN) {
    // The input type follows from the operation's name: createPrivatePostDraft takes
    // CreatePrivatePostInput, and publishPost, like everything that doesn't begin with "create",
    // takes UpdatePostInput.
    const isPrivate = operation.includes('Private')
    const type = `${operation.startsWith('create') ? 'Create' : 'Update'}${isPrivate ? 'Private' : ''}PostInput`
    return run(`mutation ($input: ${type}!) { post: ${operation}(input: $input) ${parts} }`, userId, { input })
  }
  async function run(query: string, userId = BEN, variables = {}) {
    const { data, errors } = (await tenant.execute({ query, variables }, userId)) as {
      data: { post: Answer }
      errors?: { message: string; extensions: { errors?: { inputName: string }[] } }[]
    }
    // Field names are appended to the message, as in "…: ship". Tests that match /: ship$/ thereby
    // also prove that no other field was complained about.
    if (errors) {
      const fields = errors[0]!.extensions.errors?.map(({ inputName }) => inputName)
      throw new Error([errors[0]!.message, ...(fields ?? [])].join(': '))
    }
    return data.post
  }
  const read = (postId: number, userId = BEN) => run(`{ post: getPost(postId: ${postId}) ${parts} }`, userId)
  return { tenant, write, run, read }
}

/**
 * Styles, entities, a line break and a bare quotation mark are all in here, since any of them
 * could be changed by a pass through an HTML parser.
 */
const html = '<p style="color: #1f7a6c">Fair &amp; <b>square</b>,\n once on = "5" &nbsp;</p>'
const event = { start_datetime: 1_900_000_000, recurring: { until: null, by: 'week' }, own: [1] }

// Each row holds a field, the value written and the value read. Handlers and scripts are dropped
// from a body but kept within htmlcode. Of the inspectors, "who" matches nobody and vanishes,
// while a full name is resolved to its member. Harbours stay in the order written, 100 before 9,
// and false stays a value instead of counting as empty.
test.each([
  ['body', html, html],
  ['body', `${html}<img src=x onerror="run()"><script>run()</script>`, `${html}<img src=x>`],
  ['body', '<htmlcode><script>draw()</script></htmlcode>', '<htmlcode><script>draw()</script></htmlcode>'],
  ['event_datetime', event, event],
  [
    'inspectors',
    'users-5,groups-2,who,Chiara Rossi',
    [
      { user_id: 5, alias: 'eva' },
      { group_id: 2, group_name: 'Bridge' },
      { user_id: 3, alias: 'chiara' },
    ],
  ],
  [
    'harbours',
    '100,9',
    [
      { name: 'Gothenburg', value: 100 },
      { name: 'Oslo', value: 9 },
    ],
  ],
  ['prereq_ids', 'course-x', [{ alt_post_id: 'course-x', completed: false }]],
  ['alt_post_id', 'a,b', 'a,b'],
  ['seaworthy', false, false],
])('what is written into "%s" comes back as it is read', async (name, written, read) => {
  const { tenant, write } = openTenant()
  tenant.setStrict(true)
  const { id, content } = await write('createPostDraft', {
    folderId: INSPECTIONS,
    content: { form: { [name]: { value: written } } },
  })
  // The server adds `reference` by itself, filled with the post's own id as text.
  expect(content.form).toEqual({ [name]: { name, value: read }, reference: { name: 'reference', value: `${id}` } })
  // Only fields that are read as a list differ in form from what is written, so the rest of the
  // test concerns just them.
  if (!Array.isArray(read)) return
  const back = { postId: id, content: { form: content.form } }
  // Strict mode refuses a value in its read form, to show up an editor that sends back what it was
  // given. Without it the same value is accepted and must come out unchanged.
  await expect(write('updatePostDraft', back)).rejects.toThrow(`"${name}" was sent back as it had been read`)
  tenant.setStrict(false)
  expect((await write('updatePostDraft', back)).content.form).toEqual(content.form)
})

test('parts that are missing stay, and files keep their order and captions', async () => {
  const { tenant, write, read } = openTenant()
  const file = (id: number) => ({ id, url: `/${id}.png`, thumbnailUrl: `/${id}.small.png`, inline: false, draft: true })
  tenant.data.attachments.push(file(11), file(12), file(13))
  // The order here, 13 before 12, is the one to be kept, and 11 must disappear.
  const attachments = [{ id: 13, note: 'Bow' }, { id: 11, deleted: true }, { id: 12 }]
  const content = { title: 'Trials', tags: 'a,b', mentions: '5', attachments, coverAttachmentId: 13 }
  const { id: postId } = await write('createPostDraft', { folderId: INSPECTIONS, content })
  const photos = { value: [{ id: 12, note: 'Stern', type: 'image' }] }
  // Only `photos` is sent, so title, tags, mentions, cover and attachments must survive from the
  // first save.
  const draft = await write('updatePostDraft', { postId, content: { form: { photos } } })
  // File 12 has the caption "Stern" in the field but none among the attachments: each place keeps
  // its own. The cover is the thumbnail of file 13, not its full picture.
  expect(draft.content).toMatchObject({
    title: 'Trials',
    tags: ['a', 'b'],
    mentions: [{ user_id: 5, alias: 'eva' }],
    coverUrl: '/13.small.png',
    attachments: [
      { id: 13, note: 'Bow', draft: true },
      { id: 12, note: null },
    ],
    form: { photos: { value: [{ id: 12, note: 'Stern', url: '/12.png' }] } },
  })
  const form = { ship: { value: 'Polaris' } }
  // An empty list and null are values that clear tags and cover, unlike a part left out, such as
  // the title. Publishing also ends the draft state of the files, in the attachments and in the
  // field alike.
  await write('publishPost', { postId, content: { tags: [], coverAttachmentId: null, form } })
  const published = await read(postId, ADA)
  expect(published.content).toMatchObject({ title: 'Trials', tags: [], coverUrl: null })
  expect(published.content.attachments.map(({ draft }) => draft)).toEqual([false, false])
  expect(published.content.form.photos?.value).toMatchObject([{ draft: false }])
})

// An editor may still save when its draft has been deleted, published or scheduled. Such a save
// must fail instead of reviving the draft or overwriting the post.
test('a save that comes late brings nothing back', async () => {
  const { write, run } = openTenant()
  const late = 'This post is no draft any more'
  const begin = () => write('createPostDraft', { folderId: 14, content: { title: 'Early' } })
  const { id: gone } = await begin()
  expect(await run(`mutation { post: deletePost(postId: ${gone}) ${parts} }`)).toMatchObject({ deleted: true })
  const { id: out } = await begin()
  await write('publishPost', { postId: out })
  const { id: timed } = await begin()
  // Seconds since 1970: the result, 2,000,000,000, lies in 2033, so the post stays scheduled while
  // the test runs.
  const scheduledTime = 4_000_000_000 - 2_000_000_000
  const scheduled = await write('updatePostDraft', { postId: timed, scheduledTime })
  expect(scheduled).toMatchObject({ draft: false, scheduledDraft: true })
  for (const postId of [gone, out, timed])
    await expect(write('updatePostDraft', { postId, content: { title: 'Late' } })).rejects.toThrow(late)

  // A save that names a time is still taken for a scheduled post; the one above was refused
  // because it brought only content.
  await write('updatePostDraft', { postId: timed, scheduledTime: scheduledTime + 60 })
  const again = await run(`mutation { post: cancelScheduledPost(postId: ${timed}) ${parts} }`)
  // The title is still "Early", which shows that the refused save left no trace.
  expect(again).toMatchObject({ draft: true, scheduledDraft: false, content: { title: 'Early' } })
  // A time that has passed: whoever asks next finds the post published.
  await write('updatePostDraft', { postId: timed, scheduledTime: 1 })
  expect(await run(`{ post: getPost(postId: ${timed}) ${parts} }`, ADA)).toMatchObject({ scheduledDraft: false })
})

test('fields are read and filled by those whom they are for', async () => {
  const { tenant, write, read } = openTenant()
  const value = (text: string) => ({ value: text })
  const begin = (userId?: number) => write('createPostDraft', { folderId: INSPECTIONS, content: {} }, userId)
  const { id: postId } = await begin()
  // A draft may lack required fields; they are demanded only on publishing.
  await expect(write('publishPost', { postId })).rejects.toThrow(/: ship$/)
  // Ben may not fill these two even in his own draft, and the refusal names the field.
  for (const name of ['approval', 'budget'])
    await expect(write('updatePostDraft', { postId, content: { form: { [name]: value('x') } } })).rejects.toThrow(name)
  const own = { ship: value('Polaris'), defects: value('Rust') }
  await write('publishPost', { postId, content: { form: own } })
  const namesFor = async (userId: number) => Object.keys((await read(postId, userId)).content.form).toSorted()
  expect(await namesFor(BEN)).toEqual(['defects', 'reference', 'ship'])

  // Approval is required only of those who may fill it: Ben published with the same fields, Ada
  // can't.
  await expect(write('publishPost', { postId: (await begin(ADA)).id, content: { form: own } }, ADA)).rejects.toThrow(
    /: approval$/,
  )
  // Publishing a post that is already out edits it. Ben's fields are not sent and must remain.
  await write('publishPost', { postId, content: { form: { approval: value('Ada'), budget: value('9') } } }, ADA)
  expect(await namesFor(ADA)).toEqual(['approval', 'budget', 'defects', 'reference', 'ship'])
  // Eva sees neither defects nor budget; they are left out of her answer without an error.
  expect(await namesFor(5)).toEqual(['approval', 'reference', 'ship'])

  // Readers may change one drop-down, and nothing beside it.
  const berth = { berth: value('outer_harbour') }
  expect((await write('publishPost', { postId, content: { form: berth } }, 5)).content.form.berth).toMatchObject(
    value('outer_harbour'),
  )
  // One change too many refuses the whole save, even though the berth alone would have been
  // accepted.
  for (const content of [{ form: { ...berth, ...own } }, { form: berth, title: 'Mine' }])
    await expect(write('publishPost', { postId, content }, 5)).rejects.toThrow('You may not change this post')
  // Edits by Ada and Eva leave the author as he was.
  expect(tenant.data.posts.find(({ id }) => id === postId)?.userId).toBe(BEN)
})

test.each([
  ['a room in which only owners write', ADA, { folderId: 31 }, 'You may not write in this room'],
  ['all members, by somebody who owns no room', BEN, { folderId: 14, notifyPolicy: 'allMembers' }, 'Only owners'],
  ['somebody else', 5, { folderId: 14 }, 'No such post'],
])('a post is refused for %s', async (_, userId, input, message) => {
  const { tenant, write } = openTenant()
  // For the third row Ben writes the draft, so that Eva tries to publish one that isn't hers. She
  // is told that it doesn't exist, not that it is forbidden.
  const { id: postId } = await write('createPostDraft', { content: { title: 'Mine' } }, userId === 5 ? BEN : userId)
  await expect(write('publishPost', { postId, ...input }, userId)).rejects.toThrow(message)
  expect(tenant.data.posts.find(({ id }) => id === postId)?.draft).toBe(true)
})

test('some rooms hold one event at a time', async () => {
  const { write } = openTenant()
  const book = async (start_datetime: number, end_datetime: number | null) => {
    const content = { form: { event_datetime: { value: { start_datetime, end_datetime } } } }
    const { id: postId } = await write('createPostDraft', { folderId: 30, content })
    return write('publishPost', { postId })
  }
  await book(1000, 2000)
  // With 1000 to 2000 taken, these enclose it, lie within it, have no end, or end just as it
  // begins. The tuple type from `as const` keeps `start` a number, as only the end may be null.
  for (const [start, end] of [
    [500, 3000],
    [1500, 1600],
    [1500, null],
    [500, 1000],
  ] as const)
    await expect(book(start, end)).rejects.toThrow(/: event_datetime$/)
  // Starting at the very second the other ends is allowed. It also shows that the refused 500 to
  // 3000 occupies nothing.
  await book(2000, 3000)
})

test('private posts reach members and addresses, and nobody else', async () => {
  const { write, read } = openTenant()
  const { id: postId, privatePostRecipients } = await write('createPrivatePostDraft', { content: { title: 'Psst' } })
  expect(privatePostRecipients).toEqual([])
  await expect(write('publishPrivatePost', { postId })).rejects.toThrow('no recipients')
  const recipients = { recipientUserIds: [5], recipientEmails: ['ann@pier.example'] }
  await write('updatePrivatePostDraft', { postId, ...recipients })
  // Being named as a recipient opens nothing until the post is published.
  await expect(read(postId, 5)).rejects.toThrow('No such post')
  await write('publishPrivatePost', { postId, content: { form: { body: { value: html } } } })
  const received = await read(postId, 5)
  // A bare address belongs to no member, hence the null id.
  expect(received.privatePostRecipients).toEqual([
    { id: 5, email: 'eva@nordlicht.example' },
    { id: null, email: 'ann@pier.example' },
  ])
  expect(received.content).toMatchObject({ title: 'Psst', form: { body: { value: html } } })
  await expect(read(postId, 3)).rejects.toThrow('No such post')
  // A post with recipients can't be given a room as well.
  await expect(write('publishPost', { postId, folderId: 14 })).rejects.toThrow('either to a room')
})

test('a copy is a draft with a number of its own', async () => {
  const { write, run } = openTenant()
  const form = { ship: { value: 'Polaris' } }
  const { id } = await write('createPostDraft', { folderId: INSPECTIONS, content: { title: 'Trials', form } })
  await write('publishPost', { postId: id })
  const copy = await run(`mutation { post: clonePost(postId: ${id}) ${parts} }`, 5)
  expect(copy).toMatchObject({ draft: true, content: { title: 'Trials', form: { ship: { value: 'Polaris' } } } })
  // The copied form must not carry over the original's reference, which would point to the wrong
  // post.
  expect(copy.content.form.reference?.value).toBe(`${copy.id}`)
})

test('those who may edit a post also put it away, and whoever has it open hears of it', async () => {
  const { tenant, run } = openTenant()
  const change = (name: string, userId: number, postId: number) =>
    run(`mutation { post: ${name}(postId: ${postId}) ${parts} }`, userId)
  const [HARBOUR, FERRY, HANDBOOK] = [1, 51, 52]
  // Subscribe before the change, or the event has no listener. It then waits in the iterator until
  // next() asks for it.
  const heard = tenant.events.subscribe('postPublished')({ postId: FERRY })
  await change('disableComments', BEN, FERRY)
  const { value } = await heard.next()
  // The event carries a function instead of a finished post, because fields such as likedByMe
  // depend on who is listening. It is called here once for each of three users.
  const toldTo = (userId: number) => (value.postPublished as (_: unknown, caller: object) => object)({}, { userId })
  const asBenHasIt = { prohibitComments: true, likedByMe: false }
  expect([ADA, BEN, 5].map(toldTo)).toMatchObject([asBenHasIt, asBenHasIt, asBenHasIt])
  const refusal = 'You may not change this post'
  for (const name of ['archivePost', 'enableComments', 'featurePost'])
    await expect(change(name, 5, FERRY)).rejects.toThrow(refusal)
  // Everybody edits a wiki, and some rooms let their owners feature posts.
  await change('archivePost', 5, HANDBOOK)
  await change('featurePost', BEN, HARBOUR)
  await expect(change('featurePost', BEN, FERRY)).rejects.toThrow(refusal)

  // With this plugin the named aliases take over: Eva may now archive the ferry post, and Ben, who
  // could change it a moment ago, no longer may.
  tenant.data.plugins.push(createPlugin(99, 'AdminOnlyEditPermissions', ['eva']))
  await change('archivePost', 5, FERRY)
  await expect(change('unArchivePost', BEN, FERRY)).rejects.toThrow(refusal)
})

/*
 * Checks how an edit is merged with versions that others publish while it is open. Each case
 * states only what differs from one shared starting post: the helpers build the member's entries
 * and the others' versions from it. `edit` then takes a fresh shared edit through its calls in
 * order: begin, note what was sent, follow each version, join with the last. The tests compare the
 * joined content and the names of the clashing parts.
 */
import { expect, test } from 'vitest'
import type { FormDetails } from '~/graphql/hooks/forms/query/useForm'
import { cleanContent } from '~/graphql/hooks/posts/mutations/cleanContent'
import { createSharedEdit, PLACE } from './createSharedEdit'
import type { PostContextState } from './PostContextState'
import { getInitialState } from './reducer'
import type { PostContent, SavedPost } from './types'

/**
 * The types matter to the outcome: lists such as mentions, files and metadata are joined entry by
 * entry, while texts clash as a whole. `max: 1` makes `film` a list that cannot hold the files of
 * both sides.
 */
const fields = [
  ['body', 'textarea'],
  ['ship', 'input'],
  ['crew', 'mention'],
  ['guests', 'mention'],
  ['papers', 'files'],
  ['film', 'video_private', { max: 1 }],
  ['facts', 'metadata'],
]
const form = { id: 2, fields: fields.map(([name, type, options]) => ({ name, type, options })) } as FormDetails
const file = (id: number, note = '') => ({ id, type: 'file', note })
/**
 * Members as the server's versions list them; own entries in the cases use text such as
 * 'users-1,users-3', so the join has to match both notations.
 */
const members = (...ids: number[]) => ids.map((user_id) => ({ user_id }))
const fact = (id: string, value: string) => ({ id, name: 'Depth', value })

/**
 * What both sides start from. `ship` has no entry here, which the case of a text that was empty
 * relies on.
 */
const before = {
  title: 'Pier',
  tags: ['tide'],
  mentions: members(1),
  attachments: [file(1)],
  coverUrl: '/1',
  form: {
    body: '<p>Old</p>',
    crew: members(1, 2),
    guests: 1767268800, // left by a date that had the name before
    papers: [file(1), file(2)],
    film: [file(7)],
    facts: [fact('a', '3'), fact('b', '4')],
  },
}
type Content = Partial<Omit<typeof before, 'form'>> & { form?: Record<string, unknown> }

const entriesOf = (values: Record<string, unknown> = {}) =>
  Object.fromEntries(Object.entries(values).map(([name, value]) => [name, { value }]))
/**
 * Parts and form fields that are not named stay as in `before`, so only the named ones count as
 * changed by others. A named list replaces the old one whole: `papers: [file(1)]` means that file
 * 2 was removed.
 */
const version = (content: Content, place = {}) =>
  ({
    id: 8,
    room: { id: 3 },
    folder: { id: 4 },
    form,
    ...place,
    content: { ...before, ...content, form: entriesOf({ ...before.form, ...content.form }) },
  }) as unknown as SavedPost
/**
 * Unlike `version`, this fills in nothing: a part left out is one the member has not touched.
 */
const write = ({ form, ...parts }: PostContent): PostContent => ({ ...parts, ...(form && { form: entriesOf(form) }) })

/** What becomes of an edit while others publish one version after the other. */
function edit(own: PostContent, theirs: SavedPost[], { sent, place }: { sent?: PostContent; place?: object } = {}) {
  const shared = createSharedEdit(() => ({ isSuperAdmin: false }))
  const saved = version({})
  const state = { ...getInitialState(saved), content: write(own), ...place }
  // `hasPendingUploads` is left out, so following a version with different content keeps only
  // changed or sent parts, not everything entered.
  let post = {
    state,
    saved,
    form,
    formId: 2,
    mode: 'edit',
    isAdmin: true,
    removedFields: [],
  } as unknown as PostContextState
  // Has to come before `noteSent`, because it clears what was noted as sent.
  shared.begin(saved)
  if (sent) shared.noteSent({ content: write(sent) })
  // `follow` still sees the previous version in `post.saved` and compares the entries with it;
  // only then does the new one take its place.
  for (const now of theirs) post = { ...post, state: shared.follow(now, post), saved: now }
  const { content, clashes } = shared.join(post.saved!, post)
  return { content: cleanContent(content), clashes }
}

// biome-ignore lint/suspicious/noExplicitAny: entries are written by their values alone
type Written = any
// Columns: name, own entries, their version, joined content, clashes. The joined content lists
// only what still differs from theirs, so their new body is absent in the first case. For
// `papers`, files 1 and 2 become 2 and 3 here and 1 and 4 there: both removals and both additions
// hold, which leaves 3 and 4. In a clash the own value stays.
test.each<[string, Written, Content, Written, string[]]>([
  ['other parts', { title: 'Quay' }, { form: { body: 'New' } }, { title: 'Quay' }, []],
  [
    'the same text',
    { form: { body: 'Mine' } },
    { form: { body: 'Theirs' } },
    { form: { body: 'Mine' } },
    ['form.body'],
  ],
  ['the same text alike', { form: { body: '<p>New</p>' } }, { form: { body: '<p>New</p>' } }, {}, []],
  [
    'a text that was empty',
    { form: { ship: 'Mine' } },
    { form: { ship: 'Theirs' } },
    { form: { ship: 'Mine' } },
    ['form.ship'],
  ],
  ['a text that was taken back here', { title: 'Pier' }, { title: 'Mole' }, {}, []],
  [
    'members where another type of field has left its value',
    { form: { guests: 'users-3' } },
    { form: { guests: members(4) } },
    { form: { guests: 'users-3,users-4' } },
    [],
  ],
  [
    'files: one added and one removed on each side',
    { form: { papers: [file(2), file(3)] } },
    { form: { papers: [file(1), file(4)] } },
    { form: { papers: [file(3), file(4)] } },
    [],
  ],
  [
    'captions of different files',
    { attachments: [file(1), file(2, 'Mine')] },
    { attachments: [file(1, 'Theirs')] },
    { attachments: [file(1, 'Theirs'), file(2, 'Mine')] },
    [],
  ],
  [
    'the caption of one file',
    { attachments: [file(1, 'Mine')] },
    { attachments: [file(1, 'Theirs'), file(2)] },
    { attachments: [file(1, 'Mine'), file(2)] },
    ['attachments'],
  ],
  [
    'a caption of a file that they remove',
    { form: { papers: [file(1), file(2, 'Mine')] } },
    { form: { papers: [file(1)] } },
    { form: { papers: [file(1), file(2, 'Mine')] } },
    ['form.papers'],
  ],
  [
    'a file that is removed, and whose caption they write',
    { form: { papers: [file(1), { ...file(2), deleted: true }] } },
    { form: { papers: [file(1), file(2, 'Theirs')] } },
    { form: { papers: [file(1)] } },
    ['form.papers'],
  ],
  [
    'a list of a single file',
    { form: { film: [file(8)] } },
    { form: { film: [file(9)] } },
    { form: { film: [file(8)] } },
    ['form.film'],
  ],
  [
    'members',
    { form: { crew: 'users-1,users-3' } },
    { form: { crew: members(2, 4) } },
    { form: { crew: 'users-3,users-4' } },
    [],
  ],
  ['tags', { tags: 'tide,wind' }, { tags: ['tide', 'rain'] }, { tags: 'tide,wind,rain' }, []],
  ['tags that both take away', { tags: [] }, { tags: ['rain'] }, { tags: 'rain' }, []],
  [
    'facts',
    { form: { facts: [fact('a', '5'), fact('b', '4')] } },
    { form: { facts: [fact('a', '3'), fact('b', '6'), fact('c', '7')] } },
    { form: { facts: [fact('a', '5'), fact('b', '6'), fact('c', '7')] } },
    [],
  ],
])('two members change a post: %s', (_, own, theirs, expected, clashes) => {
  expect(edit(own, [version(theirs)])).toEqual({ content: cleanContent(write(expected)), clashes })
  // news of something else come and go meanwhile
  expect(edit(own, [version(theirs), version({ ...theirs, coverUrl: '/2' })]).clashes).toEqual(clashes)
})

test('own words that arrived without an answer are nobody else’s, and others may change them again', () => {
  const own = { title: 'Quay 2' }
  const sent = { title: 'Quay' }
  // The server's 'Quay' equals what was sent, so it becomes the new start and 'Quay 2' is a change
  // on top of it. Without `sent`, both titles would differ from 'Pier' and clash.
  expect(edit(own, [version({ title: 'Quay' })], { sent })).toEqual({ content: own, clashes: [] })
  // 'Mole' no longer matches what was sent, so the start stays at 'Quay' and their title counts as
  // a change.
  expect(edit(own, [version({ title: 'Quay' }), version({ title: 'Mole' })], { sent }).clashes).toEqual(['title'])
  const [text, tidied, other]: Written[] = ['High&nbsp;water', '<p class="text">High water</p>\n', 'Low'].map(
    (body) => ({
      form: { body },
    }),
  )
  // The tidied markup still counts as the text that was sent. Otherwise the start would keep the
  // old body, and 'Low' would clash with it.
  expect(edit(other, [version(tidied)], { sent: text }).clashes).toEqual([])
})

test('a post that both have moved is asked about, unless they agree', () => {
  const place = { roomId: 9, folderId: 1 }
  const moved = (roomId: number, folderId: number) => version({}, { room: { id: roomId }, folder: { id: folderId } })
  // The post starts in room 3, folder 4. It is moved to 9 and 1 here and to 5 and 6 there, so all
  // three places differ.
  expect(edit({}, [moved(5, 6)], { place }).clashes).toEqual([PLACE])
  expect(edit({}, [moved(9, 1)], { place }).clashes).toEqual([])
  // Nothing was moved here, so the start takes over each newer place and a second move by others
  // raises no question either.
  expect(edit({}, [moved(5, 6), moved(5, 7)]).clashes).toEqual([])
})

/*
 * Checks which part of an entered content getOfferedContent passes on. Each row changes a common
 * base post and names the expected content; the entered one is the shared example unless the row
 * brings its own. The rows go through who the member is, whether the post is private, whether its
 * form has been read, and forms that hide the choice of members and tags.
 */
import { expect, test } from 'vitest'
import type { FormDetails } from '~/graphql/hooks/forms/query/useForm'
import { getSearchUserEntity } from '~/graphql/hooks/search/searchHooksIndex'
import { getOfferedContent } from './getOfferedContent'
import { getInitialState } from './reducer'
import type { PostContent } from './types'

const field = (name: string, more = {}) => ({ id: 1, name, type: 'input', ...more })
/**
 * Has the id of the base post's formId, so it counts as read; a row with formId 3 makes it the
 * wrong form.
 */
const form = (options: object, ...fields: object[]) => ({ id: 2, options, fields }) as unknown as FormDetails
/**
 * Only the row with isAdmin keeps this entry.
 */
const budget = field('budget', { security: 'owners_only' })
/**
 * Its entry is dropped even for an owner.
 */
const number = field('number', { options: { default_value: ':post_id' } })

const entry = { value: 'x' }
const content: PostContent = {
  title: 'Tide',
  mentions: '12',
  tags: 'sea',
  form: { body: entry, budget: entry, number: entry },
}

test.each<[string, object, PostContent, PostContent?]>([
  ['of an owner', { isAdmin: true }, { ...content, form: { body: entry, budget: entry } }],
  ['of another member', {}, { ...content, form: { body: entry } }],
  [
    'that has become private, with the members and tags that stand in its texts',
    {
      isPrivate: true,
      form: form({}, field('body', { type: 'textarea' }), field('notes', { type: 'textarea' })),
      chosenEntities: {
        'content.mentions': ['anna', 'ben', 'eva'].map((alias, id) => getSearchUserEntity({ id, alias })),
      },
    },
    {
      title: 'Tide',
      mentions: '0,2',
      tags: 'sea',
      form: { body: { value: '<p>@anna</p>' }, notes: { value: '@eva #sea' } },
    },
    {
      title: 'Tide',
      mentions: '0,1,2',
      tags: 'sea,low',
      form: { body: { value: '<p>@anna</p>' }, notes: { value: '@eva #sea' }, budget: { value: '@ben' } },
    },
  ],
  [
    'that has become private, and whose form isn’t read yet',
    { isPrivate: true, formId: 3 },
    { title: 'Tide', form: content.form },
  ],
  [
    'whose form hides the members and tags, but for those in its texts',
    {
      form: form({ disableMentions: 1, disableHashtags: 1 }, field('body', { type: 'textarea' }), field('more')),
      state: {
        content: {
          form: { body: { value: '<p><span>\n\t@anna\n</span>&nbsp;and @ben.k, @mia+7, #low&amp;high #sea2</p>' } },
        },
      },
      chosenEntities: {
        'content.mentions': ['anna', 'ben', 'ben.k', 'mia', 'mia+7'].map((alias, id) =>
          getSearchUserEntity({ id, alias }),
        ),
      },
    },
    { title: 'Tide', mentions: '0,2,4', tags: 'low&high', form: { more: entry } },
    { title: 'Tide', mentions: '0,1,2,3,4', tags: 'sea,low&high', form: { more: entry } },
  ],
  [
    'whose text has lost a member, but not the tag',
    {
      form: form({ disableMentions: 1, disableHashtags: 1 }, field('body', { type: 'textarea' })),
      saved: { content: { mentions: [{ user_id: 4, alias: 'anna' }], tags: ['sea'] } },
    },
    { mentions: '', tags: 'sea', form: { body: { value: '<p>#sea</p>' } } },
    { form: { body: { value: '<p>#sea</p>' } } },
  ],
  [
    'that is out, with members and tags from before its form hid them, or under another name',
    {
      mode: 'edit',
      form: form({ disableMentions: 1, disableHashtags: 1 }, field('body', { type: 'textarea' })),
      saved: {
        content: {
          mentions: ['anna', 'ben', 'eva'].map((alias, id) => ({ user_id: id, alias })),
          tags: ['sea', 'tide'],
          form: { body: { value: '<p>@ben @eva.old #sea</p>' } },
        },
      },
    },
    { mentions: '0,2', tags: 'tide', form: { body: { value: '<p>@eva.old</p>' } } },
    { form: { body: { value: '<p>@eva.old</p>' } } },
  ],
  [
    'whose form has another type of field under the name',
    { form: form({}, field('body', { type: 'metadata' }), field('budget')) },
    { ...content, form: { budget: entry } },
  ],
  ['whose form isn’t read yet', { formId: 3 }, content],
])('readers get what the author sees in a post %s', (_, post, expected, entered = content) => {
  // In 'add' mode there is no published text to compare with. The row with 'edit' has one: ben and
  // sea stood in it and are gone from the new text, so they go, while anna and tide never stood
  // there and stay.
  const base = { mode: 'add', saved: null, lastSaved: null, isAdmin: false, isPrivate: false, formId: 2 } as const
  // The entered content is also that of the state, except in the row with its own state: there the
  // text stands only in the state, and its members are still found.
  const state = { ...getInitialState(null), content: entered }
  // The row is spread last, so its form, state or entities replace the common ones as a whole.
  const all = { ...base, state, chosenEntities: {}, form: form({}, field('body'), budget, number), ...post }
  expect(getOfferedContent(all, entered)).toEqual(expected)
})

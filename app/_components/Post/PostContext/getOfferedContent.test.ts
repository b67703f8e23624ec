import { expect, test } from 'vitest'
import type { FormDetails } from '~/graphql/hooks/forms/query/useForm'
import { getOfferedContent } from './getOfferedContent'
import type { PostContent } from './types'

const field = (name: string, more = {}) => ({ id: 1, name, type: 'input', ...more })
const form = (options: object, ...fields: object[]) => ({ id: 2, options, fields }) as unknown as FormDetails
const budget = field('budget', { security: 'owners_only' })
const number = field('number', { options: { default_value: ':post_id' } })

const entry = { value: 'x' }
const content: PostContent = {
  title: 'Tide',
  mentions: '12',
  tags: 'sea',
  form: { body: entry, budget: entry, number: entry },
}

test.each<[string, Parameters<typeof getOfferedContent>[0] | object, PostContent]>([
  ['of an owner', { isAdmin: true }, { ...content, form: { body: entry, budget: entry } }],
  ['of another member', {}, { ...content, form: { body: entry } }],
  [
    'that has become private',
    { isPrivate: true, form: form({}, field('body')) },
    { title: 'Tide', form: { body: entry } },
  ],
  ['whose form names nobody', { form: form({ disableMentions: 1 }) }, { title: 'Tide', tags: 'sea', form: {} }],
  [
    'whose form has another type of field under the name',
    { form: form({}, field('body', { type: 'metadata' }), field('budget')) },
    { ...content, form: { budget: entry } },
  ],
  ['whose form isn’t read yet', { formId: 3 }, content],
])('readers get what the author sees in a post %s', (_, post, expected) => {
  const base = { mode: 'add', saved: null, isAdmin: false, isPrivate: false, formId: 2 } as const
  const all = { ...base, form: form({}, field('body'), budget, number), ...post }
  expect(getOfferedContent(all, content)).toEqual(expected)
})

import { expect, test } from 'vitest'
import { createPost } from './data/createPost'
import type { Post } from './data/posts'
import { createTenant } from './tenant'

const [BEN, EVA] = [2, 5]
/** Ben is in the first two, and nobody is in the galley. */
const [HARBOUR, LOUNGE, GALLEY] = [1, 4, 3]
const NOON = Date.UTC(2026, 2, 10, 12) / 1000
const DAY = 24 * 3600

interface Result {
  id: number
  displayName?: string
  name?: string
  content?: { title: string }
  typeSpecificProps: { listItemType: string }
}
const query = `query ($input: SearchResultsInput) {
  getSearchResults(input: $input) { results cursor { page lastId hasMore } }
}`

/** The posts are the only ones; each is a day older than the one before it. */
function openTenant(posts: (Partial<Post> & { title: string; tags?: string[]; body?: string })[]) {
  const tenant = createTenant()
  tenant.data.posts = posts.map(({ title, tags = [], body = '', ...post }, place) => {
    const facts = { id: place + 1, userId: EVA, roomId: HARBOUR, createdTimestamp: NOON - place * DAY }
    const written = createPost({ ...facts, ...post }, title, body)
    return { ...written, content: { ...written.content, tags, ...post.content } }
  })
  async function find(searchValue?: string, cursor?: object) {
    const variables = { input: { searchValue, cursor } }
    const { data, errors } = (await tenant.execute({ query, variables }, BEN)) as {
      data: { getSearchResults: { results: Result[]; cursor: { page: number; hasMore: boolean } } }
      errors?: Error[]
    }
    if (errors) throw errors[0]
    return data.getSearchResults
  }
  /** What members read in the rows. */
  async function namesFor(searchValue?: string) {
    const { results } = await find(searchValue)
    return results.map(({ displayName, name, content }) => displayName ?? name ?? content?.title)
  }
  return { tenant, find, namesFor }
}

const ofAllKinds = [
  { title: 'Ropes', body: '<p>New ones for the <b>win</b>ter &amp; spring</p>' },
  { title: 'Winter', tags: ['winter'], roomId: LOUNGE },
  { title: 'R&amp;D', tags: ['winter storm', 'a&b+c'], userId: BEN },
  { title: 'Winter ropes', roomId: 0, recipientIds: [BEN] },
  { title: 'Old winter', archived: true },
  { title: 'Winter draft', draft: true, userId: BEN },
  { title: 'Winter, deleted', deleted: true },
  { title: 'Winter menu', roomId: GALLEY },
  { title: 'Winter letter', roomId: 0, recipientIds: [EVA] },
]

test.each([
  ['', ['Ropes', 'Winter', 'R&amp;D', 'Winter ropes']],
  ['q=winter', ['Ropes', 'Winter', 'Winter ropes']],
  ['q=winter&adv_sort_relevance=1&', ['Winter', 'Winter ropes', 'Ropes']],
  ['q=ropes winter&', ['Ropes', 'Winter ropes']],
  ['q=r%26d&', ['R&amp;D']],
  ['q=#winter&adv_sort_relevance=1&', ['Winter']],
  ['q=#a%26b%2Bc', ['R&amp;D']],
  ['q=winter&adv_include_archived=true', ['Ropes', 'Winter', 'Winter ropes', 'Old winter']],
  [`adv_loops=${LOUNGE}`, ['Winter']],
  [`adv_loops=${LOUNGE},${HARBOUR},${GALLEY}`, ['Ropes', 'Winter', 'R&amp;D']],
  [`adv_members=${BEN}`, ['R&amp;D']],
  ['adv_start=2026-03-08&adv_end=2026-03-09', ['Winter', 'R&amp;D']],
  ['adv_end=2026-03-08', ['R&amp;D', 'Winter ropes']],
  // Members and rooms have a name, but no days.
  ['q=okafor', ['Ben Okafor']],
  ['q=okafor&adv_start=2026-03-08', []],
  ['q=crew lounge', ['Crew lounge']],
  ['form_id_i=1&q=eva', ['Eva Brandt']],
])('the search "%s" finds %j', async (searchValue, names) => {
  expect(await openTenant(ofAllKinds).namesFor(searchValue)).toEqual(names)
})

test('what is found comes in pages', async () => {
  const { find } = openTenant(Array.from({ length: 31 }, (_, place) => ({ title: `${place}` })))
  const first = await find()
  expect([first.results.length, first.cursor]).toEqual([30, { page: 1, lastId: 30, hasMore: true }])
  const second = await find('', { page: 1, lastId: 30 })
  expect([second.results.map(({ id }) => id), second.cursor.hasMore]).toEqual([[31], false])
})

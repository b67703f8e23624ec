/*
 * Sends searches to a tenant as a member would and compares what comes back, in order. Tests get
 * their tenant from openTenant, which replaces the posts with a short list and keeps the members,
 * rooms, forms and badges of createTenant, so names such as Ben Okafor come from there. The two
 * tables search as Ben through namesFor; the tests on saved searches, indexing and badges send
 * their own operations and choose who asks.
 */
import { mapValues } from 'es-toolkit/object'
import { expect, test } from 'vitest'
import { createPost } from './data/createPost'
import { formOf } from './data/forms'
import type { Post } from './data/posts'
import { createTenant } from './tenant'

const [BEN, EVA] = [2, 5]
/** Ben is in the first two, and nobody is in the galley. */
const [HARBOUR, LOUNGE, GALLEY] = [1, 4, 3]
/**
 * Months count from zero, so this is 10 March 2026, in seconds. With a day between posts, the
 * third of a list dates from 8 March.
 */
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

type Written = Partial<Post> & { title: string; tags?: string[]; form?: object }

/** The posts are the only ones; each is a day older than the one before it. */
function openTenant(posts: Written[]) {
  const tenant = createTenant()
  tenant.data.posts = posts.map(({ title, tags = [], form = {}, ...more }, place) => {
    // A case can override these, as its own values are spread after them: roomId: LOUNGE wins over
    // HARBOUR.
    const facts = { id: place + 1, userId: EVA, roomId: HARBOUR, createdTimestamp: NOON - place * DAY }
    const post = createPost({ ...facts, ...more }, title)
    // Turns { ship: 'Lyra' } into { ship: { name: 'ship', value: 'Lyra' } }.
    const written = mapValues(form, (value, name) => ({ name, value }))
    return { ...post, content: { ...post.content, tags, form: written as Post['content']['form'] } }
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

/**
 * Ben can find the first four, and the archived one when the search asks for it; the last four
 * must stay out of each list. In the first a tag splits the word winter, so it matches only if the
 * markup is gone before comparing.
 */
const ofAllKinds = [
  { title: 'Ropes', form: { body: '<p>New ones for the <b>win</b>ter &amp; spring</p>' } },
  { title: 'Winter', tags: ['winter'], roomId: LOUNGE },
  { title: 'R&amp;D', tags: ['winter storm', 'a&b+c'], userId: BEN },
  { title: 'Winter ropes', roomId: 0, recipientIds: [BEN] },
  { title: 'Old winter', archived: true },
  { title: 'Winter draft', draft: true, userId: BEN },
  { title: 'Winter, deleted', deleted: true },
  { title: 'Winter menu', roomId: GALLEY },
  { title: 'Winter letter', roomId: 0, recipientIds: [EVA] },
]

// Posts come newest first, unless relevance is asked for: then a match in the title goes before
// one in the body, which moves Ropes from first to last. Several words must all match. Plain words
// don't look at tags, or the third post would come with winter; after a # the whole tag has to
// match, so #winter doesn't find winter storm. Both days of a range count: 8 to 9 March takes the
// third and second post.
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
  ['form_id_i=1&q=okafor&job_title=engineer', ['Ben Okafor']],
  ['form_id_i=1&q=okafor&job_title=cook', []],
  ['form_id_i=1&badgeId=1', ['Ben Okafor', 'Aino Jensen']],
  ['form_id_i=1&badgeId=1&adv_search_disabled=true&', ['Ben Okafor', 'Aino Jensen', 'Carlos Costa']],
])('the search "%s" finds %j', async (searchValue, names) => {
  expect(await openTenant(ofAllKinds).namesFor(searchValue)).toEqual(names)
})

const vega = {
  ship: 'MS Vega',
  passengers: '900',
  berth: 'South quay',
  due_date: NOON,
  seaworthy: true,
  insured: true,
  inspectors: [{ user_id: 3 }, { group_id: 2 }],
  harbours: [{ name: 'Visby', value: 45 }],
  weather: 'Rough%20sea',
  checked: ['Hull', '100%'],
}
const lyra = { ship: 'Lyra', passengers: 40, seaworthy: false, checked: 'Deep sea gear' }
const inspections = [
  { title: 'Vega', formId: formOf('inspection').id, userId: BEN, form: vega },
  { title: 'Lyra', formId: formOf('inspection').id, form: lyra },
  { title: 'Lunch on the MS Vega' },
]

// Two bars separate alternatives, so 4 || 3 matches inspector 3, while 2 finds nothing because it
// is the id of a group there, not of a user. Ranges include their ends: 40 TO 500 takes 40
// passengers. The percent sign in 100% fog starts no valid encoding, and the search must find
// nothing rather than fail.
test.each([
  ['', ['Vega', 'Lyra']],
  ['ship=vega', ['Vega']],
  ['seaworthy=true', ['Vega']],
  ['insured=1', ['Vega']],
  ['berth=South quay', ['Vega']],
  ['weather=Rough%20sea', ['Vega']],
  ['weather=100% fog', []],
  ['checked=100%', ['Vega']],
  ['checked=Deep%20sea%20gear', ['Lyra']],
  ['checked=Deep sea gear||100%&', ['Vega', 'Lyra']],
  ['inspectors=4 || 3', ['Vega']],
  ['inspectors=2', []],
  ['harbours=45 || 9', ['Vega']],
  ['passengers=[40 TO 500]', ['Lyra']],
  ['passengers=[ 41 TO *]', ['Vega']],
  ['due_date=[2026-03-10 TO 2026-03-10]', ['Vega']],
  ['due_date=[* TO 2026-03-09]', []],
  // The author's.
  ['badgeId=1', ['Vega']],
  // No field to search by, and none of the form.
  ['budget=7&deck=3', ['Vega', 'Lyra']],
])('of all inspections, "%s" finds %j', async (fields, names) => {
  const { tenant, namesFor } = openTenant(inspections)
  const { id } = tenant.data.forms.find(({ name }) => name === 'Inspection')!
  expect(await namesFor(`form_id_i=${id}&${fields}`)).toEqual(names)
})

test('what is found comes in pages', async () => {
  // One post more than a page holds. Ids start at 1, so the first page ends with 30, and that id
  // with the page number leads on to 31.
  const { find } = openTenant(Array.from({ length: 31 }, (_, place) => ({ title: `${place}` })))
  const first = await find()
  expect([first.results.length, first.cursor]).toEqual([30, { page: 1, lastId: 30, hasMore: true }])
  const second = await find('', { page: 1, lastId: 30 })
  expect([second.results.map(({ id }) => id), second.cursor.hasMore]).toEqual([[31], false])
})

const saved = '{ id name params subscribed typeSpecificProps }'

test('a member follows a search, which is found again by its exact text, and by nobody else', async () => {
  const { tenant } = openTenant([])
  // Gives the message of an error as a plain string, so that a refusal can be told from a search
  // that isn't there, which is null.
  async function run(query: string, input: object, userId = BEN) {
    const { data, errors } = (await tenant.execute({ query, variables: { input } }, userId)) as {
      data: { search: object | null }
      errors?: Error[]
    }
    return errors ? errors[0]!.message : data.search
  }
  const read = `query ($input: SavedSearchInput!) { search: getSavedSearch(input: $input) ${saved} }`
  const change = (name: string) => `mutation ($input: SavedSearchInput!) { search: ${name}(input: $input) ${saved} }`

  const searchValue = 'form_id_i=16&q=a%26b&adv_sort_relevance=1&ship=Vega&adv_loops=1,4'
  expect(await run(read, { searchValue })).toBeNull()
  // The typeSpecificProps are the parameters in readable form: a%26b is decoded and form 16
  // becomes a name, while the rooms stay the ids that were sent.
  const search = {
    id: '1',
    name: 'Vega',
    params: searchValue,
    subscribed: true,
    typeSpecificProps: {
      keyword: 'a&b',
      selectedForm: 'Inspection',
      'Sort by': 'Most relevant',
      Ship: 'Vega',
      Rooms: '1,4',
    },
  }
  expect(await run(change('subscribeToSearch'), { searchValue, name: 'Vega' })).toEqual(search)
  expect(await run(read, { searchValue })).toEqual(search)
  expect(await run(read, { searchValue: `${searchValue}&` })).toBeNull()
  expect(await run(read, { id: 1 }, EVA)).toBeNull()
  expect(await run(change('unsubscribeFromSearch'), { id: 1 }, EVA)).toBe('There is no such search')
  // The answer still describes the search, now not subscribed, but the search itself is gone: the
  // next read finds nothing.
  expect(await run(change('unsubscribeFromSearch'), { id: 1 })).toEqual({ ...search, subscribed: false })
  expect(await run(read, { searchValue })).toBeNull()
})

test('only the support account has things indexed again', async () => {
  const { tenant } = openTenant([])
  const query = 'mutation { reindexIndividual(input: { type: "post", id: 1 }) }'
  const support = tenant.data.members.find(({ username }) => username === 'AppSupport')!
  expect(await tenant.execute({ query }, support.id)).toEqual({ data: { reindexIndividual: true } })
  expect(await tenant.execute({ query }, 1)).toHaveProperty('errors')
})

test('badges are found by their names, and tell how many members hold them', async () => {
  const { tenant } = openTenant([])
  const query = `{
    searchWithPagination(input: { type: "badge", searchText: "first" }) { results { id label typeSpecificProps } }
    getBadgeDetails(badgeId: 1) { name memberCount }
  }`
  // The three are those whom badgeId=1 finds above with adv_search_disabled; without it there are
  // two. The row's own id has a prefix, so the plain number for getBadgeDetails stands in
  // typeSpecificProps.
  expect(await tenant.execute({ query }, BEN)).toMatchObject({
    data: {
      searchWithPagination: { results: [{ id: 'badge-1', label: 'First aider', typeSpecificProps: { id: 1 } }] },
      getBadgeDetails: { name: 'First aider', memberCount: 3 },
    },
  })
})

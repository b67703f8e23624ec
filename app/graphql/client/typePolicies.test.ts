/*
 * Checks what the cache gives back for answers in the shapes that servers send: JSON as text or
 * data, null in place of lists, pages, and members who appear in several places under one id. Most
 * tests write answers into a new cache and read the same query back, so that the merge rules run
 * on the way in and the read rules on the way out. Where several answers are written, their order
 * matters, because each merge sees what the one before has left.
 */
import { ApolloClient, ApolloLink, gql } from '@apollo/client'
import { type GraphQLField, getNullableType, isListType } from 'graphql'
import { of } from 'rxjs'
import { schemaNow } from 'tenant/src/schema'
import { expect, test } from 'vitest'
import { parseJSON } from '~/graphql/polyfill/parseJSON'
import { createCache } from './createCache'

test.each([
  ['42', 42],
  ['true', true],
  ['[3,5]', [3, 5]],
  ['plain words', 'plain words'],
  ['', ''],
  [undefined, undefined],
  [7, 7],
])('parseJSON of %j gives %j', (value, expected) => expect(parseJSON(value)).toEqual(expected))

/** What the cache holds after two answers to one question. */
const readAfter = (query: string, ...answers: object[]) => {
  const cache = createCache()
  const document = gql(query)
  for (const data of answers) cache.writeQuery({ query: document, data })
  return cache.readQuery({ query: document })
}

test('JSON fields read the same, be they stored as text or as data', () => {
  const acl = (includeUserGroupIds: unknown) => ({ getAcl: { __typename: 'ACL', id: 1, includeUserGroupIds } })
  const query = '{ getAcl { id includeUserGroupIds } }'
  expect(readAfter(query, acl('[3,5]'))).toEqual(acl([3, 5]))
  expect(readAfter(query, acl([3, 5]))).toEqual(acl([3, 5]))
})

// Parsed as plain JSON, '1.0' would become 1, 'true' a boolean, and the long number would lose its
// last digits. Each case is wrapped in an object because `test.each` would spread the bare list
// into separate arguments.
test.each(['1.0', 'true', '12345678901234567890', 'North,South', ['1.0', 'null']].map((choices) => ({ choices })))(
  'the choices $choices stay the same, be they answered as text or as data, and read from the cache or past it',
  async ({ choices }) => {
    const answer = (values: unknown) => ({ getForm: { __typename: 'FormField', id: 1, values } })
    const query = '{ getForm { id values } }'
    for (const values of [choices, JSON.stringify(choices)]) {
      expect(readAfter(query, answer(values))).toEqual(answer(choices))
      const link = new ApolloLink(() => of({ data: answer(values) }))
      const client = new ApolloClient({ cache: createCache(), link })
      // With `no-cache` the answer is neither stored nor read from the store, so the field
      // policies don't run and the values must be decoded another way.
      const { data } = await client.query({ query: gql(query), fetchPolicy: 'no-cache' })
      expect(data).toEqual(answer(choices))
    }
  },
)

test('a member owns one room and not another', () => {
  // Both rooms list User 7, as owner in room 1 and not in room 2. Under one shared record the
  // second room's `false` would overwrite the first room's `true`.
  const getRooms = [true, false].map((isRoomAdmin, place) => ({
    __typename: 'Room',
    id: place + 1,
    members: [{ __typename: 'User', id: 7, isRoomAdmin }],
    roomUser: { __typename: 'User', id: 7, isAdmin: isRoomAdmin },
  }))
  const query = '{ getRooms { id members { id isRoomAdmin } roomUser { id isAdmin } } }'
  expect(readAfter(query, { getRooms })).toEqual({ getRooms })
})

test('each list of learners has its own figures, and members stay who they are', () => {
  const cache = createCache()
  const listOf = (coursesCompleted: number) => {
    const trainingDashboard = { __typename: 'LearnerProgress', coursesCompleted }
    return { __typename: 'LearnerList', learners: [{ __typename: 'User', id: 7, trainingDashboard }] }
  }
  const write = (root: string, learners: number) => {
    const query = gql(`{ ${root} { learners { id trainingDashboard { coursesCompleted } } } }`)
    cache.writeQuery({ query, data: { [root]: listOf(learners) } })
    // A reader is returned instead of the result, so that both lists are written before either is
    // read. If they shared User 7, the later figure of 1 would show in the first list in place of
    // 3.
    return () => cache.readQuery({ query })
  }
  const member = gql('{ getMySettings { id displayName } }')
  const ada = { getMySettings: { __typename: 'User', id: 7, displayName: 'Ada' } }
  cache.writeQuery({ query: member, data: ada })
  const readAll = write('getAdminTrainingLearnersPaginated', 3)
  const readRoom = write('getRoomTrainingPaginated', 1)
  expect(readAll()).toEqual({ getAdminTrainingLearnersPaginated: listOf(3) })
  expect(readRoom()).toEqual({ getRoomTrainingPaginated: listOf(1) })
  expect(cache.readQuery({ query: member })).toEqual(ada)
  expect(cache.extract()['User:7']).toMatchObject({ displayName: 'Ada' })
})

test('the newest list replaces a longer one', () => {
  const room = (...ids: number[]) => ({
    getRoom: { __typename: 'Room', id: 1, members: ids.map((id) => ({ __typename: 'User', id })) },
  })
  expect(readAfter('{ getRoom { id members { id } } }', room(1, 2, 3), room(2))).toEqual(room(2))
})

test('a page that ends where it began is the last one', () => {
  const cache = createCache()
  const query = gql(
    'query ($input: JSON) { getGroups(input: $input) { groups { id } cursor { page lastId hasMore } } }',
  )
  // The cursor is no part of the list's key, so all three writes reach the same list, and a read
  // with an empty input finds it.
  const write = (cursor: object | undefined, id: number, lastId: number) => {
    const answer = { groups: [{ __typename: 'Group', id }], cursor: { page: null, lastId, hasMore: true } }
    cache.writeQuery({ query, variables: { input: { cursor } }, data: { getGroups: answer } })
    return cache.readQuery<{ getGroups: object }>({ query, variables: { input: {} } })?.getGroups
  }
  write(undefined, 1, 1)
  // The page begins at lastId 1, where the held list ends, so group 2 is joined to it. Its end has
  // moved on to 2, and `hasMore` stays true.
  expect(write({ page: null, lastId: 1 }, 2, 2)).toMatchObject({ cursor: { hasMore: true } })
  // This page begins and ends at lastId 2, so `hasMore` turns false although the server said true.
  // Group 1 is held already and isn't added twice.
  expect(write({ page: null, lastId: 2 }, 1, 2)).toMatchObject({
    groups: [{ id: 1 }, { id: 2 }],
    cursor: { hasMore: false },
  })
})

test('lists that differ by any part of their input stand apart', () => {
  const cache = createCache()
  const query = gql('query ($input: JSON) { getGroups(input: $input) { groups { id } } }')
  const write = (input: object, id: number) =>
    cache.writeQuery({ query, variables: { input }, data: { getGroups: { groups: [{ __typename: 'Group', id }] } } })
  write({ colour: 'red', size: { from: 1, to: 2 } }, 1)
  write({ colour: 'blue', size: { from: 1, to: 2 } }, 2)
  // The same input with its names in another order, also in the nested object, must find the red
  // list. Were the colour left out of the key, the blue list, written without a cursor, would have
  // replaced it and group 2 would come back.
  expect(cache.readQuery({ query, variables: { input: { size: { to: 2, from: 1 }, colour: 'red' } } })).toMatchObject({
    getGroups: { groups: [{ id: 1 }] },
  })
})

test('an empty answer leaves the member who is known', () => {
  const query = '{ getMySettings { id } }'
  const member = (id: number) => ({ getMySettings: { __typename: 'User', id } })
  expect(readAfter(query, { getMySettings: null })).toEqual({ getMySettings: null })
  expect(readAfter(query, member(1), { getMySettings: null })).toEqual(member(1))
  expect(readAfter(query, member(1), member(2))).toEqual(member(2))
})

test('where there is nothing, a server may answer null in place of any list', () => {
  // A list that may not be null is wrapped in a non-null type, which has to come off before the
  // check.
  const isList = ({ type }: GraphQLField<unknown, unknown>) => isListType(getNullableType(type))
  const lists = Object.values(schemaNow().getQueryType()!.getFields()).filter(isList)
  // Null is written to each list field of the schema's queries. Those with a rule read as an empty
  // list, which is truthy and drops out below; the names that remain still read as null. A new
  // list field without a rule therefore fails this test until it gets one or joins the exceptions.
  const read = lists.flatMap(({ name }) => Object.entries(readAfter(`{ ${name} { id } }`, { [name]: null }) as object))
  // their hooks read these past the cache
  const others = ['getAvailableLanguages', 'getCollections', 'searchForEvents']
  expect(read.flatMap(([name, list]) => (list ? [] : name)).sort()).toEqual(others)
})

test.each([
  [
    '{ getSearchResults { results } }',
    { getSearchResults: { results: 'null' } },
    { getSearchResults: { results: [] } },
  ],
  [
    '{ getTaskDashboard }',
    { getTaskDashboard: '{"taskDashboard":{"posts":null}}' },
    { getTaskDashboard: { taskDashboard: { posts: [] } } },
  ],
])('a list that is null in a text is empty, too: %s', (query, answer, expected) =>
  expect(readAfter(query, answer)).toEqual(expected),
)

// A null list is empty, but a null record around it leaves no cursor and no list to join, so the
// merge throws. In the last case the text parses well and the null sits one level further in.
test.each([
  ['{ getGroups { groups { id } } }', { getGroups: null }],
  ['{ getTaskDashboard }', { getTaskDashboard: 'null' }],
  ['{ getTaskDashboard }', { getTaskDashboard: '{"taskDashboard":null}' }],
])('an answer without the record around the list is a failure: %s %j', (query, answer) =>
  expect(() => readAfter(query, answer)).toThrow(),
)

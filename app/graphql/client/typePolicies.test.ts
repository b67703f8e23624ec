import { gql } from '@apollo/client'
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

test('a member owns one room and not another', () => {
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

test('an empty answer leaves the member who is known', () => {
  const query = '{ getMySettings { id } }'
  const member = (id: number) => ({ getMySettings: { __typename: 'User', id } })
  expect(readAfter(query, { getMySettings: null })).toEqual({ getMySettings: null })
  expect(readAfter(query, member(1), { getMySettings: null })).toEqual(member(1))
  expect(readAfter(query, member(1), member(2))).toEqual(member(2))
})

test('an answer that leaves the badges out is a failure, and leaves those that are held', () => {
  const cache = createCache()
  const query = gql('{ getAllBadges { id } }')
  const held = { getAllBadges: [{ __typename: 'Badge', id: 1 }] }
  cache.writeQuery({ query, data: held })
  expect(() => cache.writeQuery({ query, data: { getAllBadges: null } })).toThrow()
  expect(cache.readQuery({ query })).toEqual(held)
})

import { ApolloClient, ApolloLink, type DocumentNode, InMemoryCache } from '@apollo/client'
import { camelCase } from 'es-toolkit'
import { Subject } from 'rxjs'
import { expect, test, vi } from 'vitest'
import { HIDE_BADGE_FROM_PROFILE } from '~/graphql/gql/src/badges/mutation/hideBadgeFromProfile'
import { CREATE_COLLECTION } from '~/graphql/gql/src/collections/mutation/createCollection'
import { GET_COLLECTIONS } from '~/graphql/gql/src/collections/query/getCollections'
import { GET_TASKS_ASSIGNED_TO_ME } from '~/graphql/gql/src/dashboards/query/getTasksAssignedToMe'
import { GET_GROUP } from '~/graphql/gql/src/groups/query/getGroup'
import { DISABLE_NEWSLETTER } from '~/graphql/gql/src/newsletters/mutation/disableNewsletter'
import { GET_ALL_NEWSLETTERS } from '~/graphql/gql/src/newsletters/query/getAllNewsletters'
import { SET_PLUGIN_INACTIVE } from '~/graphql/gql/src/plugins/mutation/setPluginInactive'
import { GET_ALL_PLUGINS } from '~/graphql/gql/src/plugins/query/getAllPlugins'
import { LIKE_POST } from '~/graphql/gql/src/posts/mutation/likePost'
import { PUBLISH_POST } from '~/graphql/gql/src/posts/mutation/publishPost'
import { GET_POST } from '~/graphql/gql/src/posts/query/getPost'
import { ADD_ROOMS_TO_GROUP } from '~/graphql/gql/src/rooms/mutation/addRoomsToGroup'
import { SET_HIDE_ROOM_POSTS_FROM_HOMEFEED } from '~/graphql/gql/src/rooms/mutation/setHideRoomPostsFromHomefeed'
import { SET_HOMEFEED_REMOVAL_LOCKED } from '~/graphql/gql/src/rooms/mutation/setHomefeedRemovalLocked'
import { SUBSCRIBE_TO_FOLDER } from '~/graphql/gql/src/rooms/mutation/subscribeToFolder'
import { GET_ALL_ROOMS } from '~/graphql/gql/src/rooms/query/getAllRooms'
import { GET_ROOM_WITHOUT_MEMBERS } from '~/graphql/gql/src/rooms/query/getRoomWithoutMembers'
import { SET_EXTERNAL_SYNC_INACTIVE } from '~/graphql/gql/src/settings/mutation/setExternalSyncInactive'
import { GET_EXTERNAL_SYNC_SETTINGS } from '~/graphql/gql/src/settings/query/getExternalSyncSettings'
import { REMOVE_SUBSCRIPTION } from '~/graphql/gql/src/subscriptions/mutation/removeSubscription'
import { GET_SUBSCRIPTIONS } from '~/graphql/gql/src/subscriptions/query/getSubscriptions'
import { START_SYNC } from '~/graphql/gql/src/sync/mutations/startSync'
import { GET_SYNC_JOB_STATUS } from '~/graphql/gql/src/sync/query/getSyncJobStatus'
import { REMOVE_USER_FROM_MANAGER_IN_ORG_CHARTS } from '~/graphql/gql/src/users/mutation/removeUserFromManagerInOrgCharts'
import { VALIDATE_USER_EMAIL_ADDRESS } from '~/graphql/gql/src/users/mutation/validateUserEmailAddress'
import { GET_MEMBER_PROFILE } from '~/graphql/gql/src/users/query/getMemberProfile'
import { GET_USER } from '~/graphql/gql/src/users/query/getUser'
import { GET_USER_ORG_CHARTS } from '~/graphql/gql/src/users/query/getUserOrgCharts'
import { freshRecordLink } from './freshRecordLink'

const variables = { roomId: 4, postId: 4, folderId: 7, userId: 4, pluginId: 4, newsletterId: 4, input: { userId: 4 } }

/** A server that answers each request when its test does. */
function connect() {
  const answers: ((record: unknown) => void)[] = []
  const server = new ApolloLink(({ operationName = '' }) => {
    const reply = new Subject<ApolloLink.Result>()
    answers.push((record) => {
      if (record instanceof Error) return reply.error(record)
      reply.next({ data: { [camelCase(operationName)]: record } })
      reply.complete()
    })
    return reply
  })
  const client = new ApolloClient({ cache: new InMemoryCache(), link: ApolloLink.from([freshRecordLink, server]) })
  return { client, answers }
}

test.each<[string, DocumentNode, DocumentNode, unknown, boolean]>([
  [
    'a room that was asked for before a change of it is asked for again',
    GET_ROOM_WITHOUT_MEMBERS,
    SUBSCRIBE_TO_FOLDER,
    { __typename: 'Folder', id: 7 },
    true,
  ],
  [
    'all rooms too, one of which was locked',
    GET_ALL_ROOMS,
    SET_HOMEFEED_REMOVAL_LOCKED,
    { __typename: 'Room', id: 4 },
    true,
  ],
  ['so is what a member follows', GET_SUBSCRIPTIONS, REMOVE_SUBSCRIPTION, { __typename: 'Subscriptions', id: 1 }, true],
  ['a post too', GET_POST, LIKE_POST, { __typename: 'Post', id: 4 }, true],
  [
    'tasks too, one of which was completed',
    GET_TASKS_ASSIGNED_TO_ME,
    PUBLISH_POST,
    { __typename: 'Post', id: 4 },
    true,
  ],
  [
    'a chart too, whose change is answered without a record',
    GET_USER_ORG_CHARTS,
    REMOVE_USER_FROM_MANAGER_IN_ORG_CHARTS,
    true,
    true,
  ],
  [
    'a member too, whose badge was hidden',
    GET_MEMBER_PROFILE,
    HIDE_BADGE_FROM_PROFILE,
    { __typename: 'BadgeAward', id: 7 },
    true,
  ],
  ['a member too, whose address was confirmed', GET_MEMBER_PROFILE, VALIDATE_USER_EMAIL_ADDRESS, true, true],
  [
    'the signed-in member too, whose home feed has lost a room',
    GET_USER,
    SET_HIDE_ROOM_POSTS_FROM_HOMEFEED,
    { __typename: 'Room', id: 4 },
    true,
  ],
  [
    'the plugins too, one of which was switched off',
    GET_ALL_PLUGINS,
    SET_PLUGIN_INACTIVE,
    { __typename: 'Plugin' },
    true,
  ],
  [
    'the newsletters too, one of which was switched off',
    GET_ALL_NEWSLETTERS,
    DISABLE_NEWSLETTER,
    { __typename: 'Newsletter', id: 4 },
    true,
  ],
  [
    'the synchronisations too, one of which was switched off',
    GET_EXTERNAL_SYNC_SETTINGS,
    SET_EXTERNAL_SYNC_INACTIVE,
    { __typename: 'SyncSetting', id: 4 },
    true,
  ],
  ['the state of a directory’s runs too, one of which was started', GET_SYNC_JOB_STATUS, START_SYNC, true, true],
  ['the collections too, one of which is new', GET_COLLECTIONS, CREATE_COLLECTION, null, true],
  ['a group too, which was given a room', GET_GROUP, ADD_ROOMS_TO_GROUP, true, true],
  ['but not when another one has changed', GET_POST, LIKE_POST, { __typename: 'Post', id: 5 }, false],
])('%s', async (_, query, mutation, changed, isAgain) => {
  const { client, answers } = connect()
  const read = client.query({ query, variables, fetchPolicy: 'no-cache' })
  const change = client.mutate({ mutation, variables, fetchPolicy: 'no-cache' })
  answers[1]!(changed)
  await change
  answers[0]!({ name: 'as it was' })
  if (isAgain) {
    await expect.poll(() => answers).toHaveLength(3)
    answers[2]!({ name: 'as it is' })
  }
  expect(Object.values((await read).data!)).toEqual([{ name: isAgain ? 'as it is' : 'as it was' }])
})

test('tasks wait for the one that is just being completed, also where that fails', async () => {
  const { client, answers } = connect()
  const change = client.mutate({ mutation: PUBLISH_POST as DocumentNode, variables, fetchPolicy: 'no-cache' })
  const read = client.query({ query: GET_TASKS_ASSIGNED_TO_ME, variables, fetchPolicy: 'no-cache' })
  expect(answers).toHaveLength(1)
  answers[0]!(new Error('refused'))
  await expect(change).rejects.toThrow('refused')
  expect(answers).toHaveLength(2)
  answers[1]!({ posts: [] })
  expect((await read).data).toEqual({ getTasksAssignedToMe: { posts: [] } })
})

test('tasks come although the completion of one is never answered', () => {
  vi.useFakeTimers()
  const { client, answers } = connect()
  void client.mutate({ mutation: PUBLISH_POST as DocumentNode, variables, fetchPolicy: 'no-cache' })
  void client.query({ query: GET_TASKS_ASSIGNED_TO_ME, variables, fetchPolicy: 'no-cache' })
  vi.advanceTimersByTime(9000)
  expect(answers).toHaveLength(1)
  vi.advanceTimersByTime(2000)
  expect(answers).toHaveLength(2)
  answers[0]!({ __typename: 'Post', id: 4 }) // or the next test would wait for it
})

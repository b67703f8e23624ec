/*
 * Plays out the race between a question on its way and a change made meanwhile, with a client and
 * its cache over a tenant whose data the tests can edit. `connect` holds each answer to a query
 * until a test lets it arrive, while mutations are answered without waiting. So a test asks, makes
 * a change, and only then delivers what was true before it. What counts is what the client shows
 * at last, and the length of `answers`: the number of questions that have reached the server,
 * repeated ones included.
 */
import { ApolloClient, ApolloLink, type DocumentNode, Observable } from '@apollo/client'
import { isQueryOperation } from '@apollo/client/utilities'
import { print } from 'graphql'
import { createTenant } from 'tenant/src/tenant'
import { expect, test } from 'vitest'
import { CREATE_BADGE } from '~/graphql/gql/src/badges/mutation/createBadge'
import { DELETE_BADGE } from '~/graphql/gql/src/badges/mutation/deleteBadge'
import { GET_ALL_BADGES } from '~/graphql/gql/src/badges/query/getAllBadges'
import { MARK_ALL_CHAT_MESSAGES_READ } from '~/graphql/gql/src/chat/mutation/markAllChatMessagesRead'
import { CREATE_COLLECTION } from '~/graphql/gql/src/collections/mutation/createCollection'
import { GET_COLLECTIONS } from '~/graphql/gql/src/collections/query/getCollections'
import { GET_TASKS_CREATED_BY_ME } from '~/graphql/gql/src/dashboards/query/getTasksCreatedByMe'
import { COPY_FORM } from '~/graphql/gql/src/forms/mutation/copyForm'
import { DELETE_FORM } from '~/graphql/gql/src/forms/mutation/deleteForm'
import { GET_FORMS } from '~/graphql/gql/src/forms/query/getForms'
import { DELETE_GROUP } from '~/graphql/gql/src/groups/mutation/deleteGroup'
import { RENAME_GROUP } from '~/graphql/gql/src/groups/mutation/renameGroup'
import { GET_GROUP_REPORT } from '~/graphql/gql/src/groups/query/getGroupReport'
import { GET_GROUPS } from '~/graphql/gql/src/groups/query/getGroups'
import { DISABLE_NEWSLETTER } from '~/graphql/gql/src/newsletters/mutation/disableNewsletter'
import { GET_ALL_NEWSLETTERS } from '~/graphql/gql/src/newsletters/query/getAllNewsletters'
import { SET_PLUGIN_INACTIVE } from '~/graphql/gql/src/plugins/mutation/setPluginInactive'
import { GET_ALL_PLUGINS } from '~/graphql/gql/src/plugins/query/getAllPlugins'
import { DELETE_POST } from '~/graphql/gql/src/posts/mutation/deletePost'
import { LIKE_POST } from '~/graphql/gql/src/posts/mutation/likePost'
import { GET_POST } from '~/graphql/gql/src/posts/query/getPost'
import { GET_POST_LANGUAGE_TRANSLATION } from '~/graphql/gql/src/posts/query/getPostLanguageTranslation'
import { LEAVE_ROOM } from '~/graphql/gql/src/rooms/mutation/leaveRoom'
import { SET_MEMBER_AS_ROOM_OWNER } from '~/graphql/gql/src/rooms/mutation/setMemberAsRoomOwner'
import { GET_ROOM } from '~/graphql/gql/src/rooms/query/getRoom'
import { GET_ROOMS } from '~/graphql/gql/src/rooms/query/getRooms'
import { GET_USER_LIST } from '~/graphql/gql/src/users/query/getUserList'
import { readAnew } from '~/graphql/polyfill/readAnew'
import { createCache } from './createCache'
import { freshRecordLink, serversWord } from './freshRecordLink'
import { oddEntriesLink } from './oddEntriesLink'

/** A tenant whose answers to questions arrive when the test says so. What they tell was true when they were asked. */
function connect(tenant = createTenant()) {
  const answers: (() => void)[] = []
  const server = new ApolloLink(
    ({ query, variables, operationName, getContext }) =>
      new Observable((observer) => {
        // The tenant works out the answer when it is asked, not when the answer arrives. That is
        // what makes a held answer out of date after a change.
        void tenant.execute({ query: print(query), variables, operationName }, 1).then((answer) => {
          const arrive = () => {
            observer.next(answer as ApolloLink.Result)
            observer.complete()
          }
          // A lost mutation fails only here, after the tenant has executed it: the change is made,
          // but the client sees a broken line.
          if (isQueryOperation(query)) answers.push(arrive)
          else if (getContext().isLost) observer.error(new TypeError('Failed to fetch'))
          else arrive()
        })
      }),
  )
  const link = ApolloLink.from([freshRecordLink, oddEntriesLink, server])
  const client = new ApolloClient({ cache: createCache(), link })
  // Counts from one: `arrived(2)` waits until a second question has been asked, then delivers its
  // answer. It fails if that question never comes, so it also checks that the link has asked
  // again.
  const arrived = async (count: number) => {
    await expect.poll(() => answers.length).toBeGreaterThanOrEqual(count)
    answers[count - 1]!()
  }
  return { tenant, client, answers, arrived }
}

/**
 * Sorted by falling id, which puts group 32, the one that `rename` changes, first in the list. The
 * tests read its name from there.
 */
const groups = { input: { sortBy: 'groupId:desc' } }
const members = { input: { id: 1, filters: {}, pageSize: 30 } }
const ownership = { input: { roomId: 1, userId: 3, isAdmin: true } }
const rename = (name: string) => ({ mutation: RENAME_GROUP, variables: { input: { groupId: 32, name } } })

// Each row names a list with its variables, then a change with its own that must alter this list.
test.each<[string, DocumentNode, object, DocumentNode, object]>([
  ['badges, one deleted', GET_ALL_BADGES, {}, DELETE_BADGE, { badgeId: 2 }],
  ['forms, one deleted', GET_FORMS, {}, DELETE_FORM, { input: { formId: 99 } }],
  ['forms, one added', GET_FORMS, {}, COPY_FORM, { input: { formId: 1, name: 'Dock' } }],
  ['newsletters, one switched off', GET_ALL_NEWSLETTERS, {}, DISABLE_NEWSLETTER, { newsletterId: 1 }],
  ['collections, one added', GET_COLLECTIONS, {}, CREATE_COLLECTION, { input: { value: 'Dock' } }],
  ['groups, one renamed', GET_GROUPS, groups, RENAME_GROUP, rename('Dock').variables],
  ['groups, one deleted', GET_GROUPS, groups, DELETE_GROUP, { groupId: 32 }],
  ['plugins, one switched off', GET_ALL_PLUGINS, {}, SET_PLUGIN_INACTIVE, { pluginId: 1 }],
  ['rooms, one left', GET_ROOMS, {}, LEAVE_ROOM, { roomId: 1 }],
  ['tasks, one deleted', GET_TASKS_CREATED_BY_ME, { input: {} }, DELETE_POST, { postId: 552 }],
  ['members of a room, one now its owner', GET_USER_LIST, members, SET_MEMBER_AS_ROOM_OWNER, ownership],
])('%s: a list that was asked for before undoes nothing', async (_, query, variables, mutation, change) => {
  const { tenant, client, answers, arrived } = connect()
  tenant.data.forms.push({ ...tenant.data.forms[0]!, id: 99 }) // in no folder
  // Reads through a second client with a cache of its own, on the same tenant. So it tells what
  // the server holds, and neither the cache under test nor its count of questions is touched.
  const readNow = async () => {
    const other = connect(tenant)
    const answer = other.client.query({ query, variables })
    await other.arrived(1)
    return (await answer).data
  }
  const before = await readNow()
  const shown: unknown[] = []
  client.watchQuery({ query, variables }).subscribe(({ data }) => data && shown.push(data))
  // The question has to be out before the change is made, or its answer would know of the change
  // already and there would be no race.
  await expect.poll(() => answers).toHaveLength(1)
  await client.mutate({ mutation, variables: change })
  await arrived(1)
  await arrived(2)
  const now = await readNow()
  // Guards the test itself: if the change left the list as it was, the comparison below would hold
  // even with the outdated answer.
  expect(now).not.toEqual(before)
  await expect.poll(() => shown.at(-1)).toEqual(now)
  // The second answer was asked for after the change, so nothing calls for a third.
  expect(answers).toHaveLength(2)
})

test('somebody who goes on changing a list sees it all the same, and at last as it is', async () => {
  const { client, answers, arrived } = connect()
  const shown: (string | null | undefined)[] = []
  client
    .watchQuery({ query: GET_GROUPS, variables: groups })
    .subscribe(({ data }) => data && shown.push(data.getGroups!.groups![0]!.name))
  // In the first round the answer with the old name is withheld and the list asked for again. In
  // the second, the answer says `Dock` while the group is already called `Quay`, and is shown all
  // the same, lest somebody who keeps changing things sees nothing. From then on the mutations
  // themselves bring `Pier` and `Mole` to the screen, and the late answers don't take them back.
  for (const [count, name] of ['Dock', 'Quay', 'Pier', 'Mole'].entries()) {
    await expect.poll(() => answers).toHaveLength(count + 1)
    await client.mutate(rename(name))
    await arrived(count + 1)
    if (count > 0) await expect.poll(() => shown).toHaveLength(count)
  }
  expect(shown).toEqual(['Dock', 'Pier', 'Mole']) // never the first name; since there is something to show, each at once
  // The fifth question went out after the last change, so its answer ends the asking.
  await arrived(5)
  expect(answers).toHaveLength(5)
})

// The number at the end of a row is how many questions may reach the server. A like of another
// post makes the client ask for the post again, but doesn't delay what is shown. The room and the
// report are asked for once, whatever has changed meanwhile.
test.each<[string, DocumentNode, object, DocumentNode, object, number]>([
  ['a post, while another one is liked, shows at once', GET_POST, { postId: 552 }, LIKE_POST, { postId: 518 }, 2],
  [
    'a room, while a chat is read, is asked for once',
    GET_ROOM,
    { roomId: 2 },
    MARK_ALL_CHAT_MESSAGES_READ,
    { roomId: 101 },
    1,
  ],
  [
    'a report that is mailed',
    GET_GROUP_REPORT,
    { input: { groupId: 32, email: 'a@b.example' } },
    LIKE_POST,
    { postId: 518 },
    1,
  ],
])('%s', async (_, query, variables, mutation, change, asked) => {
  const { client, answers, arrived } = connect()
  let shown: unknown
  client.watchQuery({ query, variables }).subscribe(({ data }) => {
    shown = data
  })
  await expect.poll(() => answers).toHaveLength(1)
  await client.mutate({ mutation, variables: change })
  // Only the first answer is ever delivered here, so whatever is shown must have come from it,
  // even where a second question is out.
  await arrived(1)
  await expect.poll(() => shown).toBeTruthy()
  expect(answers).toHaveLength(asked)
})

test('the first badge stays, where the server has said by null that there is none', async () => {
  const { tenant, client, answers, arrived } = connect()
  tenant.data.badges = []
  // Taken out before it is replaced, or the new function would call itself without end.
  const { execute } = tenant
  tenant.execute = async (operation, userId) => {
    const answer = (await execute(operation, userId)) as { data?: { getAllBadges?: unknown[] } }
    // Only an empty list turns into null. The mutation, and the list once it has its first badge,
    // pass as they are.
    return answer.data?.getAllBadges?.length === 0 ? { data: { getAllBadges: null } } : answer
  }
  let shown: unknown[] | null | undefined
  client.watchQuery({ query: GET_ALL_BADGES }).subscribe(({ data }) => {
    shown = data?.getAllBadges as unknown[]
  })
  await expect.poll(() => answers).toHaveLength(1)
  await client.mutate({ mutation: CREATE_BADGE, variables: { input: { name: 'First aider' } } })
  // The null was true when it was asked for. It must not settle the matter: the second answer
  // brings the badge.
  await arrived(1)
  await arrived(2)
  await expect.poll(() => shown).toHaveLength(1)
})

const translation = { input: { postId: 552, languageTo: 'de' } }

test('what is read past the cache stays out of it, and knows of the last change', async () => {
  const { client, answers, arrived } = connect()
  const read = client.query({
    query: GET_POST_LANGUAGE_TRANSLATION,
    variables: translation,
    fetchPolicy: 'no-cache',
    context: serversWord,
  })
  // Each like comes while a question is out, so each of three answers is outdated on arrival and
  // leads to another question. Unlike a watched list, this read shows nothing in between: it stays
  // open until the fourth answer, which no change has overtaken.
  for (const count of [1, 2, 3]) {
    await expect.poll(() => answers).toHaveLength(count)
    await client.mutate({ mutation: LIKE_POST, variables: { postId: 552 + count } })
    await arrived(count)
  }
  await arrived(4)
  expect((await read).data?.getPostLanguageTranslation?.post?.id).toBe(552)
  // `extract` returns all that the cache holds, so this would also find the translated text in the
  // record of the post itself.
  expect(JSON.stringify(client.cache.extract())).not.toContain('[de]')
  expect(answers).toHaveLength(4)
})

test('what a save goes by is the word of the server, whatever the client holds', async () => {
  const { tenant, client, answers, arrived } = connect()
  const question = { query: GET_GROUPS, variables: groups }
  const first = client.query(question)
  await arrived(1)
  await first
  // Changed in the tenant's data directly, so no mutation tells the client, and its cache keeps
  // the old name.
  tenant.data.groups.find(({ id }) => id === 32)!.name = 'Named by a colleague'
  const read = readAnew(client, question)
  // Starts at two, since the first question has filled the cache. Liking a post has nothing to do
  // with groups, yet here it makes the client ask again: such a read takes no answer that is older
  // than any of these changes.
  for (const count of [2, 3]) {
    await expect.poll(() => answers).toHaveLength(count)
    await client.mutate({ mutation: LIKE_POST, variables: { postId: 518 } })
    await arrived(count)
  }
  await arrived(4)
  expect((await read).data!.getGroups!.groups![0]!.name).toBe('Named by a colleague')
})

test('reads of the same list are not asked more often than it changes', async () => {
  const { client, answers } = connect()
  const changes = 8
  for (let count = 1; count <= changes; count++) {
    void readAnew(client, { query: GET_GROUPS, variables: groups }) // as each change does
    await client.mutate(rename(`Dock ${count}`))
    // Answers that have arrived in an earlier round are called again, which does nothing, as their
    // observers have completed.
    for (const arrive of [...answers]) arrive()
  }
  await expect.poll(() => answers.length).toBeGreaterThan(changes)
  // With eight changes that makes sixteen at most. If each open read asked anew after each change,
  // the number would grow much faster than the changes do.
  expect(answers.length).toBeLessThanOrEqual(2 * changes) // once by each who reads, and once for all
})

test('a change whose answer got lost may have been made', async () => {
  const { client, answers, arrived } = connect()
  const shown: (string | null | undefined)[] = []
  client.watchQuery({ query: GET_GROUPS, variables: groups }).subscribe(({ data }) => {
    if (data) shown.push(data.getGroups!.groups![0]!.name)
  })
  await expect.poll(() => answers).toHaveLength(1)
  // The rename reaches the tenant and only its answer is lost. The client can't tell this from a
  // change that was never made, so it has to ask again as after a success.
  await client.mutate({ ...rename('Dock'), context: { isLost: true } }).catch(() => {})
  await arrived(1)
  await arrived(2)
  // The whole list of names is compared: the old one from the first answer must not have been
  // shown even for a moment.
  await expect.poll(() => shown).toEqual(['Dock'])
})

/*
 * Checks `oddEntriesLink` first by itself, with made-up answers, and then beneath real screens.
 * The first tables send one answer through the link and a client without cache, and compare what
 * the query returns or whether it rejects. The last table slips an odd entry into the answers of a
 * test tenant and looks for the texts of its neighbours on the screen. Together they show which
 * entries are dropped, which failures are forgiven and which must still reach the reader.
 */
import { ApolloClient, ApolloLink, gql, InMemoryCache } from '@apollo/client'
import { screen } from '@testing-library/react'
import { get } from 'es-toolkit/compat'
import { Route, Switch } from 'kits/router/Switch'
import type { ComponentType } from 'react'
import { of } from 'rxjs'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { beforeAll, expect, test } from 'vitest'
import { DataGrid } from '~/_components/DataGrid/dataGridIndex'
import { UserSettings } from '~/_components/Profile/profileIndex'
import AuditLogView from '~/_views/AuditLogView'
import BadgesView from '~/_views/BadgesView'
import CollectionView from '~/_views/Collection'
import CollectionsDashboard from '~/_views/Collection/CollectionsDashboard'
import { FormList } from '~/_views/FormBuilder/FormList'
import ExternalSync from '~/_views/MemberManagementView/ExternalSync'
import { routes } from '~/navigation/routes'
import { oddEntriesLink } from './oddEntriesLink'

beforeAll(DataGrid.fetchCode)

/**
 * `no-cache` hands back the link's answer as it is, without a round through the cache. Errors that
 * the link leaves in the answer make the query reject.
 */
const ask = async (query: string, answer: ApolloLink.Result) => {
  const link = ApolloLink.from([oddEntriesLink, new ApolloLink(() => of(answer))])
  const client = new ApolloClient({ cache: new InMemoryCache(), link })
  return (await client.query({ query: gql(query), fetchPolicy: 'no-cache' })).data
}
const post = (id: number | null, more?: object) => ({ __typename: 'Post', id, ...more })

// Where the expected value is `undefined`, the answer must come through unchanged. An id counts as
// lacking when it is null or absent, so `post(0)` stays. It is looked for only where the query
// asks for `id` and the entry has a `__typename`. The two selections of `posts` under "in entries"
// are merged into one question, so the null among the tags is found although the first selection
// doesn't mention them. `menu` has no selection set, so its value is not looked into.
test.each([
  ['in records', '{ room { posts { id } } }', { room: { posts: [null, post(1)] } }, { room: { posts: [post(1)] } }],
  ['under other names', '{ old: posts { id } }', { old: [post(1), null] }, { old: [post(1)] }],
  [
    'by a fragment',
    '{ ...All } fragment All on Query { ... on Query { posts { id } } }',
    { posts: [null] },
    { posts: [] },
  ],
  [
    'in entries',
    '{ posts { id } posts { tags { name } } }',
    { posts: [post(1, { tags: [null] })] },
    { posts: [post(1, { tags: [] })] },
  ],
  ['in lists of lists', '{ posts { id } }', { posts: [[post(1), null], null] }, { posts: [[post(1)]] }],
  [
    'without the id',
    '{ posts { id } }',
    { posts: [post(null), { __typename: 'Post' }, post(0)] },
    { posts: [post(0)] },
  ],
  ['never asked for ids', '{ posts { title } }', { posts: [{ __typename: 'Post', title: '' }] }, undefined],
  [
    'known by an address',
    '{ privatePostRecipients { id } }',
    { privatePostRecipients: [{ __typename: 'User', id: null }] },
    undefined,
  ],
  ['in a JSON value', '{ menu }', { menu: [null, { id: null }] }, undefined],
  ['in place of a list', '{ posts { id } }', { posts: null }, undefined],
])('odd entries %s', async (_, query, data, expected) => {
  // The link removes entries in place, so it gets a copy; otherwise `data` would change along with
  // the answer and the comparison would prove nothing.
  expect(await ask(query, { data: structuredClone(data) })).toEqual(expected ?? data)
})

const failed = (...path: (string | number)[]) => ({ message: 'Lost at sea', path })
// Rows with ids are forgiven, the others must reject. The path up to its first number names the
// entry: `posts, 0, room` and `posts, 0, user, name` both come down to `posts, 0`, so they count
// as one lost entry and posts 2 and 3 remain. An error without a path, or with another index,
// belongs to no such entry and keeps the whole failure.
test.each([
  ['one entry', [failed('posts', 1)], [1, 3]],
  ['parts of one entry', [failed('posts', 0, 'room'), failed('posts', 0, 'user', 'name')], [2, 3]],
  ['several entries', [failed('posts', 0), failed('posts', 2)], undefined],
  ['the list', [failed('posts')], undefined],
  ['something else, too', [failed('posts', 1), { message: 'Who?' }], undefined],
])('where the server fails to read %s', async (_, errors, ids) => {
  const answer = ask('{ posts { id } }', { data: { posts: [post(1), post(2), post(3)] }, errors })
  if (ids) expect(await answer).toEqual({ posts: ids.map((id) => post(id)) })
  else await expect(answer).rejects.toThrow()
})

// Three reasons to keep the failure: no other entry is left, the list stands in a record with an
// id of its own, or the remaining entries have no ids. The form's second field does have an id, so
// there it is the form's own id that decides.
test('a list that has lost its only entry, or stands in a record, can’t be read', async () => {
  await expect(ask('{ posts { id } }', { data: { posts: [null] }, errors: [failed('posts', 0)] })).rejects.toThrow()
  const data = { form: { __typename: 'Form', id: 1, fields: [null, { id: 2 }] } }
  const errors = [failed('form', 'fields', 0)]
  await expect(ask('{ form { id fields { id } } }', { data, errors })).rejects.toThrow()
  const film = { data: { film: { chapters: [null, { label: 'Locks' }] } }, errors: [failed('film', 'chapters', 0)] }
  await expect(ask('{ film { chapters { label } } }', film)).rejects.toThrow()
})

const Collection = () => (
  <Switch>
    <Route path={routes.collection}>
      <CollectionView />
    </Route>
  </Switch>
)
const Profile = () => <UserSettings userId={2} />

// Each shows its first and its last entry once.
test.each<[string, string, ComponentType, string[]]>([
  ['GetForms', 'getForms', FormList, ['FormID: 1', 'FormID: 11']],
  ['GetAllBadges', 'getAllBadges', BadgesView, ['First aider', 'Harbour pilot']],
  [
    'GetExternalSyncSettings',
    'getExternalSyncSettings.syncSettings',
    ExternalSync,
    ['Crew directory', 'Booking agents'],
  ],
  ['GetExternalSyncSettings', 'getExternalSyncSettings.authSettings', ExternalSync, ['Members', 'Head office']],
  ['GetAuditLogEntries', 'getAuditLogEntries.auditLogEntries', AuditLogView, ['1–25 of 410']],
  ['GetCollections', 'getCollections', CollectionsDashboard, ['Welcome on board', 'Safety at sea']],
  ['GetCollectionFromId', 'getCollectionFromId.config.items', Collection, ['Crew lounge', 'Safety first']],
  ['GetMemberProfile', 'getMemberProfile.emails', Profile, ['ben@nordlicht.example']],
  ['GetMemberProfile', 'getMemberProfile.badges', Profile, ['First aider']],
])('%s: odd entries of %s cost their own rows', async (operation, list, Screen, texts) => {
  const tenant = createTenant()
  // Kept from before the loop, so that the second round wraps the tenant's own `execute` and not
  // the one that the first round put in its place.
  const { execute } = tenant
  // The second kind is a copy of the first entry without its id. Were it shown, the first entry's
  // text would stand there twice, and `findByText` rejects when it finds more than one match.
  for (const odd of [() => null, (entry: object) => ({ ...entry, id: null })]) {
    tenant.execute = async (request, userId) => {
      // The splice below must not reach data that the tenant may still hold, or odd entries would
      // pile up with each request.
      const answer = structuredClone(await execute(request, userId))
      if (request.operationName === operation) {
        const entries = get(answer, `data.${list}`) as unknown as unknown[]
        // Placed second, so that there are good entries before it and, in longer lists, after it.
        entries.splice(1, 0, odd(entries[0] as object))
      }
      return answer
    }
    const { unmount } = renderWithTenant(<Screen />, { tenant, start: '/collection/1' })
    for (const text of texts) await screen.findByText(text)
    // Takes the screen away before the next round, whose texts would otherwise be found twice.
    unmount()
  }
})

/*
 * Renders the hook inside a post by Ben and reads its answer as plain text. The table covers the
 * usual rules and the list of editors that overrides them; the last test covers the time before
 * that list has been answered for. Since the hook says "no" until its data has arrived, a "no"
 * proves something only after a wait.
 */
import { screen, waitFor } from '@testing-library/react'
import { createTenant } from 'tenant/src/tenant'
import { createTestPost } from 'tests/createTestPost'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { PostContext } from '~/_components/Post/PostContext/PostContext'
import { useIsAllowedToEdit } from './useIsAllowedToEdit'

/**
 * The ids of members in the test tenant; Ada and Chiara are the administrators in the table below.
 */
const [ada, ben, chiara, eva] = [1, 2, 3, 5]
const Answer = () => (useIsAllowedToEdit() ? 'yes' : 'no')

interface Case {
  userId: number
  /** Names of members; without it every member edits by the usual rules. */
  editors?: string[]
  isOwner?: boolean
  isWiki?: boolean
  hasRoom?: boolean
}
/** Of a post by Ben. */
function ask({ userId, editors, isOwner, isWiki, hasRoom = true }: Case, prepare?: (tenant: Tenant) => void) {
  const tenant = createTenant()
  const { plugins, rooms } = tenant.data
  const [room] = rooms
  // Set in each case, so that ownership left over from the tenant's own data can't decide it.
  room!.ownerIds = isOwner ? [userId] : []
  room!.typeSpecificProps = { settings: [{ key: 'posting' }, ...(isWiki ? [{ key: 'wiki' }] : [])] }
  // An empty list is truthy and still adds the plugin: `editors: []` means that nobody is named,
  // while leaving it out means that no such rule exists.
  if (editors)
    plugins.push({ ...plugins[0]!, id: 99, type: 'AdminOnlyEditPermissions', typeSpecificProps: editors as never })
  // Runs before rendering, so that a held request is held from the very first query.
  prepare?.(tenant)
  const saved = { user: { id: ben }, room: hasRoom ? { id: room!.id } : null }
  const drawn = renderWithTenant(
    <PostContext value={createTestPost({ mode: 'view', saved })}>
      <Answer />
    </PostContext>,
    { tenant, userId },
  )
  return { ...drawn, tenant }
}
type Tenant = ReturnType<typeof createTenant>

test.each<[string, Case, boolean]>([
  ['its author', { userId: ben }, true],
  ['somebody else', { userId: eva }, false],
  ['an administrator of everything', { userId: ada }, true],
  ['an administrator of the tenant', { userId: chiara }, true],
  ['an owner of its room', { userId: eva, isOwner: true }, true],
  ['any member of a wiki', { userId: eva, isWiki: true }, true],
  ['its author, without a room', { userId: ben, hasRoom: false }, true],
  ['somebody else, without a room', { userId: eva, isOwner: true, isWiki: true, hasRoom: false }, false],
  ['its author, whom a list of editors leaves out', { userId: ben, editors: ['eva'] }, false],
  ['an administrator whom it leaves out', { userId: chiara, editors: [], isWiki: true }, false],
  ['the administrator whom it can’t leave out', { userId: ada, editors: [] }, true],
  ['somebody whom it names', { userId: eva, editors: ['eva'] }, true],
])('who edits a post: %s', async (_, given, expected) => {
  const { sent, container } = ask(given)
  // Makes sure that the plugins have been asked for; otherwise a "no" could be the one from before
  // loading.
  await waitFor(() => expect(sent.some((operation) => 'GetPlugins' in operation)).toBe(true))
  if (expected) return waitFor(() => expect(container.textContent).toBe('yes'))
  await new Promise((done) => setTimeout(done, 200)) // all that might speak for it
  expect(container.textContent).toBe('no')
})

test('nobody edits before it is known whether there is a list of editors; without an answer the usual rules hold', async () => {
  // Replaced within `ask`, which calls `prepare` synchronously, and so it is the real one by the
  // time it is called.
  let release = () => {}
  ask({ userId: ben }, (tenant) => {
    release = tenant.hold('GetPlugins', { error: 'Not now' })
  })
  await new Promise((done) => setTimeout(done, 200))
  expect(screen.getByText('no')).toBeTruthy()
  // The answer is an error, which leaves `adminOnlyACL` undefined; Ben then may edit as the
  // author.
  release()
  expect(await screen.findByText('yes')).toBeTruthy()
})

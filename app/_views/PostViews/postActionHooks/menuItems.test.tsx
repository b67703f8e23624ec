/*
 * Checks which rows the header's menu and the floating menu offer, depending on the user, the post
 * and the settings of the tenant. Both hooks are run on the same post by small components that
 * print the labels, so a case compares content and order at once. Each case builds its own tenant
 * and changes it before anything is rendered.
 */
import { screen } from '@testing-library/react'
import type { Room } from 'tenant/src/data/rooms'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { PostContextProvider } from '~/_components/Post/PostContext/PostContextProvider'
import type { SavedPost } from '~/_components/Post/PostContext/types'
import { usePost } from '~/graphql/hooks/posts/postsHooksIndex'
import type { ShowHideRule } from '~/graphql/hooks/settings/query/useShowHideSetting'
import type { PostAction } from './PostAction'
import { useFloatingMenuItems } from './useFloatingMenuItems'
import { useHeaderMenuItems } from './useHeaderMenuItems'

/**
 * A comma follows each label, the last one too, so the expected text has to be joined in the same
 * way.
 */
const Header = ({ post }: PostAction) => (
  <output title="header">{useHeaderMenuItems({ post }).map(({ label }) => `${label}, `)}</output>
)
const Floating = ({ post }: PostAction) => (
  <output title="floating">{useFloatingMenuItems({ post }).map(({ label }) => `${label}, `)}</output>
)
/** Ben's post in Ben's room. */
function Menus({ given }: { given: Partial<SavedPost> }) {
  // A post marked `cached` is skipped, so the menus aren't read before the full one is there. What
  // a case gives is then laid over it.
  const { data } = usePost({ postId: 1 })
  if (!data || 'cached' in data) return null
  const post = { ...data, ...given }
  return (
    <PostContextProvider mode="view" savedPost={post}>
      <Header post={post} />
      <Floating post={post} />
    </PostContextProvider>
  )
}

/**
 * What a case leaves out stays as the tenant has it, except for reporting. The labels are expected
 * in exactly the order in which they are listed.
 */
interface Case {
  userId: number
  post?: Partial<SavedPost>
  roomSettings?: object
  /**
   * Without it the plugin for reports is removed. In these cases that takes the row from the
   * header's menu, while the floating one keeps it.
   */
  canReport?: boolean
  /** For the element that writes private posts. */
  rule?: ShowHideRule
  header: string[]
  floating: string[]
}
/**
 * Ids of users in the tenant: an administrator, the owner of the room, who also wrote the post,
 * and a mere reader.
 */
const [ada, ben, eva] = [1, 2, 5]
/**
 * Hides private posts from everybody. A `showInclude` laid over it wins for those it names, as one
 * case below shows.
 */
const hiddenFromAll: ShowHideRule = { showExclude: [{ type: 'group', id: 999, name: 'all' }] }
const message = 'Message the author'
const forReaders = {
  header: ['Share post', 'Bookmark post', message],
  floating: ['Bookmark post', message, 'Report post'],
}
/**
 * Names and labels are paired by position, so a change of order has to be made on both sides.
 */
const [clone, archive, feature, remove, comments] = [
  'Clone post',
  'Archive post',
  'Feature post',
  'Delete post',
  'Enable comments',
]
/**
 * Expects further rows after those of a reader, alike in both menus: plus(clone, remove) ends each
 * list with "Clone post" and "Delete post".
 */
const plus = (...more: string[]) => ({
  header: [...forReaders.header, ...more],
  floating: [...forReaders.floating, ...more],
})

// Where private posts are hidden, the header's menu offers a mail in place of the message, and
// neither of them if the author has no address. The floating menu stays as it is in those cases.
test.each<[string, Case]>([
  ['a reader', { userId: eva, ...forReaders }],
  [
    'a reader of a bookmarked post, where posts can be reported',
    {
      userId: eva,
      post: { bookmarked: true },
      canReport: true,
      header: ['Share post', 'Un-Bookmark post', 'Report post', message],
      floating: ['Un-Bookmark post', message, 'Report post'],
    },
  ],
  [
    'a reader without private posts',
    {
      userId: eva,
      rule: hiddenFromAll,
      header: ['Share post', 'Bookmark post', 'Email the author'],
      floating: forReaders.floating,
    },
  ],
  [
    'the same, whose author has no address',
    {
      userId: eva,
      rule: hiddenFromAll,
      post: { user: { id: 4711 } as SavedPost['user'] },
      header: ['Share post', 'Bookmark post'],
      floating: forReaders.floating,
    },
  ],
  [
    'a reader whom a rule lets write private posts after all',
    { userId: eva, rule: { ...hiddenFromAll, showInclude: [{ type: 'user', id: eva }] }, ...forReaders },
  ],
  ['a room’s owner', { userId: ben, ...plus(clone, archive, remove, comments) }],
  [
    'a room’s owner who may feature',
    {
      userId: ben,
      roomSettings: { allowRoomOwnersToFeaturePosts: true },
      ...plus(clone, archive, feature, remove, comments),
    },
  ],
  ['an administrator', { userId: ada, ...plus(clone, archive, feature, remove, comments) }],
  [
    'an administrator of a featured post',
    { userId: ada, post: { featured: true }, ...plus(clone, archive, 'Un-Feature post', remove, comments) },
  ],
])('what %s can do', async (_, { userId, post = {}, roomSettings, canReport, rule, header, floating }) => {
  // A new tenant for each case, because the next lines change its data in place.
  const tenant = createTenant()
  const room: Room = tenant.data.rooms.find(({ id }) => id === 1)!
  room.typeSpecificProps = { ...room.typeSpecificProps, roomSettings }
  if (!canReport) tenant.data.plugins = tenant.data.plugins.filter(({ type }) => type !== 'UGCReporting')
  if (rule) Object.assign(tenant.data.settings.showHide.settings, { 'tab-private-post': rule })
  renderWithTenant(<Menus given={post} />, { tenant, userId })
  // Polled, since nothing is drawn until the post has loaded and rows may still join after that.
  await expect.poll(() => screen.queryByTitle('header')?.textContent).toBe(header.map((label) => `${label}, `).join(''))
  await expect
    .poll(() => screen.queryByTitle('floating')?.textContent)
    .toBe(floating.map((label) => `${label}, `).join(''))
})

// Archiving takes away sharing, bookmarks and messages. The owner is left with restoring and
// deleting.
test.each([
  ['reader', eva, ''],
  ['owner', ben, 'Un-Archive post, Delete post, '],
])('an archived post offers its %s (%i) "%s"', async (_, userId, labels) => {
  renderWithTenant(<Menus given={{ archived: true }} />, { userId })
  const menu = await screen.findByTitle('header')
  await expect.poll(() => menu.textContent).toBe(labels)
})

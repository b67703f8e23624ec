/*
 * Renders the menus through `renderWithTenant` and works them as a member would, by role and
 * visible name. Tests of how rows are laid out give `ViewsMenu` a hook with fixed data. Those
 * about loading, failing and sending use the real hooks with a tenant, whose answers `reply`
 * changes, and read from `sent` what went out.
 */
import { fireEvent, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { createStore } from 'kits/react-tools/createStore'
import type { ComponentProps } from 'react'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test, vi } from 'vitest'
import { MoreButton } from '~/_components/Buttons'
import { PostContext } from '~/_components/Post/PostContext/PostContext'
import type { PostContextState } from '~/_components/Post/PostContext/PostContextState'
import { useCommentLikes, usePostViewsAndUnreads } from '~/graphql/hooks/posts/postsHooksIndex'
import { ListItem } from '~/navigation/SplitPane'
import { LikesMenu, ViewsMenu } from '.'

const anchorEl = document.body
/**
 * Only the fields that the footers read: the post's id and its room's.
 */
const post = createStore({ saved: { id: 1, room: { id: 1 } } } as PostContextState)
const onClose = vi.fn()

const viewsMenu = (useViewsUnreadsHook: ComponentProps<typeof ViewsMenu>['useViewsUnreadsHook']) => (
  <PostContext value={post}>
    <ViewsMenu id={1} useViewsUnreadsHook={useViewsUnreadsHook} anchorEl={anchorEl} open onClose={onClose} />
  </PostContext>
)
/**
 * Titles are list items too, so they appear among the names in the order drawn.
 */
const rows = () => screen.getAllByRole('listitem').map(({ textContent }) => textContent)

// The menu is drawn elsewhere in the page, but React passes its clicks up to the `ListItem` that
// renders it. `openRow` would therefore be called if the menu's layer did not stop them.
test('a menu in a clickable row is used without opening the row', async () => {
  const openRow = vi.fn()
  const choose = vi.fn()
  const items = [
    { id: 'quiet', label: 'Quiet', isToggle: true, active: true, onClick: choose },
    { id: 'leave', label: 'Leave' },
  ]
  renderWithTenant(
    <ListItem clickable onClick={openRow}>
      <MoreButton items={items} />
    </ListItem>,
  )
  // Asking for `expanded: false` makes the second opening fail if the button still counts the menu
  // as open.
  const open = () => userEvent.click(screen.getByRole('button', { name: 'More', expanded: false }))
  await open()
  await userEvent.click(await screen.findByRole('menuitemcheckbox', { name: 'Quiet', checked: true }))
  expect(choose).toHaveBeenCalledOnce()
  expect(screen.queryByRole('menu')).toBeNull()

  await open()
  // A click beside the menu lands on the backdrop, which belongs to the menu's layer and must not
  // reach the row either.
  await userEvent.click(document.querySelector('.MuiBackdrop-root')!)
  expect(screen.queryByRole('menu')).toBeNull()
  expect(openRow).not.toHaveBeenCalled()
})

// The title stands above the first old view, at the very top if all are old, and is left out if
// none is.
test.each([
  { sinceEdit: [true, true, false, false], shown: ['1', '2', 'Views before last edit', '3', '4'] },
  { sinceEdit: [false, false], shown: ['Views before last edit', '1', '2'] },
  { sinceEdit: [true, true], shown: ['1', '2'] },
])('views $sinceEdit are parted by the last edit', async ({ sinceEdit, shown }) => {
  const views = sinceEdit.map((flag, index) => ({
    user: { id: index + 1, displayName: String(index + 1) },
    sinceEdit: flag,
  }))
  renderWithTenant(viewsMenu(() => ({ loading: false, data: { views, unreads: [] } })))
  await screen.findByRole('tab', { name: 'Read' })
  expect(rows()).toEqual(shown)
})

// Rows are drawn in pieces of 200: 200 at first, 400 after one scroll, and 600, enough for all
// 450, after two. The third scroll changes nothing. Where the DOM has no layout, heights are 0 and
// each scroll event counts as near the end.
test('of thousands of names more come as the list is scrolled, until all are there', async () => {
  const views = Array.from({ length: 450 }, (_, id) => ({ user: { id, displayName: `${id}` }, sinceEdit: true }))
  renderWithTenant(viewsMenu(() => ({ loading: false, data: { views, unreads: [] } })))
  await screen.findByRole('tab', { name: 'Read' })
  expect(rows().length).toBeLessThan(450)
  for (let scrolled = 0; scrolled < 3; scrolled++) fireEvent.scroll(screen.getByRole('list'))
  expect(rows()).toEqual(views.map(({ user }) => user.displayName))
})

test('what could not be read is told, and what could be stays', async () => {
  const tenant = createTenant()
  // Only the views fail; the unread members still come from the tenant, so one tab tells the error
  // and the other lists its six names.
  tenant.reply('GetPostViews', { error: 'down' })
  renderWithTenant(viewsMenu(usePostViewsAndUnreads), { tenant })
  expect(await screen.findByText('down')).toBeTruthy()
  await userEvent.click(await screen.findByRole('tab', { name: 'Unread 6' }))
  expect(screen.queryByText('down')).toBeNull()
  expect(rows()).toHaveLength(6)
})

test('that nobody likes a comment is only said once it is known', async () => {
  const tenant = createTenant()
  // The delay leaves time to see the menu while it has neither names nor an answer.
  tenant.reply('GetCommentLikes', { delay: 50 })
  renderWithTenant(<LikesMenu id={1} useLikesHook={useCommentLikes} anchorEl={anchorEl} open />, { tenant })
  // Heading and notice run together, as `textContent` puts nothing between elements. "No one" at
  // this point would break the match.
  expect(screen.getByRole('dialog', { name: 'Likes' }).textContent).toBe('LikesLoading...')
  expect(await screen.findByText('No one')).toBeTruthy()
})

test('who may, notifies those who have not read a post', async () => {
  const { sent } = renderWithTenant(viewsMenu(usePostViewsAndUnreads), { userId: 3 })
  await userEvent.click(await screen.findByRole('tab', { name: /Unread/ }))
  await userEvent.click(await screen.findByRole('button', { name: 'Notify all unread members' }))
  // The button does not close the menu itself: its click rises to the footer of `MenuList`, which
  // calls `onClose`.
  expect(onClose).toHaveBeenCalled()
  expect(await screen.findByText('All unread members have been notified')).toBeTruthy()
  // `toEqual` passes over undefined fields, so a `commentId` without a value would not show here.
  expect(sent.at(-1)).toEqual({ RenotifyPostUsers: { postId: 1 } })
})

test('the readers of a post are mailed to the first of the member’s addresses, or to another', async () => {
  const tenant = createTenant()
  const member = tenant.data.members[1]!
  const [own] = member.emails
  // Both entries copy the member's existing one and differ in id and address, so the order alone
  // decides which is offered.
  member.emails = ['ben@home.example', 'ben@work.example'].map((address, id) => ({ ...own!, id, address }))
  const { sent } = renderWithTenant(viewsMenu(usePostViewsAndUnreads), { tenant, userId: member.id })
  await userEvent.click(await screen.findByRole('button', { name: 'CSV' }))
  const field = await screen.findByRole<HTMLInputElement>('textbox', { name: /^Where would you like/ })
  // Polled, since the address may be filled in after the field appears.
  await expect.poll(() => field.value).toBe('ben@home.example')

  const stopRefusing = tenant.reply('SendPostViewsReport', { error: 'down' })
  // Typing adds to the address already filled in, which makes it one the member does not have.
  await userEvent.type(field, '.org{Enter}')
  await expect
    .poll(() => sent.at(-1))
    .toEqual({
      SendPostViewsReport: { input: { postId: 1, email: 'ben@home.example.org' } },
    })
  stopRefusing()
  const submit = screen.getByRole('button', { name: 'Submit' })
  // The second press waits until the button is no longer busy with the refused one.
  await expect.poll(() => submit.getAttribute('aria-busy')).toBeNull()
  await userEvent.click(submit)
  expect(await screen.findByText('ben@home.example.org will receive email shortly')).toBeTruthy()
  await expect.poll(() => submit.isConnected).toBe(false)
})

/*
 * Tests the list of badges against a tenant made for each test: who gets which buttons, and what
 * the screen shows while a change is pending, refused, unanswered or never delivered. `draw` puts
 * the badges beside a post of the same member, so that a test can see a change reach both. The
 * tests steer the tenant by prepared replies, a cut line or a replaced `execute`, and compare the
 * screen with `tenant.data`.
 */
import { screen, waitFor, within } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { createTenant } from 'tenant/src/tenant'
import { changeUnanswered } from 'tests/changeUnanswered'
import { cutLine } from 'tests/cutLine'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test, vi } from 'vitest'
import { ProfileIcon } from '~/_components/User'
import { usePost } from '~/graphql/hooks/posts/query/usePost'
import { useMemberProfile } from '~/graphql/hooks/user/query/useMemberProfile'
import { ProfileBadges } from './ProfileBadges'

/**
 * Ids count from 1, so the record of a member stands at `id - 1` in `tenant.data.members`.
 */
const [ADA, BEN, DMITRI, AINO] = [1, 2, 4, 15]

/** A member's badges, beside the picture that stands at their post. */
function Badges({ userId, postId }: { userId: number; postId: number }) {
  // Badges and post come by separate queries: a change has to reach both before the list and the
  // picture agree.
  const { data: member } = useMemberProfile(userId)
  const { data: post } = usePost({ postId })
  return (
    <>
      {post?.user && <ProfileIcon user={post.user} />}
      {member?.badges && <ProfileBadges badges={member.badges} userId={userId} />}
    </>
  )
}

function draw(userId: number, viewerId: number) {
  const tenant = createTenant()
  const post = tenant.data.posts[0]!
  // Has to happen before rendering, so that the first answer already names this member as the
  // author.
  post.userId = userId
  const drawn = renderWithTenant(<Badges userId={userId} postId={post.id} />, { tenant, userId: viewerId })
  // Looks the row up anew at each call, as rows go and come back. The search for buttons stays
  // within the row, because other rows have buttons with the same labels.
  const badge = async (name: string) => within((await screen.findByText(name)).closest('li')!)
  const press = async (name: string, button: string) =>
    userEvent.click((await badge(name)).getByRole('button', { name: button }))
  return { ...drawn, badge, press }
}
const find = 'Who has this badge?'
const hide = 'Don’t show on the picture'
const takeBack = 'Take badge back'
/** The word of the last failure, which would go by itself after 5 s. */
const isTakenBack = () => vi.waitFor(() => expect(screen.queryByRole('alert')).toBeNull(), 3000)

// `byHand` lists the buttons of a badge given by hand, `byRule` those of one that follows from the
// profile. An administrator can take back only the first kind.
test.each([
  ['the member', AINO, [find, hide], [find, hide]],
  ['another member', BEN, [find], [find]],
  ['a team administrator', DMITRI, [find], [find]],
  ['an application administrator', ADA, [find, hide, takeBack], [find, hide]],
])('%s can do with a badge what their rights say', async (_, viewerId, byHand, byRule) => {
  const { badge } = draw(AINO, viewerId)
  const buttonsOf = async (name: string) =>
    (await badge(name)).getAllByRole('button').map((button) => button.getAttribute('aria-label'))
  // Waits for the whole set, since the row may stand before the viewer's rights are known and the
  // last buttons come.
  await waitFor(async () => expect(await buttonsOf('First aider')).toEqual(byHand))
  expect(await buttonsOf('Harbour pilot')).toEqual(byRule)
  ;(await badge('Harbour pilot')).getByText('Given by the profile')
})

test('a hidden badge goes from the pictures at posts, and comes back when that is refused', async () => {
  const { tenant, press } = draw(AINO, AINO)
  const atPost = () => screen.queryByRole('img', { name: 'First aider' })
  await waitFor(() => expect(atPost()).toBeTruthy())
  // Refuses one call only, so the same press further down goes through.
  tenant.reply('HideBadgeFromProfile', { error: 'Not today', times: 1 })
  await press('First aider', hide)
  await screen.findByText('Not today')
  expect(atPost()).toBeTruthy()

  await press('First aider', hide)
  await waitFor(() => expect(atPost()).toBeNull())
  await press('First aider', 'Show on the picture')
  await waitFor(() => expect(atPost()).toBeTruthy())
  await isTakenBack()
})

test('a badge stays hidden while nobody knows what has come of that, and later changes wait', async () => {
  const { tenant, badge, press } = draw(AINO, ADA)
  // Holds the tenant's own record, so that later reads tell what the server has stored, whatever
  // the screen shows.
  const [award] = tenant.data.members[AINO - 1]!.badges
  const isShown = async () => !!(await badge('First aider')).queryByRole('button', { name: hide })
  await waitFor(async () => expect(await isShown()).toBe(true))
  const mend = cutLine(tenant, 'HideBadgeFromProfile')
  // Three changes to one badge and one to another are made while the line is cut. The last choice
  // for the first badge is hidden, and that is what the screen has to keep.
  await press('First aider', hide)
  await press('First aider', 'Show on the picture')
  await press('First aider', hide)
  await press('Ten years at sea', takeBack)
  // The server has carried out the hiding although its answer is missing; the screen shows the
  // badge as hidden and no failure.
  await waitFor(() => expect(award!.showInProfile).toBe(false))
  expect([await isShown(), screen.queryByRole('alert')]).toEqual([false, null])
  mend()
  // Once the line is mended the waiting changes go through, up to the badge that is taken back,
  // and two remain.
  await waitFor(() => expect(tenant.data.members[AINO - 1]!.badges).toHaveLength(2), { timeout: 5000 })
  expect([await isShown(), award!.showInProfile, screen.queryByRole('alert')]).toEqual([false, false, null])
})

test('a badge that is taken back leaves the list, unless that is refused', async () => {
  const { tenant, press } = draw(BEN, ADA)
  // A null result without an error has to count as a refusal too. It comes once, so the second
  // press succeeds.
  tenant.reply('RemoveBadgeFromUser', { body: { data: { removeBadgeFromUser: null } }, times: 1 })
  await press('First aider', takeBack)
  await screen.findByRole('alert')
  await press('First aider', takeBack)
  await waitFor(() => expect(screen.queryByText('First aider')).toBeNull())
  // That was the member's only badge, so the heading goes with it.
  expect(screen.queryByText('Badges')).toBeNull()
  await isTakenBack()
  expect(tenant.data.members[BEN - 1]!.badges).toEqual([])
})

test.each([
  ['up', false],
  ['down for a while', true],
])(
  'a badge that is taken back without an answer stays away, and no failure is left: the line is %s',
  async (_, isDown) => {
    const { tenant, sent, badge, press } = draw(BEN, ADA)
    await badge('First aider')
    const seen = vi.fn()
    // Notes at each change of the page whether the badge is there, which also catches a row that
    // comes back for a moment between two checks.
    const watch = new MutationObserver(() => seen(!!screen.queryByText('First aider')))
    await changeUnanswered(tenant, 'RemoveBadgeFromUser', isDown, async () => {
      await press('First aider', takeBack)
      // Starts after the press, as changes before it would still find the badge in its place.
      watch.observe(document.body, { childList: true, subtree: true })
    })
    await isTakenBack()
    watch.disconnect()
    expect(seen).not.toHaveBeenCalledWith(true)
    expect(screen.queryByText('First aider')).toBeNull()
    // The request was sent once: a missing answer isn't met by sending the change again.
    expect(sent.filter((each) => 'RemoveBadgeFromUser' in each)).toHaveLength(1)
  },
)

test('a badge comes back where the server has never heard that it was to go; one that a colleague has taken back goes', async () => {
  const { tenant, press } = draw(BEN, ADA)
  await screen.findByText('First aider')
  const { execute } = tenant
  // Rejects before the tenant hears of the request, with the kind of error that `fetch` gives when
  // the network fails.
  tenant.execute = () => Promise.reject(new TypeError('Failed to fetch'))
  await press('First aider', takeBack)
  await screen.findByText(/can’t be reached/)
  expect(screen.queryByText('First aider')).toBeNull()
  // With the line back, the badge turns out to be still held and its row returns. The message
  // stays, because the change never took place.
  tenant.execute = execute
  await screen.findByText('First aider', {}, { timeout: 3000 })
  screen.getByText(/can’t be reached/)

  // Plays the colleague: the tenant has lost the badge before the request comes. The row goes all
  // the same, and the earlier failure with it.
  tenant.data.members[BEN - 1]!.badges = []
  await press('First aider', takeBack)
  await waitFor(() => expect(screen.queryByText('First aider')).toBeNull())
  await isTakenBack()
})

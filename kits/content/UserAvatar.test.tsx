/*
 * Draws UserAvatar with a fixed picture host and checks its face, which is a picture or initials,
 * and the badges around it. The ring of badges is loaded lazily, so tests await the first badge
 * before they look for others. The last table checks the places in the ring by numbers alone,
 * without drawing.
 */
import { fireEvent, render, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { defaultTheme, ThemeProvider } from 'kits/settings-theme/themeIndex'
import { expect, test, vi } from 'vitest'
import { type BadgeAward, ringOffset } from './BadgeRing'
import { type AvatarUser, UserAvatar, type UserAvatarProps } from './UserAvatar'

const draw = (props: Omit<UserAvatarProps, 'cdnUrl'>) =>
  render(
    <ThemeProvider theme={defaultTheme}>
      <UserAvatar cdnUrl="https://cdn.example" {...props} />
    </ThemeProvider>,
  ).container

// Outer and double blanks make no words. A blank name falls back to the first character of the
// alias, in its own case, and without either it is U. The fox takes two code units but counts as
// one character.
test.each<[AvatarUser, string]>([
  [{ displayName: ' Ada  Berg ' }, 'AB'],
  [{ displayName: ' ', alias: 'mo' }, 'm'],
  [{ displayName: null, avatarSrc: '' }, 'U'],
  [{ displayName: '🦊 Fox' }, '🦊F'],
])('%j shows %s', (user, initials) => {
  expect(draw({ user }).textContent).toBe(initials)
})

test('initials stand in for a picture that does not come', () => {
  const avatar = draw({ user: { displayName: 'Ada', avatarSrc: 'https://cdn.example/gone.png' } })
  fireEvent.error(avatar.querySelector('img')!)
  expect(avatar.textContent).toBe('A')
})

const award = (id: number, rest?: Partial<BadgeAward>): BadgeAward => ({
  id,
  showInProfile: true,
  badge: { name: `Badge ${id}`, description: '<p>For <b>seamanship</b></p><p>2024</p>', svgIcon: { name: 'faStar' } },
  ...rest,
})
/**
 * Only 3 and 4 pass the filter: 1 is deleted and 2 is hidden by its member.
 */
const badges = [award(1, { deleted: true }), award(2, { showInProfile: false }), award(3), award(4)]

test('badges that the member shows can be pressed and explain themselves', async () => {
  const onBadgeClick = vi.fn()
  draw({ user: { displayName: 'Ada', badges }, badgesSettings: { unlimited: true }, onBadgeClick })
  await userEvent.click(await screen.findByRole('button', { name: 'Badge 4' }))
  expect(onBadgeClick).toHaveBeenCalledExactlyOnceWith(4)
  const tooltip = await screen.findByRole('tooltip')
  expect(tooltip.textContent).toMatch(/^Badge 4For seamanship ?2024$/) // plain until its renderer has come
  await expect.poll(() => tooltip.querySelector('b')?.textContent, { timeout: 10_000 }).toBe('seamanship')
  expect(screen.getAllByRole('button')).toHaveLength(2)
})

test('only the first badge shows unless the tenant wants all, and none where badges are off', async () => {
  draw({ user: { displayName: 'Ada', badges } })
  await screen.findByRole('img', { name: 'Badge 3' })
  expect(screen.queryByRole('img', { name: 'Badge 4' })).toBeNull()

  // Ada's avatar is still on the page with its badge, so the search has to stay within Ben's
  // container.
  const off = draw({ user: { displayName: 'Ben', badges }, badgesSettings: { enabled: false } })
  expect(off.querySelector('[role=img]')).toBeNull()
})

// The places fit a circle of 60 px that starts at 45° and goes back 45° per badge: index 2 gives
// -45°, so 42, -42. Nine badges need steps of 360 / 9 = 40°, which puts index 1 at 5°.
test.each([
  { index: 0, total: 1, x: 42, y: 42 },
  { index: 1, total: 8, x: 60, y: 0 },
  { index: 2, total: 2, x: 42, y: -42 },
  { index: 1, total: 9, x: 60, y: 5 },
])('badge $index of $total stands at $x, $y around an avatar of 100 px', ({ index, total, x, y }) => {
  const offset = ringOffset(index, total, 100)
  expect([Math.round(offset.x), Math.round(offset.y)]).toEqual([x, y])
})

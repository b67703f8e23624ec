/*
 * Visits four rooms with dashboards once while the line works, then cuts the page off and visits
 * them again. The expected figures are worked out from the tenant's data after some posts have
 * been drawn away and before the page opens, so data and page must agree from the start. On the
 * second round a figure has to stand as soon as the room's heading does. A dialog left open in the
 * first room also has to be gone, with nothing saved.
 */
import type { Tenant } from 'tenant/src/tenant'
import { expect } from 'vitest'
import { openAs } from '../member'
import { forgiveProblems, test, UNREACHABLE } from '../test'

const [shipIT, keys, conduct, devices] = [70, 71, 64, 65]

/** Draws how much there is to count in these rooms, and opens them with their figures: a tile of each. */
function drawRooms({ data, rootValue }: Tenant, random: () => number, userId: number) {
  // Each post of the first room goes with a chance of 0.3, which makes its count differ from run
  // to run.
  const goingPosts = new Set(data.posts.filter(({ roomId }) => roomId === shipIT && random() < 0.3))
  data.posts = data.posts.filter((post) => !goingPosts.has(post))
  return [shipIT, keys, conduct, devices].map((roomId) => {
    const room = data.rooms.find(({ id }) => id === roomId)!
    const hasTickets = roomId === shipIT || roomId === keys
    const selectedDashboard = hasTickets ? 'helpdesk' : 'policy'
    room.typeSpecificProps = { ...room.typeSpecificProps, selectedDashboard }
    if (!room.memberIds.includes(userId)) room.memberIds.push(userId)
    // Asked only after the posts are gone and from the tenant's own resolver, so the count
    // expected is the one the server would give.
    const { summary } = rootValue.getHelpDeskDashboard({ input: { roomId, daysBack: 0 } }, { userId })
    const policies = data.posts.filter((post) => post.roomId === roomId).length
    // Text of neighbouring elements may join without a space, so 3 tickets match as 3Open tickets.
    // The plural s is optional for a count of 1.
    const tile = hasTickets ? `^${summary[0]!.count}\\s*Open tickets?$` : `^${policies}\\s*Policies$`
    return { room, tile: new RegExp(tile) }
  })
}

test('who goes from room to room sees the figures of each at once, whatever becomes of the line', async ({
  page,
  random,
  problems,
  server: { tenant },
}) => {
  const owner = tenant.data.members.find(({ id }) => id === 7)!
  const rooms = drawRooms(tenant, random, owner.id)
  rooms[0]!.room.helpDeskFields = ['ship']
  await openAs(page, tenant, owner, '/rooms/70')
  const goTo = async ({ name }: { name: string }) => {
    await page.getByRole('link', { name, exact: true }).click()
    await page.getByRole('heading', { name }).first().waitFor()
  }
  for (const { room, tile } of rooms) {
    await goTo(room)
    await page.getByText(tile).waitFor()
  }

  const save = page.getByRole('button', { name: 'Save' })
  await goTo(rooms[0]!.room)
  await page.getByRole('button', { name: 'Choose what is counted' }).click()
  await save.waitFor()
  // From here on every request of the page fails, so what shows can only come from what it already
  // holds.
  await page.route('**', (route) => route.abort())
  // Starts with the second room, because the dialog is still open in the first and has to be left
  // by going elsewhere.
  for (const { room, tile } of [...rooms.slice(1), ...rooms]) {
    await goTo(room)
    // These counts do not wait, unlike the first round: a figure that came late would fail. The
    // name is in the list so that a failure tells the room.
    expect([room.name, await page.getByText(tile).count(), await save.count()]).toEqual([room.name, 1, 0])
  }
  expect(rooms.map(({ room }) => room.helpDeskFields)).toEqual([['ship'], undefined, undefined, undefined])
  forgiveProblems(problems, UNREACHABLE)
  forgiveProblems(problems, /No such form/)
})

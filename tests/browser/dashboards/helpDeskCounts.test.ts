/*
 * Has an owner rearrange what a help desk counts while two tickets come in, and checks that
 * another member then sees the new choice with the new numbers. The two work on separate pages
 * against the same tenant. Expected counts are worked out from the tenant's posts when they are
 * needed, so they include tickets added on the way. The first attempt to save is refused, and the
 * arrangement has to survive that.
 */
import type { Page } from 'playwright-core'
import { expect } from 'vitest'
import { openAs, openElsewhere } from '../member'
import { follow } from '../page'
import { expectProblems, test } from '../test'
import { drawWords } from '../writing'

/**
 * By field name, as the server stores it. The texts serve for the headings of the blocks and for
 * the names of the remove buttons.
 */
const labels = { ticket_status: 'Ticket status', urgency: 'Urgency', category: 'Category', ship: 'Ship' }

test('an owner chooses what a help desk counts while tickets come in, and a member finds it so', async ({
  browser,
  page,
  random,
  problems,
  server: { tenant },
}) => {
  const { members, posts, rooms, appSettings } = tenant.data
  const room = rooms.find(({ name }) => name === 'Ship IT')!
  const [aino, ben] = [7, 2].map((id) => members.find((member) => member.id === id)!)
  // A function, because posts are added later and each call has to see them.
  const tickets = () => posts.filter(({ roomId }) => roomId === room.id)
  const [ship, reason] = [drawWords(random, 2), drawWords(random)]
  // The first ticket gets the ship in any case, so there is at least one to count. The others get
  // it with a chance of 40 percent.
  for (const [place, { content }] of tickets().entries())
    if (!place || random() < 0.4) content.form.ship = { name: 'ship', value: ship }
  const countOfShip = () => tickets().filter(({ content }) => content.form.ship?.value === ship).length
  room.helpDeskFields = ['ticket_status', 'urgency', 'category']

  const path = `/rooms/${room.id}?page=helpdesk`
  const [otherPage] = await Promise.all([openElsewhere(browser, tenant, ben!, path), openAs(page, tenant, aino!, path)])
  const blocksOf = (each: Page) => each.getByText(/^(Ticket status|Urgency|Ship)$/).allTextContents()
  // Category is on the page as well, but the pattern in `blocksOf` leaves it out, so three chosen
  // fields give two headings.
  await expect.poll(() => blocksOf(otherPage)).toEqual([labels.ticket_status, labels.urgency])
  // The member leaves the help desk before the change and finds it on coming back.
  await follow(otherPage, '/rooms/1')

  const button = (name: string) => page.getByRole('button', { name, exact: true })
  const pencil = button('Choose what is counted')
  await pencil.click()
  await page.getByRole('combobox', { name: /counted by/ }).fill('Ship')
  await page.getByRole('option', { name: /Ship/ }).click()
  const cards = page.getByRole('button', { name: /^Remove / })
  const order = () => cards.evaluateAll((buttons) => buttons.map(({ ariaLabel }) => ariaLabel))
  const inOrder = (...names: (keyof typeof labels)[]) => names.map((name) => `Remove ${labels[name]}`)
  await expect.poll(order).toEqual(inOrder('ticket_status', 'urgency', 'category', 'ship'))

  for (const id of [9001, 9002]) {
    // The copies share the content of the first ticket, and with it the ship: a count of 5 becomes
    // 7. They are dated a minute back, so they are recent but not in the future.
    posts.push({ ...tickets()[0]!, id, createdTimestamp: Math.floor(Date.now() / 1000) - 60 })
    // Published after the post is stored, so a page that reacts by asking for it can find it.
    tenant.events.publish('postPublishedInRoom', { id, appId: appSettings.vapp_id, roomId: room.id })
  }
  await button('Ship').press('Space')
  await page.locator('[data-dnd-placeholder]').waitFor()
  // Up and then left has to bring Ship from the last place to the first.
  for (const key of ['ArrowUp', 'ArrowLeft']) {
    await page.keyboard.press(key)
    await page.waitForTimeout(300) // the card is on its way
  }
  await page.keyboard.press('Space')
  await expect.poll(order).toEqual(inOrder('ship', 'ticket_status', 'urgency', 'category'))
  // Counted after both tickets were added, so the button has to show them without a reload, in the
  // middle of editing.
  const devices = tickets().filter(({ content }) => content.form.category?.value === 'Devices')
  await button(`Devices ${devices.length}`).waitFor() // with those that have come meanwhile

  tenant.reply('SetCustomHelpDeskDashboardFields', { error: reason, times: 1 })
  await button('Save').click()
  await page.getByText(reason).waitFor()
  await expectProblems(problems, new RegExp(reason))
  // Saved again without touching the cards, so the order expected below proves that the refusal
  // did not undo it.
  await button('Save').click()
  await pencil.waitFor()
  expect(room.helpDeskFields).toEqual(['ship', 'ticket_status', 'urgency', 'category'])

  await follow(otherPage, path)
  await otherPage.getByRole('button', { name: `${ship} ${countOfShip()}`, exact: true }).waitFor()
  expect(await blocksOf(otherPage)).toEqual([labels.ship, labels.ticket_status, labels.urgency])
  // Choosing is for the owner; this member gets the result without the button.
  expect(await otherPage.getByRole('button', { name: 'Choose what is counted' }).count()).toBe(0)
})

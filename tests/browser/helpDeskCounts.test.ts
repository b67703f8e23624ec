/*
 * Takes one member through adding and reordering the counted fields of a help desk by keyboard,
 * while two tickets arrive and the first attempt to save is refused. A second member's page,
 * opened before the change and revisited after it, shows whether the saved choice reaches others.
 * Tickets are the posts of one room in the tenant's data, and expected counts are worked out from
 * them at the moment of comparison, so the late arrivals are included.
 */
import type { Page } from 'playwright-core'
import { expect } from 'vitest'
import { expectSound } from './accessibility'
import { openAs, openElsewhere } from './member'
import { follow, tabTo, watchFocus } from './page'
import { expectProblems, test } from './test'
import { drawWords } from './writing'

const labels = { ticket_status: 'Ticket status', urgency: 'Urgency', category: 'Category', ship: 'Ship' }

test('an owner chooses by keyboard what a help desk counts, while tickets come in', async ({
  browser,
  page,
  random,
  problems,
  server: { tenant },
}) => {
  const { members, posts, rooms, appSettings } = tenant.data
  const room = rooms.find(({ name }) => name === 'Ship IT')!
  const [aino, ben] = [7, 2].map((id) => members.find((member) => member.id === id)!)
  const tickets = () => posts.filter(({ roomId }) => roomId === room.id)
  const [value, reason] = [drawWords(random, 2), drawWords(random)]
  for (const { content } of tickets()) if (random() < 0.4) content.form.ship = { name: 'ship', value }
  // createdTimestamp is in seconds and Date.now() in milliseconds, hence the division. For 7 days
  // the limit lies 604,800 seconds back.
  const countOfDays = (days: number) =>
    tickets().filter(
      ({ content, createdTimestamp }) =>
        content.form.ship?.value === value && createdTimestamp > Date.now() / 1000 - days * 86_400,
    ).length
  room.helpDeskFields = ['ticket_status', 'urgency', 'category']

  const path = `/rooms/${room.id}?page=helpdesk`
  const otherPage = await openElsewhere(browser, tenant, ben!, path)
  // Category is absent from the pattern, so the compared lists leave it out although the room has
  // it among its fields.
  const blocksOf = (each: Page) => each.getByText(/^(Ticket status|Urgency|Ship)$/).allTextContents()
  await expect.poll(() => blocksOf(otherPage)).toEqual([labels.ticket_status, labels.urgency])
  // Leaves the help desk, so that the later return has to show the saved choice.
  await follow(otherPage, '/rooms/1')

  await page.emulateMedia({ reducedMotion: 'reduce' })
  await openAs(page, tenant, aino!, path)
  const button = (name: string) => page.getByRole('button', { name, exact: true })
  const pencil = button('Choose what is counted')
  await pencil.focus()
  const unseen = await watchFocus(page)
  await page.keyboard.press('Enter')
  await tabTo(page, page.getByRole('combobox', { name: /counted by/ }))
  await page.keyboard.type('Ship')
  await page.getByRole('option', { name: /Ship/ }).waitFor()
  await page.keyboard.press('ArrowDown')
  await page.keyboard.press('Enter')
  await page.keyboard.press('Escape')

  const cards = page.getByRole('button', { name: /^Remove / })
  // The Remove buttons come in document order, so their labels give the order of the cards.
  const order = () => cards.evaluateAll((buttons) => buttons.map(({ ariaLabel }) => ariaLabel))
  const inOrder = (...names: (keyof typeof labels)[]) => names.map((name) => `Remove ${labels[name]}`)
  await expect.poll(order).toEqual(inOrder('ticket_status', 'urgency', 'category', 'ship'))
  await tabTo(page, button('Ship'), 'Shift+Tab')
  for (const id of [9001, 9002]) {
    // The copy is a minute old and so falls within all three periods checked below. It enters the
    // data before the event is published, so that whoever asks on hearing the event finds it.
    posts.push({ ...tickets()[0]!, id, createdTimestamp: Math.floor(Date.now() / 1000) - 60 })
    tenant.events.publish('postPublishedInRoom', { id, appId: appSettings.vapp_id, roomId: room.id })
  }
  await page.keyboard.press('Space')
  // The placeholder shows that the drag has begun; an arrow pressed earlier might not move the
  // card.
  await page.locator('[data-dnd-placeholder]').waitFor()
  for (const key of ['ArrowUp', 'ArrowLeft']) {
    await page.keyboard.press(key)
    await page.waitForTimeout(300) // the card is on its way
  }
  await page.keyboard.press('Space')
  // Up and left have taken Ship from the last of four places to the first, and the other three
  // have each moved back by one.
  await expect.poll(order).toEqual(inOrder('ship', 'ticket_status', 'urgency', 'category'))
  const devices = tickets().filter(({ content }) => content.form.category?.value === 'Devices')
  await button(`Devices ${devices.length}`).waitFor() // with those that have come meanwhile
  await expectSound(page, page.getByRole('main'), 'cards of counts')

  // The refusal applies once, so the second Enter on the same button goes through.
  tenant.reply('SetCustomHelpDeskDashboardFields', { error: reason, times: 1 })
  await tabTo(page, button('Save'))
  await page.keyboard.press('Enter')
  await page.getByText(reason).waitFor()
  await expectProblems(problems, new RegExp(reason))
  // The second press has to wait until the first attempt is over.
  await page.getByText('Saving your help desk preferences...').waitFor({ state: 'detached' })
  await page.keyboard.press('Enter') // the focus has stayed
  // The focus goes back to the pencil after a successful save, which also tells that the room's
  // fields can be compared now.
  await expect.poll(() => pencil.evaluate((each) => each === document.activeElement)).toBe(true)
  expect(room.helpDeskFields).toEqual(['ship', 'ticket_status', 'urgency', 'category'])
  expect(await unseen()).toEqual([])

  await follow(otherPage, path)
  await expect.poll(() => blocksOf(otherPage)).toEqual([labels.ship, labels.ticket_status, labels.urgency])
  expect(await otherPage.getByRole('button', { name: 'Choose what is counted' }).count()).toBe(0)
  for (const [period, days] of [
    ['Overall', 9999],
    ['Last 30 days', 30],
    ['Last 7 days', 7],
  ] as const) {
    await otherPage.getByRole('tab', { name: period }).click()
    // With a count of 0 there is no button to wait for.
    if (countOfDays(days))
      await otherPage.getByRole('button', { name: `${value} ${countOfDays(days)}`, exact: true }).waitFor()
  }
})

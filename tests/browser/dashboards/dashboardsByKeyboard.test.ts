/*
 * Works through two dashboards with keys alone: an owner changes the period and the order of the
 * counts on a help desk, then filters a training by a learner's profile and opens that learner's
 * lessons. Sample data is changed before the first page opens, so that the pages load it. `press`
 * tabs on from wherever the focus is, which makes each step depend on where the last one left it.
 * Either half ends by asking the focus watch for what it noted, which must be nothing.
 */
import type { Locator } from 'playwright-core'
import { expect } from 'vitest'
import { expectSound } from '../accessibility'
import { drawMember, openAs } from '../member'
import { showIn, tabTo, watchFocus } from '../page'
import { test } from '../test'
import { drawWords } from '../writing'

test('by keyboard alone a help desk gets another period and order, and a learner is found by their profile', async ({
  page,
  random,
  server: { tenant },
}) => {
  const { members, posts, rooms } = tenant.data
  const owner = members.find(({ id }) => id === 7)!
  const desk = rooms.find(({ name }) => name === 'Ship IT')!
  // A known order to start from, since the move below is checked against the whole list.
  desk.helpDeskFields = ['ticket_status', 'urgency', 'category']
  const school = rooms.find(({ name }) => name === 'Sailing school')!
  school.ownerIds = [owner.id]
  const learner = drawMember(tenant, random, { id: 12 })
  const lesson = posts.find(({ content }) => content.title === 'Knots')!
  lesson.content.title = drawWords(random, 2)

  // Fails if the element cannot be reached by Tab from the present focus, which a click would
  // hide.
  const press = async (element: Locator) => {
    await tabTo(page, element)
    await page.keyboard.press('Enter')
  }
  const button = (name: string) => page.getByRole('button', { name, exact: true })
  const expectFocus = (element: Locator) =>
    expect.poll(() => element.evaluate((each) => each === document.activeElement)).toBe(true)
  await page.setViewportSize({ width: 1280, height: 560 })
  await showIn(page, tenant, 'dark') // a page takes it once, when it loads

  await openAs(page, tenant, owner, `/rooms/${desk.id}?page=helpdesk`)
  // Sets the starting point by script, before the watch begins.
  await page.getByRole('tab', { name: 'Overall' }).focus()
  let unseen = await watchFocus(page)
  // Arrow keys move between the tabs, and Enter then chooses the one in focus.
  await tabTo(page, page.getByRole('tab', { name: 'Last 7 days' }), 'ArrowRight')
  await page.keyboard.press('Enter')
  await page.getByRole('tab', { name: 'Last 7 days', selected: true }).waitFor()
  const pencil = button('Choose what is counted')
  await press(pencil)
  await tabTo(page, button('Urgency'))
  await page.keyboard.press('Space')
  // The placeholder shows that the card has been picked up. An arrow key pressed earlier might not
  // move it.
  await page.locator('[data-dnd-placeholder]').waitFor()
  await page.keyboard.press('ArrowLeft')
  await expectSound(page, page.getByRole('main'), 'a card on its way')
  // Drops the card. One step to the left has taken Urgency past the ticket status, while the
  // category keeps its place.
  await page.keyboard.press('Space')
  await press(button('Save'))
  // Saving has to bring the focus back to the button that opened the editing, or a keyboard user
  // would lose their place.
  await expectFocus(pencil)
  expect(desk.helpDeskFields).toEqual(['urgency', 'ticket_status', 'category'])
  expect(await unseen()).toEqual([])

  await showIn(page, tenant, 'light')
  // Loads a new document, which takes the light scheme set just before. The focus watch is
  // therefore started again below.
  await page.goto(`/rooms/${school.id}?page=training`)
  await button('Download').focus()
  unseen = await watchFocus(page)
  await press(button('Filter by profile'))
  await press(button('Add filter'))
  await tabTo(page, page.getByRole('textbox', { name: 'Username' }))
  await page.keyboard.type(learner.username)
  await expectSound(page, page.getByRole('dialog'), 'the filter')
  await press(button('Confirm'))
  // the others' rows, too, have such a button until the answer comes
  await expect.poll(() => page.getByRole('button', { name: /^Show lessons/ }).count()).toBe(1)
  // The dialog is closed by now, and the focus has to be back on the button that opened it.
  await expectFocus(button('Filter by profile'))
  await press(button(`Show lessons ${learner.displayName}`))
  await page.getByText(`01 - ${lesson.content.title}`).waitFor()
  await expectSound(page, page.getByRole('main'), 'the lessons')
  expect(await unseen()).toEqual([])
})

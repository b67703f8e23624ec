/*
 * Checks members in at speed through a list that holds only some of its rows at a time, and
 * compares the page with a model that the test keeps. That model is `responses`: it is drawn at
 * random, written into the event, and brought up to date after the clicks. The counts on the post
 * and the expected rows both come from it. One check-in is refused on purpose, and the reload at
 * the end shows that the rest was stored.
 */
import { countBy, sortBy } from 'es-toolkit'
import type { Locator } from 'playwright-core'
import { expect } from 'vitest'
import { openAs } from '../member'
import { slowDown } from '../page'
import { expectProblems, test } from '../test'
import { drawWords } from '../writing'

const answers = ['Attending', 'Not Attending', 'No Response'] as const
const [attending, , silent] = answers

/** A list of members that holds no more rows than fit. */
function listIn(dialog: Locator) {
  const table = dialog.getByRole('table')
  const rows = table.locator('tbody tr')
  /** A few rows further, and from the end back to the start. */
  const goOn = () =>
    table.evaluate(async ({ parentElement: scroller }) => {
      const { scrollTop } = scroller!
      scroller!.scrollTop += 250
      // The browser limits `scrollTop` to the end of the list. There the added 250 changes
      // nothing, and the equal value tells that it is time to start over.
      if (scroller!.scrollTop === scrollTop) scroller!.scrollTop = 0
      // Gives the page a frame to draw the rows of the new position before they are read.
      await new Promise(requestAnimationFrame)
    })
  return {
    async scrollTo(name: string) {
      const row = rows.filter({ hasText: name })
      // Going round in circles also finds a row above the present position. The name must be in
      // the list, or this goes on until the test times out.
      while (!(await row.count())) await goOn()
      return row
    },
    /** What the list says of so many members, by their names. */
    async read(count: number) {
      const found: Record<string, string> = {}
      // Rows are kept by name, so one that is seen twice only overwrites itself. The names have to
      // differ for the number to be reached.
      while (Object.keys(found).length < count) {
        const shown = await rows.evaluateAll((all) =>
          all.map((row) => {
            // A ticked box labelled "Check in Ann Lee" in a row that ends in "Checked In" gives
            // the pair "Ann Lee" and "Checked In ✓".
            const { ariaLabel, checked } = row.querySelector('input')!
            return [ariaLabel!.replace('Check in ', ''), row.lastElementChild!.textContent + (checked ? ' ✓' : '')]
          }),
        )
        Object.assign(found, Object.fromEntries(shown))
        await goOn()
      }
      return found
    },
  }
}

test('whoever is at the door checks members in as fast as they come, and all counts follow', async ({
  page,
  random,
  problems,
  server: { tenant },
}) => {
  const { members, posts, rooms } = tenant.data
  const event = posts.find(({ content }) => content.title === 'A day on the water')!
  const { ownerIds, memberIds } = rooms.find(({ id }) => id === event.roomId)!
  const guests = members.filter(({ id }) => memberIds.includes(id))
  expect(guests).toHaveLength(30)
  for (const guest of guests) guest.displayName = drawWords(random, 2)
  const owner = guests.find(({ id }) => id === ownerIds[0])!
  const free = guests.filter((guest) => guest !== owner && !guest.disabled)
  // `splice` takes each drawn member out of `free`, so the 13 are all different: one undecided and
  // twelve who are coming.
  const [undecided, ...coming] = Array.from({ length: 13 }, () => free.splice(random() * free.length, 1)[0]!)
  const responses = new Map(
    // Members who have left are asked no more, unless they have answered.
    guests.map((guest) => [guest, answers[Math.floor(random() * (guest.disabled ? 2 : 3))]!]),
  )
  // Overrides what was drawn for these two. The undecided one needs to start without a response,
  // as the test chooses it in the list later.
  responses.set(owner, silent).set(undecided!, silent)
  // A member without a response has no entry at all, rather than one that says so.
  event.answers = Object.fromEntries(
    [...responses].flatMap(([{ id }, response]) => (response === silent ? [] : [[id, { response, checkedIn: false }]])),
  )
  event.content.form.viewer_input = { name: 'viewer_input', value: { max_responses: 40 } }

  const post = page.getByRole('article').first()
  const expectCounts = async () => {
    // An answer that nobody gave has no key here, and its button then bears no number. With 12
    // attending, 28 of the 40 seats remain.
    const counts = countBy([...responses.values()], (response) => response)
    for (const answer of answers)
      await post.getByRole('button', { name: `${answer} ${counts[answer] ?? ''}`.trim(), exact: true }).waitFor()
    await post.getByText(`${40 - (counts[attending] ?? 0)} seats remaining`).waitFor()
  }
  const dialog = page.getByRole('dialog', { name: 'Manage attendees' })
  const open = () => post.getByRole('button', { name: 'Manage attendees' }).click()
  const { scrollTo, read } = listIn(dialog)

  await openAs(page, tenant, owner, `/posts/${event.id}`)
  await expectCounts()
  await open()
  const speedUp = await slowDown(page)
  const reason = `No ${random()}`
  const place = Math.floor(random() * coming.length)
  // The first `place` requests pass and the next one fails, which is why the refused request is
  // found at the index `place` further down.
  tenant.reply('AdminCheckInUser', { error: reason, after: place, times: 1 })
  const message = page.getByText(reason).textContent({ timeout: 60_000 }) // it goes after some seconds
  // The order by id puts the undecided member somewhere among the others, so a choice in the list
  // and the check-ins get mixed.
  for (const guest of sortBy([undecided!, ...coming], ['id'])) {
    const row = await scrollTo(guest.displayName)
    if (guest !== undecided) await row.getByRole('checkbox').click()
    else {
      await row.getByRole('combobox').click()
      await page.getByRole('option', { name: attending, exact: true }).click()
    }
  }

  // Twelve requests and no more: choosing a response for the undecided member must not count as a
  // check-in.
  await expect.poll(() => tenant.received('AdminCheckInUser').length).toBe(coming.length)
  const { body } = tenant.received('AdminCheckInUser')[place]!
  // Who was refused is read from the request itself, so the test needs no assumption about the
  // order in which the clicks arrive.
  const { userId } = (body as { variables: { input: { userId: number } } }).variables.input
  const refused = coming.find(({ id }) => id === userId)!
  expect(await message).toBe(`${refused.displayName}: ${reason}`)
  await expectProblems(problems, new RegExp(reason))
  const present = coming.filter((guest) => guest !== refused)
  // Checking in makes a member attend, even one who had said no. The refused member is left out
  // and must show the response that was drawn.
  for (const guest of [undecided!, ...present]) responses.set(guest, attending)
  const expected = Object.fromEntries(
    [...responses].map(([guest, response]) => [guest.displayName, present.includes(guest) ? 'Checked In ✓' : response]),
  )
  await expect.poll(() => read(guests.length)).toEqual(expected)
  await speedUp()
  await page.keyboard.press('Escape')
  await expectCounts()

  await page.reload()
  await expectCounts()
  await open()
  expect(await read(guests.length)).toEqual(expected)
})

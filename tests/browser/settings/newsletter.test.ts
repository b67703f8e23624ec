/*
 * Edits, previews and sends a newsletter as an administrator, then creates one as the owner of a
 * room. Both tests change the tenant's data behind the page's back or hold back an answer, and
 * then compare screen, stored newsletter and outbox. Buttons that save, send or create get a
 * double click, and the checks on the outbox and on the list of newsletters allow for just one
 * result.
 */
import { expect } from 'vitest'
import { administratorOf, openAs } from '../member'
import { test } from '../test'
import { drawWords } from '../writing'

test('a newsletter is moved and gets another room, and keeps the design that a colleague gave it meanwhile', async ({
  page,
  random,
  server: { tenant },
}) => {
  const { newsletters, rooms, outbox } = tenant.data
  const letter = newsletters[0]!
  // A room that the newsletter doesn't have yet, so that choosing it adds one.
  const room = rooms.find(({ id }) => !letter.roomIds.includes(id))!
  const [greeting, subject, reader] = [drawWords(random), drawWords(random), `${drawWords(random, 1)}@harbour.example`]
  await openAs(page, tenant, administratorOf(tenant), '/newsletter')
  const card = page.getByRole('group', { name: letter.subjectText, exact: true })
  await card.waitFor()
  // Done once the card is on screen, so the page may still hold the older design. The first
  // paragraph alone is changed. Its style is in single quotes because the replacement happens
  // within JSON text, where a double quote would end the string.
  letter.htmlBodyDesignTemplate = JSON.parse(
    JSON.stringify(letter.htmlBodyDesignTemplate).replace(
      '<p>',
      `<p style='height: 100vh; padding: 1rem'>${greeting} `,
    ),
  )

  await card.getByRole('button').first().click()
  const dialog = page.getByRole('dialog')
  await dialog.getByLabel('Time', { exact: true }).fill('00:15')
  await dialog.getByRole('combobox', { name: /^Select which room/ }).fill(room.name)
  await page.getByRole('option', { name: room.name }).click()
  await dialog.getByRole('button', { name: 'Save newsletter' }).dblclick()
  await dialog.waitFor({ state: 'detached' })
  // A quarter past midnight goes in as 00:15 and is stored as 12:15 AM. The new room has to be
  // among the rooms.
  expect(letter).toMatchObject({ settings: { time: '12:15 AM' }, roomIds: expect.arrayContaining([room.id]) })
  // Saving time and room must not send back the design as the page first read it.
  expect(JSON.stringify(letter.htmlBodyDesignTemplate)).toContain(greeting)

  await card.getByRole('button', { name: /12:15 AM$/ }).click()
  const mail = page.getByTitle('Preview').contentFrame()
  await mail.getByText(greeting).waitFor()
  await dialog.getByLabel('Subject').fill(subject)
  await dialog.getByLabel('Test Email').fill(reader)
  await dialog.getByRole('button', { name: 'Send', exact: true }).dblclick()
  await page.getByText('Digest test email has been successfully sent.').waitFor()
  const sent = outbox.flatMap((each) => (each.kind === 'newsletter' && each.to === reader ? each : []))
  // Matching against a list of one also checks the length, so a second mail from the double click
  // would fail here.
  expect(sent).toMatchObject([{ subject, html: expect.stringContaining(greeting) }])
  // Takes what stands between the opening tag and the next `</`: `<h2>Tide</h2>` gives `Tide`.
  const titles = [...sent[0]!.html.matchAll(/<h2>(.+?)</g)].map(([, title]) => title!)
  expect(titles).toHaveLength(5)
  const shown = await mail.locator('body').innerHTML()
  // Lists the titles that were sent but are not in the preview, so a failure names the ones that
  // are missing.
  expect(titles.filter((title) => !shown.includes(title))).toEqual([])
  // what is as high as the window of the mail doesn't make it grow and grow
  expect(await page.getByTitle('Preview').evaluate((frame) => frame.clientHeight)).toBeLessThan(10_000)
})

test('who owns a room makes a newsletter in its panel, for own rooms alone', async ({
  page,
  random,
  server: { tenant },
}) => {
  const { data, changeSettings } = tenant
  changeSettings({ graphql_settings: { ...data.appSettings.graphql_settings, useAppSync: true } }) // JSON travels as text
  const ben = data.members[1]!
  // The first room is where the newsletter is made, the second the one to be added to it.
  const [room, otherRoom] = data.rooms.filter(({ ownerIds }) => ownerIds.includes(ben.id))
  otherRoom!.name = `Tide ${drawWords(random, 1)}`
  // A room of somebody else gets a name that fits the same search. It has to be kept out for who
  // owns it, as the name alone would let it in.
  data.rooms.find(({ ownerIds }) => !ownerIds.includes(ben.id))!.name = `Tide ${drawWords(random, 1)}`

  await openAs(page, tenant, ben, `/rooms/${room!.id}/details`)
  const rows = page.getByRole('region', { name: 'Newsletters' }).getByRole('listitem')
  await expect.poll(() => rows.count()).toBe(1)
  await page.getByRole('button', { name: 'Add newsletter' }).click()
  await page.getByRole('combobox', { name: /room posts/ }).fill('Tide')
  const offered = page.getByRole('option')
  // Exactly one option may remain, which also lets the click below do without choosing among
  // several.
  await expect.poll(() => offered.allTextContents()).toEqual([expect.stringContaining(otherRoom!.name)])
  await offered.click()

  const { length } = data.newsletters
  const readAnew = tenant.hold('GetRoomNewsletters', { after: 1 }) // the first looks what there is
  await page.getByRole('button', { name: 'Create newsletter' }).dblclick()
  // The second row has to appear while the renewed reading of the list is still held back, so it
  // can't come from that answer.
  await rows
    .nth(1)
    .getByText(/^Weekly on /)
    .waitFor()
  readAnew()
  // What was added since the count is one newsletter with both rooms, in this order, and its
  // design is stored as an object and not as text.
  expect(data.newsletters.slice(length)).toMatchObject([
    { roomIds: [room!.id, otherRoom!.id], settings: { frequency: 'weekly' }, htmlBodyDesignTemplate: { body: {} } },
  ])
  // The form is gone after the creation, so the focus returns to the button that opened it.
  await expect.poll(() => page.evaluate(() => document.activeElement?.textContent)).toBe('Add newsletter')
})

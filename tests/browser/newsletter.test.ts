/*
 * Edits a newsletter in its dialog while the stored one changes underneath, then sends a test mail
 * and compares it with the preview. The test reads and writes the tenant's data directly, so
 * `letter` is both what the colleague changes and what the page's save is checked against.
 */
import { expect } from 'vitest'
import { openAs } from './member'
import { test } from './test'
import { drawWords } from './writing'

test('a newsletter is moved and gets another room, and keeps the design that a colleague gave it meanwhile', async ({
  page,
  random,
  server: { tenant },
}) => {
  const { members, newsletters, rooms, outbox } = tenant.data
  const letter = newsletters[0]!
  const room = rooms.find(({ id }) => !letter.roomIds.includes(id))!
  const [greeting, subject, reader] = [drawWords(random), drawWords(random), `${drawWords(random, 1)}@harbour.example`]
  await openAs(page, tenant, members.find(({ adminLevel }) => adminLevel === 'app')!, '/newsletter')
  const card = page.getByRole('group', { name: letter.subjectText, exact: true })
  await card.waitFor()
  // Comes only after the card is shown, so that the page may still hold the older design; a save
  // that sent that back would lose the greeting. A string pattern replaces just the first `<p>`.
  letter.htmlBodyDesignTemplate = JSON.parse(
    JSON.stringify(letter.htmlBodyDesignTemplate).replace('<p>', `<p>${greeting} `),
  )

  await card.getByRole('button').first().click()
  const dialog = page.getByRole('dialog')
  await dialog.getByLabel('Time', { exact: true }).fill('00:15')
  await dialog.getByRole('combobox', { name: /^Select which room/ }).fill(room.name)
  await page.getByRole('option', { name: room.name }).click()
  await dialog.getByRole('button', { name: 'Save newsletter' }).dblclick()
  await dialog.waitFor({ state: 'detached' })
  // The field takes 00:15, while the newsletter stores it in the twelve-hour form, 12:15 AM.
  expect(letter).toMatchObject({ settings: { time: '12:15 AM' }, roomIds: expect.arrayContaining([room.id]) })
  expect(JSON.stringify(letter.htmlBodyDesignTemplate)).toContain(greeting)

  await card.getByRole('button', { name: /12:15 AM$/ }).click()
  const preview = page.getByTitle('Preview')
  const mail = preview.contentFrame()
  await mail.getByText(greeting).waitFor()
  await dialog.getByLabel('Subject').fill(subject)
  await dialog.getByLabel('Test Email').fill(reader)
  await dialog.getByRole('button', { name: 'Send', exact: true }).dblclick()
  await page.getByText('Digest test email has been successfully sent.').waitFor()
  const sent = outbox.flatMap((each) => (each.kind === 'newsletter' && each.to === reader ? each : []))
  // An array must match in length too: the double click may send one mail only.
  expect(sent).toMatchObject([{ subject, html: expect.stringContaining(greeting) }])
  const titles = [...sent[0]!.html.matchAll(/<h2>(.+?)</g)].map(([, title]) => title!)
  expect(titles).toHaveLength(5)
  const shown = await mail.locator('body').innerHTML()
  expect(titles.filter((title) => !shown.includes(title))).toEqual([])

  await dialog.getByRole('button', { name: 'View schedule' }).click()
  await page.getByRole('dialog', { name: 'Schedule' }).getByRole('button', { name: /^Sent/ }).first().click()
  await preview.last().contentFrame().getByText('Calm seas').waitFor()
  const isWhole = (frame: HTMLIFrameElement) => {
    const { scrollHeight, clientHeight } = frame.contentDocument!.documentElement
    // A frame that has not been laid out has 0 for both heights, which would pass as equal; a
    // whole one needs no scrolling.
    return clientHeight > 0 && scrollHeight === clientHeight
  }
  await expect.poll(() => preview.last().evaluate(isWhole)).toBe(true)
})

/*
 * Has two members write a post with the same form at the same time and then read each other's.
 * While filling in a field, the helper records the piece of accessibility snapshot that a reader
 * should find for it. Reading then comes down to listing the recorded labels whose text is absent
 * and comparing them with what is meant to be hidden from that reader. The labels come in the
 * order in which they were filled in, and the comparison depends on it.
 */
import type { Page } from 'playwright-core'
import type { Tenant } from 'tenant/src/tenant'
import { randomFrom } from 'tests/randomFrom'
import { expect } from 'vitest'
import { openAs, openElsewhere } from '../member'
import { test } from '../test'
import { drawWords, readPost, writingOf } from '../writing'

/** Fills in every field that the member is shown. Returns what each of them is to readers. */
async function fillForm(page: Page, { data }: Tenant, random: () => number, isOwner: boolean) {
  const { drawer, text, field } = writingOf(page)
  const draw = (limit: number) => Math.floor(random() * limit)
  const pick = <Item>(list: Item[]) => list[draw(list.length)]!
  // Keyed by label. The order of entry is kept and returns in the lists of missing fields.
  const seen: Record<string, string> = {}

  const write = async (label: string, words = drawWords(random)) => {
    await field(label).fill(words)
    seen[label] = `${label} ${words}`
  }
  // Typing narrows the list and the first match is taken. What readers see often differs from the
  // name that was chosen, so it can be passed as shown.
  const choose = async (label: string, name: string, shown = `${label} ${name}`) => {
    await drawer.getByRole('combobox', { name: label }).fill(name)
    await page.getByRole('option', { name }).first().click()
    seen[label] = shown
  }
  const attach = async (label: string, ending: string, mimeType: string) => {
    const name = `${drawWords(random, 1)}.${ending}`
    const input = drawer.getByRole('group', { name: label }).locator('input[type=file]')
    // The file's content is its own name, which is enough for an upload.
    await input.setInputFiles({ name, mimeType, buffer: Buffer.from(name) })
    seen[label] = name
  }

  const words = drawWords(random)
  await text.pressSequentially(words)
  seen.Text = `paragraph: ${words}`
  await write('Ship')
  await write('Passengers', `${draw(1e6)}`)
  // Gives 1000.00 to 8999.99, so there is a thousands separator to show. A draw of 23456 makes
  // 1234.56, which is typed as it is and read as $1,234.56.
  const amount = (1e5 + draw(8e5)) / 100
  await write('Repairs', `${amount}`)
  seen.Repairs = `Repairs ${amount.toLocaleString('en-US', { style: 'currency', currency: 'USD' })}`
  const berth = pick(['North quay', 'South quay', 'Outer harbour'])
  await drawer.getByRole('combobox', { name: 'Berth' }).click()
  await page.getByRole('option', { name: berth }).click()
  seen.Berth = `button "${berth}" [pressed]`
  // The first part is 01 to 09, the second 10 to 19 and the year 2030 to 2089. Draws of 4, 7 and
  // 41 give 05/17/2071, a date that exists whatever is drawn.
  await write('Next inspection', `0${1 + draw(9)}/1${draw(10)}/20${30 + draw(60)}`)
  await drawer.getByRole('checkbox', { name: 'Seaworthy' }).check()
  seen.Seaworthy = 'Seaworthy Yes'
  const colleagues = data.members.slice(0, 100) // all of them members of the room
  const [inspector, reader, question] = [pick(colleagues), pick(colleagues), drawWords(random)]
  await choose('Inspectors', inspector.displayName, `listitem: "@${inspector.alias}"`)
  // Readers get a button with the question on it and not the chosen name, so the text filled in
  // next is what counts.
  await choose('Member or room', pick(colleagues).displayName, `button "${question}"`)
  await field('Text of the button').fill(question)
  await choose('Harbours', pick(data.dataSets[0]!.values).name)
  await choose('Unique id', drawWords(random, 1))
  await choose('Comes after', 'inspection-polaris', 'button "Prerequisites not fulfilled"')
  await choose('Mention colleagues', reader.displayName, `button "@ ${reader.alias}"`)
  const hashtag = drawWords(random, 1)
  await choose('Hashtags', hashtag, `button "# ${hashtag}"`)
  await attach('Papers', 'csv', 'text/csv')
  await attach('Logs', 'txt', 'text/plain')
  await attach('Photos', 'png', 'image/png')
  await attach('Film', 'mp4', 'video/mp4')
  const measurements = drawer.getByRole('group', { name: 'Measurements' })
  const [name, value] = [drawWords(random), drawWords(random)]
  await measurements.getByRole('textbox', { name: 'Name' }).fill(name)
  await measurements.getByRole('textbox', { name: 'Value' }).fill(value)
  seen.Measurements = `textbox "${name}" [disabled]: ${value}`
  await write('Defects')
  // For the other member neither field may be there at all; or() joins both, so one count covers
  // them.
  if (isOwner) for (const label of ['Approved by', 'Budget']) await write(label)
  else expect(await field('Approved by').or(field('Budget')).count()).toBe(0)
  return seen
}

test('owner and member fill in all that a form asks of them, and read of each other what is for them', async ({
  page,
  browser,
  random,
  server: { tenant },
}) => {
  tenant.setStrict(true)
  const [ada, ben] = tenant.data.members
  ada!.adminLevel = 'none' // it is her room that lets her fill in more than others
  const write = async (at: Page, isOwner: boolean, drawn: typeof random) => {
    const { begin, title, uploads, press, expectClosed } = writingOf(at)
    await begin('Dockyard', 'Inspections')
    const heading = drawWords(drawn)
    await title.fill(heading)
    const seen = await fillForm(at, tenant, drawn, isOwner)
    // Publishes only after no upload is left under way, since the files are part of what readers
    // are to find.
    await expect.poll(() => uploads.count()).toBe(0)
    await press('Publish')
    await expectClosed()
    // The drawn title is what tells the two posts apart in the tenant's data.
    return { seen, id: tenant.data.posts.find(({ content }) => content.title === heading)!.id }
  }
  const [, other] = await Promise.all([openAs(page, tenant, ada!), openElsewhere(browser, tenant, ben!)])
  /** They write at the same time, and what is drawn for them must not depend on who is faster. */
  const fork = () => randomFrom(Math.floor(random() * 1e9))
  const [owners, members] = await Promise.all([write(page, true, fork()), write(other, false, fork())])

  /** The reader sees all fields of a post but these. */
  const expectMissing = async (reader: Page, { seen, id }: typeof owners, labels: string[]) => {
    const post = await readPost(reader, id)
    // At first this may list every label. It shrinks as the post loads, and the poll ends when
    // just the expected ones are left.
    const missing = async () => {
      const shown = await post.ariaSnapshot()
      return Object.keys(seen).filter((label) => !shown.includes(seen[label]!))
    }
    await expect.poll(missing, { timeout: 30_000 }).toEqual(labels) // its files come last
  }
  // Nobody is shown the unique id. The owner's post also hides Defects and Budget from the other
  // member, but not Approved by, which that member can read without being able to fill it in.
  await Promise.all([
    expectMissing(page, members, ['Unique id']),
    expectMissing(other, owners, ['Unique id', 'Defects', 'Budget']),
  ])
})

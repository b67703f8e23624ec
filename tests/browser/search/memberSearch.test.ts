/*
 * Searches for members through the profile form and widens or narrows the result by filters. Three
 * members share a surname: one enabled and one disabled holder of a badge, and one other. Each
 * step changes which of them are listed, and the one opened at the end must survive a reload
 * together with the list.
 */
import { holdsBadge } from 'tenant/src/data/badges'
import { expect } from 'vitest'
import { listOf } from '../feed'
import { openAs } from '../member'
import { searchOf } from '../searching'
import { test } from '../test'
import { drawWords } from '../writing'

test('members are found by their badge, and disabled ones on request; one opens beside the list', async ({
  page,
  random,
  server: { tenant },
}) => {
  const { members, badges, forms } = tenant.data
  const badge = badges[0]!
  const holder = members.find((member) => !member.disabled && holdsBadge(member, badge.id))!
  const disabled = members.find((member) => member.disabled && holdsBadge(member, badge.id))!
  const other = members.at(-1)!
  const surname = drawWords(random, 1)
  // The common surname, drawn anew, lets one search text find all three; the first words tell them
  // apart.
  for (const member of [disabled, holder, other]) member.displayName = `${drawWords(random, 1)} ${surname}`
  badge.name = drawWords(random)
  const form = forms.find(({ type }) => type === 'profile')!
  form.name = drawWords(random)

  await openAs(page, tenant, members[0]!, '/search')
  const { row, titles } = listOf(page)
  const { filters, choose, pick, show } = searchOf(page)
  const search = page.getByRole('search')
  // Both sides are sorted, so this checks who is found and not in what order. It polls because
  // results come after the filters change.
  const expectRows = (...found: { displayName: string }[]) =>
    expect.poll(async () => (await titles()).sort()).toEqual(found.map(({ displayName }) => displayName).sort())

  await choose('Filter options', form.name)
  await search.getByRole('textbox').fill(surname)
  await search.getByRole('button', { name: 'Search' }).click()
  await expectRows(holder, other)
  await show('Filters')
  await filters.getByRole('checkbox', { name: 'Include disabled members' }).check()
  await show('Results')
  await expectRows(holder, other, disabled)
  await show('Filters')
  await pick('Badge', badge.name)
  await show('Results')
  // The request for disabled members still holds while the badge is added, so the disabled holder
  // stays and the member without the badge drops out.
  await expectRows(holder, disabled)

  await row(disabled.displayName).click()
  const details = page.getByRole('heading', { name: disabled.displayName })
  await details.waitFor()
  await page.reload()
  await details.waitFor()
  for (const { displayName } of [holder, disabled]) await row(displayName).waitFor()
  // The member has an address below the search, which is what lets the reload bring back the
  // details and the list.
  expect(new URL(page.url()).pathname).toBe(`/search/members/${disabled.id}`)
})

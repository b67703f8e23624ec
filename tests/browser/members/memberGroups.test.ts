/*
 * Opens two members in turn from the same search results and checks that a group picked for one is
 * not carried over to the other. It then has an addition refused once and repeats it, and reloads
 * to see that the membership was stored. Opening an account must leave the results and the address
 * untouched.
 */
import { expect } from 'vitest'
import { listOf } from '../feed'
import { openAs } from '../member'
import { searchOf } from '../searching'
import { expectProblems, test } from '../test'
import { drawWords } from '../writing'

test('beside a search, a group goes to the member for whom it was picked, or to nobody', async ({
  page,
  random,
  problems,
  server: { tenant },
}) => {
  const { members, groups } = tenant.data
  const [admin, ben, eva] = [members[0]!, members[1]!, members[4]!]
  // The shared surname makes one search find both members, and exactly those two.
  const surname = drawWords(random, 1)
  for (const member of [ben, eva]) member.displayName = `${drawWords(random, 1)} ${surname}`
  const group = groups.find(({ type, id }) => type === 'local' && !ben.groupIds.includes(id))!
  group.name = drawWords(random)

  await openAs(page, tenant, admin, '/search')
  const search = page.getByRole('search')
  await search.getByRole('textbox').fill(surname)
  await search.getByRole('button', { name: 'Search' }).click()
  const { row, titles } = listOf(page)
  await expect.poll(titles).toHaveLength(2)
  const hits = await searchOf(page).shown()
  const openAccount = async ({ displayName }: typeof ben) => {
    await row(displayName).click()
    await page.getByRole('heading', { name: displayName, level: 1 }).waitFor()
    // Taken once the profile is open, so the comparison covers the switch to the Account tab.
    const address = page.url()
    await page.getByRole('tab', { name: 'Account' }).click()
    await page.getByRole('heading', { name: 'Account' }).waitFor()
    expect([await searchOf(page).shown(), page.url()]).toEqual([hits, address])
  }
  const picker = page.getByRole('combobox', { name: 'Groups' })
  const pick = async () => {
    await picker.fill(group.name)
    await page.getByRole('option', { name: group.name }).click()
  }
  const add = page.getByRole('button', { name: 'Add', exact: true })
  const membership = page.getByRole('button', { name: `Remove ${group.name}` })

  await openAccount(ben)
  await pick()
  await openAccount(eva)
  // Ben's pick must be gone by now, so Add has nothing to give to Eva.
  await add.click()
  expect(await page.getByText(group.name).count()).toBe(0)

  await openAccount(ben)
  await pick()
  const reason = drawWords(random)
  tenant.reply('AddUserToGroup', { error: reason, times: 1 })
  await add.click()
  await page.getByText(reason).waitFor()
  await expectProblems(problems, new RegExp(reason))
  // The group is not picked again: the choice has to outlast the refusal.
  await add.click()
  await membership.waitFor()
  // The refused request and its repetition make 2, so the click on Add beside Eva sent nothing.
  expect(tenant.received('AddUserToGroup')).toHaveLength(2)

  await page.reload()
  await page.getByRole('tab', { name: 'Account' }).click()
  await membership.waitFor()
})

/*
 * Checks the rules that hide or restyle elements by their id, in the workbench and in the client
 * itself. The first test writes a rule straight into the tenant's settings, looks at it as three
 * members and then changes it with the form on the page, counting how often the rules are fetched.
 * The second makes its rules in the dialogs of the theme editor, and another member, whose page
 * was open before, sees them after a reload.
 */
import type { Page } from 'playwright-core'
import { expect } from 'vitest'
import { expectSound } from '../accessibility'
import { drawMember, openAs, openElsewhere, rememberMember } from '../member'
import { expectProblems, test } from '../test'

/**
 * The button 'Clicked' tells that the section is drawn. The other one is returned without waiting,
 * as a rule may hide it, and its locator looks at the page anew with each use.
 */
const openSection = async (page: Page) => {
  await page.goto('/workbench/showhide')
  await page.getByRole('button', { name: 'Clicked' }).waitFor()
  return page.getByRole('button', { name: 'Outlined inside' })
}

test('a rule hides an element from a group but not from one of its members, and styles it', async ({
  browser,
  page,
  problems,
  server: { tenant, url },
}) => {
  const [ada, ben] = tenant.data.members
  // Ada is in this group and Ben isn't. So Ben sees the element because the rule doesn't reach
  // him, Ada because being included by name outweighs her excluded group, and the third member,
  // who shares the group, doesn't see it.
  const [groupId] = ada!.groupIds.filter((id) => !ben!.groupIds.includes(id))
  const other = tenant.data.members.find(({ id, groupIds }) => id !== ada!.id && groupIds.includes(groupId!))!
  other.adminLevel = 'super' // who changes the rules
  tenant.data.settings.showHide.settings['workbench-inner'] = {
    showExclude: [{ type: 'group', id: groupId }],
    showInclude: [{ type: 'user', id: ada!.id }],
    customCSS: 'letter-spacing: 3px',
  }

  for (const member of [ada!, ben!]) {
    const context = await browser.newContext({ baseURL: url })
    const theirs = await context.newPage()
    await rememberMember(theirs, tenant, member)
    const element = await openSection(theirs)
    expect(await element.evaluate((button) => getComputedStyle(button).letterSpacing)).toBe('3px')
    await context.close()
  }

  const reads = () => tenant.received('GetShowHideSettings').length
  // Counted after the visits of Ada and Ben. If it is 2 here, it is 3 once the client has opened
  // and 4 after the workbench has loaded.
  const before = reads()
  await openAs(page, tenant, other)
  await expect.poll(reads).toBe(before + 1) // the frame's first queries ask for the rules already
  const element = await openSection(page)
  await expect.poll(() => element.count()).toBe(0) // the workbench doesn't wait for the member, as the frame does
  expect(reads()).toBe(before + 2)

  // Only the id and the style are filled in, and the element comes back for the excluded member:
  // what is saved takes the place of the old rule, including its excluded group.
  await page.getByLabel('Element id').fill('workbench-inner')
  await page.getByLabel('Style').fill('letter-spacing: 5px')
  await page.getByRole('button', { name: 'Save rule' }).click()
  await element.first().waitFor()
  expect(await element.first().evaluate((button) => getComputedStyle(button).letterSpacing)).toBe('5px')
  await page.getByLabel('Hidden from the member').fill(String(other.id))
  await page.getByRole('button', { name: 'Save rule' }).click()
  await expect.poll(() => element.count()).toBe(0)

  // While the rules can't be fetched, the element shows, though the last one saved hides it from
  // this member.
  const recover = tenant.reply('GetShowHideSettings', { error: 'Not today' })
  await openSection(page)
  await element.waitFor()
  await expectProblems(problems, /Not today/)
  recover()
})

test('an administrator hides a button from one member and gives the logo a picture', async ({
  browser,
  page,
  look,
  random,
  server: { tenant, url },
}) => {
  const rules = tenant.data.settings.showHide.settings
  const member = drawMember(tenant, random)
  const theirs = await openElsewhere(browser, tenant, member)
  // Seen before there is a rule, so that its absence later on is the work of the rule.
  const search = theirs.getByRole('banner').getByRole('button', { name: 'Search' })
  await search.waitFor()

  await openAs(page, tenant, tenant.data.members[0]!)
  await page.getByRole('button', { name: 'Edit theme' }).press('Enter')
  const dialog = page.getByRole('dialog')
  const style = dialog.getByRole('textbox', { name: 'Custom CSS' })
  const openRule = async (id: string) => {
    await page.getByRole('button', { name: `: ${id}` }).press('Enter')
    await style.waitFor()
  }
  const save = async () => {
    await dialog.getByRole('button', { name: 'Save' }).press('Enter')
    await dialog.waitFor({ state: 'detached' })
  }
  await openRule('nav-search')
  await page.keyboard.type(member.displayName) // the focus is there already
  // Without the option in the list, the arrow and Enter would have nothing to choose.
  await dialog.getByRole('option', { name: member.displayName }).waitFor()
  await page.keyboard.press('ArrowDown')
  await page.keyboard.press('Enter')
  await save()
  // Read as HTML text, '&lt=' turns into '<=', so '?copy=12&lt=7' would arrive as '?copy=12<=7'.
  // The exact comparison below notices if the style is parsed that way anywhere between the dialog
  // and the page.
  const picture = `${url}/cdn/icon.svg?copy=${Math.floor(random() * 1e6)}&lt=${Math.floor(random() * 1e6)}`
  await openRule('app-logo')
  await expectSound(page, dialog, 'the dialog of a rule')
  await style.click()
  await page.keyboard.type(`background-image: url(${picture});`)
  await save()

  await theirs.reload()
  // Every wrapper around the logo matches, and where they are nested the last one in the document
  // is the innermost. The style is found on its first child, not on the wrapper.
  const logo = theirs.locator('.show-hide-wrapper', { has: theirs.getByRole('img', { name: look.name }) }).last()
  const background = () => logo.evaluate((box) => getComputedStyle(box.firstElementChild!).backgroundImage)
  await expect.poll(background).toBe(`url("${picture}")`)
  expect(await search.count()).toBe(0)
  await theirs.context().close()

  // A copy, because rules is the live object and would always equal itself. Opening a rule and
  // saving it untouched must leave it as it was.
  const saved = structuredClone(rules)
  expect(saved).toMatchObject({ 'nav-search': { showExclude: [{ type: 'user', id: member.id }] } })
  for (const id of ['app-logo', 'nav-search']) {
    await openRule(id)
    await save()
  }
  expect(rules).toEqual(saved)
})

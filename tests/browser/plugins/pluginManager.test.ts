import type { Locator, Page } from 'playwright-core'
import { expect } from 'vitest'
import { administratorOf, openAs, openElsewhere } from '../member'
import { pickPicture } from '../pickPicture'
import { expectProblems, test } from '../test'
import { drawWords } from '../writing'

/** The card of a plugin, and what is done there. */
function cardOf(page: Page, name: string) {
  const card = page.getByRole('group', { name, exact: true })
  return {
    card,
    label: card.getByRole('textbox', { name: 'Custom label' }),
    save: card.getByRole('button', { name: 'Save', exact: true }),
    edit: () => card.getByRole('button', { name: `Edit: ${name}` }).click(),
  }
}

test('two administrators change the same menu link, and neither loses anything', async ({
  page,
  browser,
  random,
  problems,
  server: { tenant },
}) => {
  const { members, plugins } = tenant.data
  const [name, nameSince, renamed] = [drawWords(random, 2), drawWords(random, 2), drawWords(random, 2)]
  const link = Object.assign(plugins.find(({ type }) => type === 'MenuLink')!, { label: name })
  const address = `https://${drawWords(random, 1)}.example`

  await openAs(page, tenant, administratorOf(tenant), '/plugin-manager')
  let own = cardOf(page, name)
  await own.edit()
  await own.label.waitFor()

  const colleague = await openElsewhere(browser, tenant, members[0]!, '/plugin-manager')
  const theirs = cardOf(colleague, name)
  await theirs.edit()
  await theirs.card.getByRole('switch', { name: 'Show more' }).click()
  await theirs.card.getByRole('textbox', { name: 'Link URL' }).fill(address)
  await theirs.save.click()
  await theirs.label.waitFor({ state: 'detached' })

  const finishUpload = tenant.hold('POST /v2/attachments.json')
  await own.card.getByRole('button', { name: 'Add image' }).click()
  await pickPicture(page, 'Upload file', 256, 256)
  await own.card.getByRole('progressbar').waitFor()
  await own.save.click()
  await own.label.click() // a long upload leaves time to go on
  await page.keyboard.press('ControlOrMeta+A')
  await page.keyboard.type(nameSince)
  finishUpload()
  await own.label.waitFor({ state: 'detached' })
  own = cardOf(page, nameSince)
  expect(link.options).toMatchObject({ url: address, iconUrl: expect.stringContaining('/uploads/') })
  await own.card.getByText(address).waitFor()

  await own.edit()
  await own.label.fill(renamed)
  tenant.reply('UpdatePlugin', { error: 'The sea is rough', times: 1 })
  await own.save.click()
  await page.getByText('The sea is rough').waitFor()
  await expectProblems(problems, /The sea is rough/)

  // Neither a search nor a way out takes along what isn't saved.
  const search = page.getByRole('textbox', { name: 'Search' })
  await search.fill('nothing of the kind')
  await expect.poll(() => page.getByRole('button', { name: /^Delete: / }).count()).toBe(1)
  const question = page.getByRole('dialog', { name: 'Unsaved Content' })
  for (const way of [
    page.getByRole('tab', { name: 'Plugins' }),
    page.getByRole('link', { name: 'Calendar' }).first(),
  ]) {
    await way.click()
    await question.getByRole('button', { name: 'Cancel' }).click()
    await question.waitFor({ state: 'detached' })
  }
  expect(new URL(page.url()).pathname).toBe('/plugin-manager')
  expect(await own.label.inputValue()).toBe(renamed)
  await own.save.click()
  await cardOf(colleague, renamed).card.waitFor()
  expect(link).toMatchObject({ label: renamed, options: { url: address } })
})

test('why a link can’t be made shows above the buttons, wherever its field stands', async ({
  page,
  server: { tenant },
}) => {
  await openAs(page, tenant, administratorOf(tenant), '/plugin-manager')
  await page.getByRole('button', { name: 'New link' }).click()
  const dialog = page.getByRole('dialog', { name: 'New link' })
  await dialog.getByRole('switch', { name: 'Show more' }).click()
  const field = dialog.getByRole('textbox', { name: 'Link URL' })
  const create = dialog.getByRole('button', { name: 'Create plugin' })
  const bottomOf = (element: Locator) => element.evaluate((each) => each.getBoundingClientRect().bottom)
  const barTop = () => create.evaluate((button) => button.parentElement!.getBoundingClientRect().top)
  const scrollToBar = async () => {
    await field.evaluate((each) => each.scrollIntoView({ block: 'end' }))
    return (await barTop()) - (await bottomOf(field))
  }
  await expect.poll(scrollToBar).toBeLessThan(40)
  await create.click()
  const reason = dialog.getByText('Please enter the address that this link opens.')
  await expect.poll(async () => (await bottomOf(reason)) <= (await barTop())).toBe(true)
  expect(await field.evaluate((each) => each === document.activeElement)).toBe(true)
})

import type { Page } from 'playwright-core'
import { expect } from 'vitest'
import { drawLook } from '../look'
import { administratorOf, openAs, openElsewhere } from '../member'
import { expectProblems, test } from '../test'
import { drawWords } from '../writing'

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click()
const componentsOf = (page: Page, name: string) => page.getByRole('group', { name, exact: true })

test('two administrators compose one home page: nobody’s work is replaced without a question', async ({
  browser,
  page,
  random,
  problems,
  server: { tenant },
}) => {
  const plugin = tenant.data.plugins.find(({ type }) => type === 'HomePage')!
  plugin.active = true
  const stored = () => plugin.options as { content: { type: string }[] }
  const types = () => stored().content.map(({ type }) => type)
  const before = types()
  const { color } = drawLook(random)
  const [text, reason] = [drawWords(random), drawWords(random)]

  const [other] = await Promise.all([
    openElsewhere(browser, tenant, tenant.data.members[0]!, '/branding/homepage'),
    openAs(page, tenant, administratorOf(tenant), '/branding/homepage'),
  ])
  const writing = componentsOf(other, 'Rich text editor content')
  await writing.getByRole('button', { name: /^Edit(:|$)/ }).click()
  await writing.locator('[contenteditable=true]').fill(text)

  await page.getByRole('textbox', { name: 'Background', exact: true }).fill(color)
  await press(page, 'Save')
  await expect.poll(stored).toMatchObject({ background: { color: expect.stringMatching(new RegExp(color, 'i')) } })
  await press(page, 'Add component')
  await page.getByRole('menuitem', { name: 'Site banner' }).click()

  await press(other, 'Save')
  await expect.poll(() => JSON.stringify(stored())).toContain(text)
  expect(types()).toEqual(before)
  expect(stored()).toMatchObject({ background: { color: expect.stringMatching(new RegExp(color, 'i')) } })

  const question = page.getByRole('dialog')
  await press(page, 'Save')
  await question.getByRole('button', { name: 'Cancel' }).click()
  await question.waitFor({ state: 'detached' })
  expect(await componentsOf(page, 'Site banner').count()).toBe(2)
  expect(types()).toEqual(before)

  tenant.reply('UpdatePlugin', { error: reason, times: 1 })
  await press(page, 'Save')
  await press(page, 'Replace the page')
  await page.getByText(reason).waitFor()
  await expectProblems(problems, new RegExp(reason))
  await press(page, 'Save')
  await expect.poll(types).toEqual([...before, 'banner'])
  expect(JSON.stringify(stored())).not.toContain(text)

  await componentsOf(page, 'Site banner')
    .last()
    .getByRole('button', { name: /^Remove/ })
    .click()
  await press(page, 'Save')
  await expect.poll(types).toEqual(before)
  await expect.poll(() => componentsOf(other, 'Site banner').count()).toBe(1)
})

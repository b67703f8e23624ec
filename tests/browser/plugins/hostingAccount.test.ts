import { expect } from 'vitest'
import { administratorOf, drawMember, openAs, openElsewhere, storedBy } from '../member'
import { expectProblems, test } from '../test'
import { drawWords } from '../writing'

test('a hosting account is connected once, and chosen although it stands on the second page of the list', async ({
  browser,
  page,
  problems,
  random,
  server: { tenant },
}) => {
  const { awsAccounts, miniAppAccounts } = tenant.data
  const draw = () => drawWords(random, 1)
  const [name, refusal, access, secret] = [draw(), draw(), draw(), draw()]
  const domains = [`${draw()}.example`, `${draw()}.example`]
  awsAccounts.push({ access, secret, domains })
  const before = miniAppAccounts.length
  const logged: string[] = []
  page.on('console', (message) => logged.push(message.text()))

  await openAs(page, tenant, administratorOf(tenant), '/miniappmanagement')
  await page.getByRole('button', { name: 'Connect account' }).click()
  const dialog = page.getByRole('dialog', { name: 'Connect a hosting account' })
  const [accessKey, secretKey] = [dialog.getByLabel('Access key'), dialog.getByLabel('Secret key')]
  const verify = dialog.getByRole('button', { name: 'Verify keys' })
  await dialog.getByRole('textbox', { name: 'Name' }).fill(name)
  await accessKey.fill(access)
  await secretKey.fill(`${secret}?`)
  await verify.click()
  await dialog.getByText('These keys open no account.').waitFor()

  await secretKey.fill(secret)
  const answer = tenant.hold('VerifyAWSAccount')
  await verify.click()
  await secretKey.click({ force: true })
  await page.keyboard.type('?')
  answer()
  const choose = async (field: string, option: string, at = 0) => {
    await dialog.getByRole('combobox', { name: field }).nth(at).click()
    await page.getByRole('option', { name: option, exact: true }).click()
  }
  await dialog.getByRole('combobox', { name: 'Domain' }).and(page.locator(':focus')).waitFor()
  expect([await secretKey.isDisabled(), await secretKey.inputValue()]).toEqual([true, secret])
  await choose('Domain', domains[1]!)
  for (const at of [0, 1]) {
    await choose('By', 'Administrators', at)
    await choose('Level', 'Administrators of the organisation', at)
  }
  const create = dialog.getByRole('button', { name: 'Connect account' })
  tenant.reply('CreateAWSMiniAppAccount', { error: refusal, times: 1 })
  await create.click()
  await dialog.getByText(refusal).waitFor()
  await expectProblems(problems, /GraphQL error/)
  const creation = tenant.hold('CreateAWSMiniAppAccount')
  await create.dblclick()
  await create.dblclick()
  creation()
  await dialog.waitFor({ state: 'detached' })
  await page.getByRole('combobox', { name: 'Hosting account' }).filter({ hasText: name }).waitFor()
  await page.getByText('No mini apps yet').waitFor()
  const right = { type: 'admin', value: 'app' }
  expect(miniAppAccounts.slice(before)).toMatchObject([
    { name, metadata: { domain: domains[1] }, manageAccount: right, manageApps: right },
  ])

  const held = await page.evaluate(() => {
    // biome-ignore lint/suspicious/noExplicitAny: the client that the page shows to developers
    const { cache, queryManager } = (window as any).__APOLLO_CLIENT__
    return JSON.stringify([cache.extract(), queryManager.mutationStore])
  })
  expect([page.url(), ...logged, held, await storedBy(page)].filter((text) => text.includes(secret))).toEqual([])

  const members = await openElsewhere(browser, tenant, drawMember(tenant, random), '/miniappmanagement')
  await members.getByText('There is no hosting account that you look after.').waitFor()
  expect(await members.getByRole('main').getByRole('combobox').count()).toBe(0)
})

/*
 * Breaks chosen GraphQL operations at the network and checks what the member gets to read. The
 * first test runs once for each kind of failure and takes it through a list, a change shown at
 * once and a question in a dialog, with a repair after each. The second spoils parts of otherwise
 * sound answers, which must leave the frame standing. The third takes all storage from the
 * browser, so that the sign-in can't be kept.
 */
import type { Route } from 'playwright-core'
import { publishPost } from 'tests/publishPost'
import { expect } from 'vitest'
import { openAs } from '../member'
import { sendSignIn } from '../page'
import { forgiveProblems, test } from '../test'
import { drawWords } from '../writing'

/**
 * The wording of an internal error, which must not reach the member: the alerts are compared in
 * full with the translated phrase.
 */
const machinery = { message: "Cannot read properties of undefined (reading 'id')", path: ['post'] }
/**
 * The name fills the %s in the title, the phrase is a key in the language map, and the function
 * answers the route in place of the server.
 */
const failures: [name: string, phrase: string, fail: (route: Route) => Promise<void>][] = [
  [
    'a page of the provider in place of an answer',
    'failure_of_server',
    (route) =>
      route.fulfill({ status: 503, contentType: 'text/html', body: '<html><h1>Service Unavailable</h1></html>' }),
  ],
  ['a refused connection', 'failure_unreachable', (route) => route.abort('connectionrefused')],
  [
    'a fault within the server',
    'failure_of_server',
    (route) => route.fulfill({ json: { errors: [machinery], data: null } }),
  ],
]

test.for(failures)(
  '%s is told once, in the language of the member',
  async ([, phrase, fail], { page, random, problems, server: { tenant } }) => {
    const eva = tenant.data.members.find(({ languageCode }) => languageCode === 'de-DE')!
    // The member has the code de-DE, while the tenant lists the language as de, so the two lookups
    // need different codes.
    const say = tenant.data.settings.languages.find(({ code }) => code === 'de')!.languageMap
    const title = drawWords(random)
    const { id } = await publishPost(tenant, { userId: eva.id, title })
    const told = page.locator('[role=alert]:visible')
    // Breaks one operation and gives back the function that repairs it, so all others keep
    // working. It must be awaited before the step that sends the operation.
    const breakDown = async (operation: string) => {
      const address = `**/graphql?op=${operation}`
      await page.route(address, fail)
      return () => page.unroute(address)
    }

    let repair = await breakDown('GetPostList')
    await openAs(page, tenant, eva)
    // Comparing the whole list of visible alerts shows both the wording and that there is just
    // one.
    await expect.poll(() => told.allInnerTexts(), { message: 'a list' }).toEqual([say[phrase]])
    await repair()
    await page.getByRole('button', { name: say.try_again! }).click()
    // The post was published before the failure, so its title can only appear once the repeated
    // query succeeds.
    await page.getByText(title).first().click()
    await told.waitFor({ state: 'detached' })

    const post = page.getByRole('article').first()
    repair = await breakDown('LikePost')
    await post.getByRole('button', { name: 'Gefällt mir', exact: true }).click()
    await expect
      .poll(() => told.allInnerTexts(), { message: 'a change that shows at once' })
      .toEqual([`${say[phrase]}\n${say.changes_reverted}`])
    // This alert is closed by hand, so that the next comparison doesn't find it as well.
    await told.getByRole('button').click()
    await told.waitFor({ state: 'detached' })
    await repair()

    repair = await breakDown('DeletePost')
    await post.getByRole('button', { name: say.more_actions! }).click()
    await page.getByRole('menuitem', { name: 'Delete post' }).click()
    const dialog = page.getByRole('dialog')
    const confirm = dialog.getByRole('button', { name: 'Delete post' })
    await confirm.click()
    await expect.poll(() => told.allInnerTexts(), { message: 'a question' }).toEqual([say[phrase]])
    // The single visible alert stands within the dialog, which stays open so that the same button
    // can be pressed again.
    expect(await dialog.getByRole('alert').count()).toBe(1)
    await repair()
    await confirm.click()
    await dialog.waitFor({ state: 'detached' })
    // A deleted post stays in the tenant's list and is only marked, so it can still be found by
    // its id.
    expect(tenant.data.posts.find((each) => each.id === id)?.deleted).toBe(true)
    forgiveProblems(problems, /Failed to load resource|^\[(Network|GraphQL) error]/)
  },
)

test('what the server sends amiss costs its own row, and never the frame', async ({ page, server: { tenant } }) => {
  const [ada] = tenant.data.members
  const { app_name } = tenant.data.appSettings
  // The name is taken out at the source, and the value saved above is put back at the end.
  Object.assign(tenant.data.appSettings, { app_name: undefined })
  // biome-ignore lint/suspicious/noExplicitAny: answers of several kinds
  const spoil = (operation: string, change: (data: any) => void) =>
    page.route(`**/graphql?op=${operation}`, async (route) => {
      // The real answer is fetched and changed in place, so everything beside the spoiled part
      // stays as the server sent it.
      const answer = await route.fetch()
      const body = await answer.json()
      change(body.data)
      await route.fulfill({ response: answer, json: body })
    })
  // A null in front of the real entries meets the code that reads the first row, while the rows
  // after it must still appear.
  await spoil('GetManagers', (data) => data.getManagers.unshift(null))
  await spoil('GetPostList', ({ getPostList }) => getPostList.postList.unshift(null))
  await spoil('GetAllMyUnreadNotifications', (data) =>
    Object.assign(data.getAllMyUnreadNotifications, { vh: null, l1: null, vpp: 3 }),
  )
  await spoil('GetMyMenu', ({ getMyMenu: { menuItems } }) => {
    // An object stands where the menu expects text. The search below then has to run over this
    // item too.
    menuItems.calendar.value = { en: 'Calendar' }
    for (const item of Object.values<{ config?: { user?: object } }>(menuItems))
      if (item.config?.user) Object.assign(item.config.user, { displayName: 7 })
  })
  await openAs(page, tenant, ada!)
  await page.getByRole('tabpanel').locator('.row-title').first().waitFor()
  const menu = page.getByRole('navigation', { name: 'Menu' })
  await menu.getByRole('link', { name: 'Home' }).waitFor()
  // The search field can have either role, so both are accepted.
  await page.getByRole('searchbox', { name: 'Menu' }).or(menu.getByRole('textbox')).first().fill('home')
  await menu.getByRole('button', { name: 'Show All' }).waitFor()
  expect(await page.getByText('Aw snap').count()).toBe(0)
  Object.assign(tenant.data.appSettings, { app_name })
})

test('whose browser stores nothing reads why the sign-in fails', async ({
  page,
  look,
  problems,
  server: { tenant },
}) => {
  await page.addInitScript(() => {
    const refuse = () => {
      throw new DOMException('The operation is insecure.', 'SecurityError')
    }
    // The getter throws as soon as the property is read, not only when something is stored. The
    // init script puts it in place before the client's own code runs.
    for (const store of ['localStorage', 'sessionStorage']) Object.defineProperty(window, store, { get: refuse })
    // Cookies don't throw but stay empty: what is written is dropped without a word, so the client
    // can only notice by reading it back.
    Object.defineProperty(document, 'cookie', { get: () => '', set: () => {} })
  })
  await page.goto('/')
  await sendSignIn(page, look, tenant.data.members[0]!)
  await page.getByRole('alert').getByText(tenant.data.languageMap.login_not_stored!).waitFor()
  forgiveProblems(problems, /SecurityError/)
})

import type { Tenant } from 'tenant/src/tenant'
import { expect } from 'vitest'
import { expectSound } from '../accessibility'
import { drawMember } from '../member'
import { profileButton } from '../page'
import { expectProblems, test } from '../test'

test('a lost password: from the mailed link to the signed-in home, and a new link for an old one', async ({
  page,
  look,
  random,
  server: { tenant },
}) => {
  const member = drawMember(tenant, random)
  const phrases = tenant.data.languageMap
  const newPassword = `+new&${random()} %`
  const draw = (id: string) => {
    phrases[id] = `${id} ${random()}`
  }
  for (const id of ['login_no_access', 'login_send_pw_reset', 'create_password', 'expired_token']) draw(id)
  const button = (id: string) => page.getByRole('button', { name: phrases[id] })
  const choose = async () => {
    await page.getByPlaceholder(look.phrases.login_password).fill(newPassword)
    await page.getByPlaceholder(phrases.login_confirm_password!).fill(newPassword)
    await button('create_password').click()
  }
  const links = tenant.data.resetLinks

  await page.goto('/')
  await page.getByPlaceholder(look.phrases.login_msg_email_or_usr).fill(member.username)
  await page.getByRole('link', { name: phrases.login_no_access }).click()
  await button('login_send_pw_reset').click()
  await page.getByText(phrases.password_reset_complete!).waitFor()
  // The form has gone with the focus in it: a screen reader goes on from what took its place.
  expect(await page.evaluate(() => document.activeElement?.textContent)).toMatch(phrases.password_reset_complete!)

  links[0]!.expires = Date.now() - 1
  await page.goto(links[0]!.address)
  await choose()
  await page.getByText(phrases.expired_token!).waitFor()
  await button('login_send_pw_reset').click()
  await page.getByText(phrases.expired_token_new_email_sent!).waitFor()
  expect(links).toHaveLength(2)

  await page.goto(links[1]!.address)
  await choose()
  await profileButton(page, member).waitFor()
  expect(new URL(page.url()).pathname).toBe('/')
  expect(member.password).toBe(newPassword)
})

/** Has the next such request done, and its connection closed without an answer: browsers send it once more by themselves. */
function closeAfter(tenant: Tenant, method: string, path: string) {
  const { handle } = tenant
  tenant.handle = (req, res) => {
    if (req.method !== method || !req.url?.startsWith(path)) return handle(req, res)
    tenant.handle = handle
    res.end = () => {
      req.socket.destroy()
      return res
    }
    return handle(req, res)
  }
}

test('who claims an account that the server hands over without an answer is let in', async ({
  page,
  problems,
  server: { tenant },
}) => {
  const { employeeId, email, phone, displayName } = tenant.data.preparedAccounts[0]!
  const claims = () => tenant.received('POST /verifyjoinnow.json').length
  await page.goto('/claim')
  const typed = [employeeId, '05/17/1990', email, `${phone}9`, 'long enough', 'long enough']
  for (const [at, text] of typed.entries()) await page.getByRole('main').locator('input').nth(at).fill(text)
  const join = page.getByRole('button', { name: tenant.data.languageMap.join_now })
  const told = page.getByRole('alert')
  await join.click()
  await told.getByText('We know nobody with these details.').waitFor()

  await page.locator('input[type=tel]').fill(phone)
  closeAfter(tenant, 'POST', '/verifyjoinnow.json')
  await page.route('**/login.json', (route) => route.abort(), { times: 1 })
  await join.click()
  await told.getByText('The server can’t be reached').waitFor()
  expect(claims(), 'a refused one, and one that the browser has sent twice').toBe(3)
  await expectProblems(problems, /ERR_FAILED/)

  await join.click()
  await profileButton(page, { displayName }).waitFor()
})

test('who has single sign-on and claims an account with wrong details reads the refusal, and stays on the form', async ({
  page,
  random,
  identityProvider,
  server: { tenant, url },
}) => {
  const { username } = drawMember(tenant, random, { hasSingleSignOn: true })
  tenant.requests.length = 0
  await page.goto('/claim')
  const fields = page.getByRole('main').locator('input')
  const typed = [username, '05/17/1990', 'wrong@mail.example', '1', 'long enough', 'long enough']
  for (const [at, text] of typed.entries()) await fields.nth(at).fill(text)
  await page.getByRole('button', { name: tenant.data.languageMap.join_now }).click()
  await page.getByRole('alert').getByText('We know nobody with these details.').waitFor()
  expect(tenant.received('GET /auth_servers/1/login.json'), 'who signs them on').toHaveLength(1)
  expect(tenant.received('POST /login.json')).toEqual([])

  expect(await fields.evaluateAll((inputs) => inputs.map((input) => (input as HTMLInputElement).value))).toEqual(typed)
  expect(await fields.first().isVisible(), 'nothing waits for a sign-on elsewhere').toBe(true)
  expect(page.url()).toBe(`${url}/claim`)
  expect(identityProvider.requests).toEqual([])
})

test('who sets a password that the server takes without an answer is let in at once', async ({
  page,
  look,
  random,
  server: { tenant },
}) => {
  const member = drawMember(tenant, random)
  const link = { token: 'closed', memberId: member.id, email: '', address: '', expires: Date.now() + 60_000 }
  tenant.data.resetLinks.push(link)
  tenant.requests.length = 0
  await page.goto(`/new_password?token=closed&username=${encodeURIComponent(member.username)}`)
  await page.getByPlaceholder(look.phrases.login_password).fill('long enough')
  await page.getByPlaceholder(tenant.data.languageMap.login_confirm_password!).fill('long enough')
  closeAfter(tenant, 'PUT', '/login.json')
  await page.keyboard.press('Enter')
  await profileButton(page, member).waitFor()
  expect(tenant.received('PUT /login.json'), 'the browser has sent it twice').toHaveLength(2)
})

test('the forms of visitors without an account or a password are sound', async ({ page, look }) => {
  for (const path of ['join', 'access', 'claim', 'send_reset_password_request', 'new_password']) {
    await page.emulateMedia({ colorScheme: 'light' })
    await page.setViewportSize({ width: 320, height: 600 })
    await page.goto(`/${path}`)
    await page.getByAltText(look.name).waitFor()
    await page.getByRole('textbox').first().waitFor()
    await expectSound(page, page.locator('main'), `${path}, light and narrow`)
    await page.emulateMedia({ colorScheme: 'dark' })
    await page.setViewportSize({ width: 1280, height: 800 })
    await expectSound(page, page.locator('main'), `${path}, dark and wide`)
  }
})

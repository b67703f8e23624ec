import { expect } from 'vitest'
import { expectSound } from '../accessibility'
import { drawMember } from '../member'
import { profileButton } from '../page'
import { test } from '../test'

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

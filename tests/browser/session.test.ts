import { expect } from 'vitest'
import { sendSignIn, signIn } from './page'
import { expectProblems, test } from './test'

test('a member signs in, also after a wrong password, and out again', async ({ page, look, server: { tenant } }) => {
  const member = tenant.data.members[3]!
  await page.goto('/')
  await sendSignIn(page, look, { ...member, password: 'wrong' })
  await page.getByText(tenant.data.languageMap.login_error_message!).waitFor()

  await signIn(page, look, member)
  const session = tenant.received('GetMySettings').at(-1)!.headers
  await page.getByText('Sign out').click()
  await page.getByRole('button', { name: look.phrases.log_in }).waitFor()
  expect(tenant.sessions.userOf(session)).toBeUndefined()
  await page.reload()
  await page.getByRole('button', { name: look.phrases.log_in }).waitFor()
})

test('a session that the server has ended leads to the sign-in form', async ({
  page,
  look,
  problems,
  server: { tenant },
}) => {
  const member = tenant.data.members[0]!
  await page.goto('/')
  await signIn(page, look, member)
  await page.goto('/workbench', { waitUntil: 'networkidle' })
  tenant.sessions.revoke(member.id)
  await page.getByRole('button', { name: 'Set my language' }).click()
  await page.getByRole('button', { name: look.phrases.log_in }).waitFor()
  await signIn(page, look, member)
  await expectProblems(problems, /Not signed in/)
})

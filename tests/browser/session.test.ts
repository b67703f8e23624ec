import { expect } from 'vitest'
import { sendSignIn, signIn } from './page'
import { expectProblems, test } from './test'

test('a member signs in, also after a wrong password, and out again', async ({ page, look, server: { tenant } }) => {
  const member = tenant.data.members.find(({ languageCode }) => languageCode)!
  await page.goto('/.//elsewhere.example') // a path that would be another host's if it were followed after the sign-in
  await sendSignIn(page, look, { ...member, password: 'wrong' })
  await page.getByText(tenant.data.languageMap.login_error_message!).waitFor()

  await signIn(page, look, member)
  const session = tenant.received('GetMySettings').at(-1)!.headers
  await page.getByRole('link', { name: 'Abmelden' }).click()
  // in the tenant's own language again, whatever the last member reads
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
  await page.goto('/workbench/languages', { waitUntil: 'networkidle' })
  tenant.sessions.revoke(member.id)
  await page.getByRole('button', { name: 'Set my language' }).click()
  await page.getByRole('button', { name: look.phrases.log_in }).waitFor()
  await signIn(page, look, member)
  await expectProblems(problems, /Not signed in/)
})

test('tabs whose session has ended go over to the next one of another tab', async ({
  context,
  page,
  look,
  problems,
  server: { tenant },
}) => {
  const [first, second] = tenant.data.members
  await page.goto('/')
  await signIn(page, look, first!)
  // One tab has signed in itself, the other has found the session in the lasting store.
  const oldTabs = [page, await context.newPage()]
  for (const tab of oldTabs) await tab.goto('/workbench/languages', { waitUntil: 'networkidle' })
  const newTab = await context.newPage()
  await newTab.goto('/')
  await newTab.getByRole('link', { name: 'Sign out' }).click()
  await signIn(newTab, look, second!)

  for (const tab of oldTabs) {
    await tab.getByRole('button', { name: 'Set my language' }).click()
    await tab.waitForEvent('load')
    await tab.waitForLoadState('networkidle')
    await tab.goto('/')
    await tab.getByText(second!.displayName).waitFor()
  }
  await expectProblems(problems, /Not signed in/)
})

import { expect } from 'vitest'
import { expectSound } from '../accessibility'
import { drawMember, openAs } from '../member'
import { signIn, signOut, tabTo } from '../page'
import { expectProblems, test } from '../test'
import { inEveryLook } from '../workbench'
import { drawWords } from '../writing'

test('a member sets a new password by keyboard alone, and signs in with it', async ({
  page,
  look,
  random,
  problems,
  server: { tenant },
}) => {
  const ben = drawMember(tenant, random, { id: 2 })
  const [typed, other, reason] = [drawWords(random), drawWords(random), drawWords(random)]
  const dialog = page.getByRole('dialog', { name: 'Set a new password' })
  const [first, second] = ['New password', 'Repeat the password'].map((name) => dialog.getByLabel(name))
  const type = async (text: string) => {
    await page.keyboard.press('ControlOrMeta+a')
    await page.keyboard.type(text)
  }

  await openAs(page, tenant, ben, `/members/${ben.id}/profile#settings`)
  const open = async () => {
    const button = page.getByRole('button', { name: 'Set a new password' })
    await tabTo(page, button)
    await page.keyboard.press('Enter')
    await expect.poll(() => first!.evaluate((field) => field === document.activeElement)).toBe(true)
  }
  await inEveryLook(page, tenant, async (place) => {
    await open()
    await type(typed)
    await tabTo(page, second!)
    await type(other)
    await page.keyboard.press('Enter')
    await dialog.getByText('Password Mismatch').waitFor()
    await expectSound(page, dialog, place)
  })
  expect(tenant.received('ResetUserPassword')).toEqual([])

  tenant.reply('ResetUserPassword', { error: reason, times: 1 })
  await type(typed)
  await page.keyboard.press('Enter')
  await dialog.getByText(reason).waitFor()
  expect(await dialog.getByText('Password Mismatch').count()).toBe(0)
  await expectProblems(problems, new RegExp(reason))
  await page.keyboard.press('Enter')
  await page.getByText('The new password has been saved').waitFor()
  await dialog.waitFor({ state: 'detached' })

  await signOut(page)
  await signIn(page, look, { ...ben, password: typed })
})

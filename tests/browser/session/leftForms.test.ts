import { commentAs } from 'tests/commentAs'
import { publishPost } from 'tests/publishPost'
import { expect } from 'vitest'
import { administratorOf, openAs, storedBy } from '../member'
import { endSession, signIn, signOut } from '../page'
import { expectProblems, forgiveProblems, test } from '../test'
import { drawWords } from '../writing'

test('after a sign-in a notice leads to each form in which words wait, until they are back there or dropped', {
  timeout: 90_000,
}, async ({ page, look, random, problems, server: { tenant } }) => {
  const admin = administratorOf(tenant)
  const room = tenant.data.rooms[0]!
  room.ownerIds = [admin.id]
  const [roomName, badgeName, lastName] = Array.from({ length: 3 }, () => drawWords(random, 2)) as [
    string,
    string,
    string,
  ]
  const press = (name: string) => page.getByRole('button', { name, exact: true }).first().click()
  const nameOfRoom = page.getByRole('textbox', { name: 'Room name', exact: true })
  const lastNameField = page.getByRole('textbox', { name: 'Last name' })
  const notice = page.locator('.toast-container')
  const namedForms = () => notice.getByRole('link').allInnerTexts()
  // a phone's menu stays in the page as a closed dialog, behind which the notice must not hide
  await page.setViewportSize({ width: 390, height: 844 })
  const signInAgain = async () => {
    await endSession(tenant, look, admin, page)
    await signIn(page, look, admin)
  }

  const post = await publishPost(tenant, { title: drawWords(random) })
  post.userId = admin.id

  // what a button opens in a page is open again
  await openAs(page, tenant, admin, '/rooms/1')
  await press('Room settings')
  await nameOfRoom.fill(roomName)
  await signInAgain()
  await expect.poll(() => nameOfRoom.inputValue()).toBe(roomName)
  await press('Cancel')

  await page.goto('/badges')
  await press('New badge')
  await page.getByRole('textbox', { name: 'Name', exact: true }).fill(badgeName)
  await signInAgain()
  await expect.poll(namedForms).toEqual(['New badge'])
  const size = page.viewportSize()!
  await page.setViewportSize({ width: 390, height: 740 })
  await page.goto('/rooms/1')
  await page.getByRole('dialog', { name: 'Menu', includeHidden: true }).waitFor({ state: 'attached' }) // closed
  await notice.getByRole('link').waitFor()
  await page.getByRole('textbox').first().focus()
  expect(await notice.getByRole('link').isVisible(), 'above what is typed there').toBe(false)
  await page.setViewportSize(size)

  // a profile is open again where it was written, and one from a dialog on the member's own page
  await page.goto(`/rooms/1/members/${admin.id}`)
  await press('Edit')
  await lastNameField.fill('Left')
  await signInAgain()
  await expect.poll(() => lastNameField.inputValue()).toBe('Left')
  await press('Cancel')
  await page.goto(`/posts/${post.id}`)
  await page.getByRole('main').getByRole('button', { name: admin.displayName, exact: true }).first().click()
  await press('Edit')
  await lastNameField.fill(lastName)
  await signInAgain()
  await expect.poll(namedForms).toEqual(['New badge', `${admin.displayName}: Profile`])
  expect(new URL(page.url()).pathname).toBe(`/posts/${post.id}`)
  for (const words of [badgeName, lastName]) expect(await notice.innerText()).not.toContain(words)

  await commentAs(tenant, 2, 1, `@${admin.alias}`)
  const news = notice.getByRole('button', { name: /mentioned you/ })
  await news.click()
  await news.waitFor({ state: 'detached' })
  await signOut(page)
  await page.getByRole('dialog', { name: 'Unsaved Content' }).getByRole('button', { name: 'Cancel' }).click()

  await notice
    .getByRole('button', { name: /^Discard/ })
    .first()
    .click()
  await page.getByRole('dialog').getByRole('button', { name: 'Discard' }).click()
  await expect.poll(namedForms).toEqual([`${admin.displayName}: Profile`])
  expect(await storedBy(page)).not.toContain(badgeName)
  await notice.getByRole('link').click()
  await expect.poll(() => lastNameField.inputValue()).toBe(lastName)
  await expect.poll(namedForms).toEqual([])
  await expectProblems(problems, /Not signed in/)
  forgiveProblems(problems, /Not signed in|WebSocket/)
})

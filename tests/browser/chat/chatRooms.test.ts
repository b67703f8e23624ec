/*
 * Takes one chat from creation through a first message and a new name to deletion, with two
 * members looking on. One acts almost entirely by keyboard, and the other has two pages open, so
 * each step is checked both where it is made and where it must arrive without a reload. The steps
 * depend on each other, as each starts from the focus, name and address that the last one left.
 */
import { expect } from 'vitest'
import { expectSound } from '../accessibility'
import { drawMember, openAs, openElsewhere } from '../member'
import { expectProblems, test } from '../test'
import { drawWords } from '../writing'

test('a chat from its creation to its end, by keyboard and before the eyes of another member', async ({
  browser,
  page,
  random,
  problems,
  server: { tenant },
}) => {
  const [name, newName, reason] = Array.from({ length: 3 }, () => drawWords(random, 2)) as [string, string, string]
  const mia = drawMember(tenant, random)
  const ben = drawMember(tenant, random, { id: 2 })
  await openAs(page, tenant, mia)
  const bensPage = await openElsewhere(browser, tenant, ben)
  const bensMenu = bensPage.getByRole('navigation', { name: 'Menu' })
  const dialog = page.getByRole('dialog')
  const heading = (text: string, { at = page } = {}) => at.getByRole('heading', { name: text, level: 1 }).waitFor()
  const chooseOption = async (option: string) => {
    await page.getByRole('main').getByRole('button', { name: 'More' }).press('Enter')
    await page.getByRole('menuitem', { name: option }).press('Enter')
    await dialog.waitFor()
  }

  await page.getByRole('button', { name: /^Create a chat/ }).press('Enter')
  // Typing goes to whatever has the focus, so the test first makes sure that the dialog has put it
  // into its text field.
  await dialog.getByRole('textbox').and(page.locator(':focus')).waitFor()
  await page.keyboard.type(name)
  await page.keyboard.press('Tab')
  await page.keyboard.type(ben.displayName)
  // The arrow key can only choose a suggestion that is already shown.
  await page.getByRole('option', { name: ben.displayName }).waitFor()
  await page.keyboard.press('ArrowDown')
  await page.keyboard.press('Enter')
  await expectSound(page, dialog, 'chat creator')
  await page.keyboard.press('Tab')
  tenant.reply('CreateChatRoom', { error: reason, times: 1 })
  await page.keyboard.press('Enter')
  await page.getByRole('alert').getByText(reason).waitFor()
  await expectProblems(problems, new RegExp(reason))
  // The same key again is enough after the refusal, so the dialog must have kept the focus, the
  // name and the chosen member. The refusal was set for one time only.
  await page.keyboard.press('Enter')
  await heading(name)
  await dialog.waitFor({ state: 'detached' })
  expect(new URL(page.url()).pathname).toBe(`/rooms/${tenant.data.chats.at(-1)!.id}/chat`)

  // A page in the same context shares the session, so this is the same member in a second tab.
  const bensOtherPage = await bensPage.context().newPage()
  await bensOtherPage.goto('/')
  const field = (at = page) => at.getByRole('main').getByRole('textbox').last()
  await field().fill(newName)
  await field().press('Enter')
  // The unread count is part of the link's accessible name. Opening the chat in one tab has to
  // clear it in the other as well.
  const count = { name: `${name} 1 unread` }
  await bensOtherPage.getByRole('link', count).waitFor()
  await bensMenu.getByRole('link', count).click()
  await bensPage.getByRole('main').getByText(newName).waitFor()
  await bensOtherPage.getByRole('link', count).waitFor({ state: 'detached' })
  await bensOtherPage.getByRole('link', { name }).waitFor()
  await heading(name, { at: bensPage })
  await page.getByRole('button', { name: 'Start video call in this room' }).waitFor()
  await expectSound(page, page.getByRole('main').locator('header'), 'chat header')

  await chooseOption('Rename the chat')
  // fill() replaces the whole text, so the old name doesn't have to be deleted first.
  await dialog.getByRole('textbox').and(page.locator(':focus')).fill(newName)
  await page.keyboard.press('Enter')
  await heading(newName)
  await bensMenu.getByRole('link', { name: newName }).waitFor()
  await heading(newName, { at: bensPage })

  await chooseOption('Delete the chat')
  await dialog.getByRole('button', { name: 'Confirm' }).press('Enter')
  await dialog.waitFor({ state: 'detached' })
  await expect.poll(() => new URL(page.url()).pathname).toBe('/')
  await bensMenu.getByRole('link', { name: newName }).waitFor({ state: 'detached' })
  // Ben still had the chat open, so he is told of its removal and taken to the start page without
  // doing anything.
  await bensPage.getByText(tenant.data.languageMap.err_removed!).waitFor()
  expect(new URL(bensPage.url()).pathname).toBe('/')
  await bensPage.context().close()
})

import type { Page } from 'playwright-core'
import { expect } from 'vitest'
import { openAs, openElsewhere } from '../member'
import { holdAnswer } from '../page'
import { expectProblems, test } from '../test'
import { drawWords } from '../writing'

test.for([
  { option: 'Delete this room', path: '/rooms/1/details', reason: 'room_not_found' },
  { option: 'Leave this room', path: '/rooms/4/details', reason: 'room_not_found' },
  { option: 'Delete the chat', path: '/rooms/101/chat', reason: 'err_removed' },
  { option: 'Leave the chat', path: '/rooms/105/chat', reason: 'err_removed' },
])(
  '$option leads home without an error, though the news come before the answer; other pages tell why',
  async ({ option, path, reason }, { browser, page, problems, random, server: { tenant } }) => {
    const { members, rooms, chats, languageMap } = tenant.data
    const [, ben, , dmitri] = members
    const [isDeletion, isChat] = [option.startsWith('Delete'), path.endsWith('chat')]
    const operation = isDeletion ? 'DeleteRoom' : 'LeaveRoom'
    const room = [...rooms, ...chats].find(({ id }) => path.startsWith(`/rooms/${id}/`))!
    const ids = [ben!.id, dmitri!.id]
    Object.assign(room, { ownerIds: ids, memberIds: ids, byGroup: undefined, isPrivate: isChat || !isDeletion })
    const refusal = drawWords(random, 2)
    const pathOf = (each: Page) => new URL(each.url()).pathname

    await openAs(page, tenant, ben!, path)
    const otherPage = await openElsewhere(browser, tenant, isDeletion ? dmitri! : ben!, path)
    await otherPage.getByRole('heading', { name: room.name }).first().waitFor()
    const dialog = page.getByRole('dialog')
    const confirm = () => dialog.getByRole('button', { name: 'Confirm' }).click()
    if (isChat) await page.getByRole('main').getByRole('button', { name: 'More', exact: true }).click()
    await page.getByRole(isChat ? 'menuitem' : 'button', { name: option }).click()

    tenant.reply(operation, { error: refusal, times: 1 })
    await confirm()
    await dialog.getByText(isChat ? `"${room.name}" has failed.` : refusal).waitFor()
    await expectProblems(problems, new RegExp(refusal))
    expect(pathOf(page)).toBe(path)

    const answer = await holdAnswer(page, operation)
    await confirm()
    await otherPage.getByText(languageMap[reason]!).waitFor()
    await expect.poll(() => pathOf(otherPage)).toBe('/')
    await page
      .getByRole('navigation', { name: 'Menu' })
      .getByRole('link', { name: room.name })
      .waitFor({ state: 'detached' })
    expect(pathOf(page)).toBe(path)
    answer()
    await dialog.waitFor({ state: 'detached' })
    await expect.poll(() => pathOf(page)).toBe('/')
    expect(await page.locator('[role=alert]:visible').allInnerTexts()).toEqual([])
    await otherPage.context().close()
  },
)

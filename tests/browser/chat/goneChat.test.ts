/*
 * A member loses access to a chat while a text stands in the field and a file is being uploaded.
 * The upload is held, so that the removal surely falls in between, and is let go only later. From
 * then on the text can be edited and copied but not sent, and the tenant must record no change.
 * Moving to another chat ends this state.
 */
import { expect } from 'vitest'
import { CREW_CHAT, chatOf } from '../chatting'
import { drawMember, openAs } from '../member'
import { forgiveProblems, test } from '../test'
import { asksToLeave, changesSince, copyAll } from '../unsent'
import { drawWords } from '../writing'

test('who is removed from a chat keeps what they were writing there, and a file on its way, until they go on', async ({
  page,
  random,
  problems,
  server: { tenant },
}) => {
  const { languageMap, chats } = tenant.data
  const [words, more, file] = [drawWords(random, 2), drawWords(random, 1), `${drawWords(random, 1)}.txt`]
  const member = drawMember(tenant, random, { id: 2 })
  await openAs(page, tenant, member, CREW_CHAT)
  const { field, message, sendFiles } = chatOf(page)
  const upload = page.locator('.toast-container').getByText(file)
  const release = tenant.hold(file)
  await field.fill(words)
  await sendFiles(file)
  await upload.waitFor()
  const remove = `mutation { removeMemberFromRoom(input: { roomId: 101, userId: ${member.id} }) { id } }`
  // Run in the name of the chat's first owner, past the page, which learns of it only from the
  // tenant.
  await tenant.execute({ query: remove }, chats.find(({ id }) => id === 101)!.ownerIds[0]!)
  const notice = page.getByRole('alert').filter({ hasText: languageMap.chat_stays_unsent })
  await notice.waitFor()

  // Counting begins after the removal, as that is a change itself.
  const sent = changesSince(tenant)
  // Puts the caret behind the words, so the new ones are appended. The Enter after them must
  // neither send nor break the line, which the exact comparison of the copied text shows.
  await field.press('End')
  await page.keyboard.type(more)
  await page.keyboard.press('Enter')
  expect(await copyAll(page)).toBe(words + more)
  expect(await page.getByRole('button', { name: 'Send' }).isDisabled()).toBe(true)
  expect(await asksToLeave(page)).toBe(false)
  // Only now can the upload finish. The page must tell that the file went nowhere, rather than
  // post it to the chat.
  release()
  await page.getByRole('alert').filter({ hasText: file }).waitFor()
  expect(sent()).toEqual([])
  expect(await message(words).count()).toBe(0)

  await page.getByRole('link', { name: 'Crew dinner' }).click()
  await page.getByRole('heading', { name: 'Crew dinner' }).waitFor()
  await notice.waitFor({ state: 'detached' })
  expect(await field.inputValue()).toBe('')
  // The way back leads to the lost chat, so the member has to end up on the start page instead.
  await page.goBack()
  await expect.poll(() => new URL(page.url()).pathname).toBe('/')
  forgiveProblems(problems, /Room Not found or unauthorized/)
})

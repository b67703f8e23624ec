/*
 * Takes Dmitri out of two rooms while he is on the calendar page, then leads him back to each. He
 * visits the first room and a post of the second beforehand, so both were on his screen before the
 * server changes. The first room then offers him to join. The post refuses what he wrote but
 * leaves the text for copying, and coming to it once more brings him home with the reason.
 */
import { expect } from 'vitest'
import { conversationOf } from '../conversation'
import { openAs } from '../member'
import { follow } from '../page'
import { forgiveProblems, test } from '../test'
import { asksToLeave, copyAll } from '../unsent'
import { drawWords } from '../writing'

test('who was removed from a room while looking elsewhere finds that out there, and keeps what they write in the meantime', async ({
  page,
  random,
  problems,
  server: { tenant },
}) => {
  const { members, posts, rooms, languageMap } = tenant.data
  const [, ben, , dmitri] = members
  const [room, closedRoom] = rooms.filter(({ type }) => type !== 'chat')
  for (const each of [room!, closedRoom!]) {
    each.ownerIds = [ben!.id]
    each.memberIds = [ben!.id, dmitri!.id]
    each.subscriberIds = [dmitri!.id]
    each.byGroup = undefined
  }
  closedRoom!.isPrivate = true
  // Drafts and deleted posts are passed over, because the post has to open for him while he is
  // still a member.
  const post = posts.find(({ roomId, draft, deleted }) => roomId === closedRoom!.id && !draft && !deleted)!
  const words = drawWords(random)
  const path = () => new URL(page.url()).pathname

  await openAs(page, tenant, dmitri!, `/rooms/${room!.id}`)
  const header = page.getByRole('heading', { name: room!.name, level: 1 }).first().locator('..')
  await header.getByRole('button', { name: 'Subscribed' }).waitFor()
  await follow(page, `/posts/${post.id}`)
  const { editor, thread, write } = conversationOf(page)
  await page.getByRole('textbox', { name: /^Type your comment/ }).waitFor()
  await follow(page, '/calendar')
  await expect.poll(path).toBe('/calendar')
  await editor.waitFor({ state: 'detached' })
  for (const { id } of [room!, closedRoom!])
    await tenant.execute(
      { query: `mutation { removeMemberFromRoom(input: { roomId: ${id}, userId: ${dmitri!.id} }) { id } }` },
      ben!.id,
    )

  await follow(page, `/rooms/${room!.id}`)
  await header.getByRole('button', { name: 'Join' }).waitFor()

  // Held before he goes to the post, so that the words are written while the server's answer is
  // still open.
  const answer = tenant.hold('GetPost')
  await follow(page, `/posts/${post.id}`)
  await write(words)
  answer()
  await thread.getByRole('alert').filter({ hasText: languageMap.comment_stays_unsent }).waitFor()
  await editor.click()
  expect(await copyAll(page)).toBe(words)
  // He is still at the post, and leaving the page raises no question although the words were not
  // sent.
  expect([path(), await asksToLeave(page)]).toEqual([`/posts/${post.id}`, false])

  await follow(page, '/calendar')
  await editor.waitFor({ state: 'detached' })
  await follow(page, `/posts/${post.id}`)
  await page.getByText(languageMap.err_removed!).first().waitFor()
  await expect.poll(path).toBe('/home')
  forgiveProblems(problems, /No such post|navigate for route/)
})

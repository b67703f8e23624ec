/*
 * Checks what the list of posts in one room shows: under filters, after news, after a lost
 * connection, after joining and on a phone. Most tests publish posts straight into the tenant and
 * then wait for their titles on the page. The titles are random, and the filter tests rely on
 * which of them share a folder or a word. Where order matters, a request is held or counted first,
 * so that a post comes at a known moment of the loading.
 */
import type { Page } from 'playwright-core'
import type { Tenant } from 'tenant/src/tenant'
import { publishPost } from 'tests/publishPost'
import { expect } from 'vitest'
import { openAs, openElsewhere } from '../member'
import { expectProblems, test } from '../test'

/** "Crew lounge", with the folders "Football" and "Choir" inside "Clubs". */
const roomId = 4
const [football, choir] = [7, 71]

/** Titles that no other run has. */
function drawTitles(random: () => number) {
  const word = `w${Math.floor(random() * 1e9)}`
  const title = (name: string) => `${name} ${Math.floor(random() * 1e9)}`
  return { word, both: title(`Both ${word}`), folderOnly: title('Folder only'), wordOnly: title(`Word only ${word}`) }
}
type Titles = ReturnType<typeof drawTitles>

/**
 * "Football" holds the first two posts and "Choir" the third: the folder hides wordOnly, the word
 * hides folderOnly, and the title with both passes either filter.
 */
async function publishAll(tenant: Tenant, { both, folderOnly, wordOnly }: Titles) {
  await publishPost(tenant, { roomId, folderId: football, title: both })
  await publishPost(tenant, { roomId, folderId: football, title: folderOnly })
  await publishPost(tenant, { roomId, folderId: choir, title: wordOnly })
}

const row = (page: Page, title: string) => page.getByRole('tabpanel').getByText(title)
const chooseFolder = async (page: Page, name: string) => {
  await page.getByRole('combobox', { name: 'Folder' }).click()
  await page.getByRole('option', { name }).click()
}
const filterBox = (page: Page) => page.getByRole('tabpanel').getByPlaceholder('Filter')

test('filters of a room stand in its address, and each is one step back', async ({
  page,
  browser,
  random,
  server: { tenant },
}) => {
  const ada = tenant.data.members[0]!
  const titles = drawTitles(random)
  await publishAll(tenant, titles)
  /** Which of the three rows a page shows. */
  const shown = async (at: Page) => {
    const { both, folderOnly, wordOnly } = titles
    const counts = await Promise.all([both, folderOnly, wordOnly].map((title) => row(at, title).count()))
    return counts.map(Boolean)
  }

  await openAs(page, tenant, ada, `/rooms/${roomId}`)
  await expect.poll(() => shown(page)).toEqual([true, true, true])
  await chooseFolder(page, 'Football')
  await expect.poll(() => shown(page)).toEqual([true, true, false])
  await filterBox(page).fill(titles.word)
  await expect.poll(() => shown(page)).toEqual([true, false, false])

  await page.reload()
  await expect.poll(() => shown(page)).toEqual([true, false, false])
  // Another browser context gets nothing but the address, so the filters it shows can't come from
  // the state of the first page.
  const second = await openElsewhere(browser, tenant, ada, page.url())
  await expect.poll(() => shown(second)).toEqual([true, false, false])
  await second.context().close()

  // One step takes back the whole word and leaves the folder; the next one takes back the folder.
  await page.goBack()
  await expect.poll(() => shown(page)).toEqual([true, true, false])
  expect(await filterBox(page).inputValue()).toBe('')
  await page.goBack()
  await expect.poll(() => shown(page)).toEqual([true, true, true])

  // Both filters are set again so that the way into another room has something to drop: its
  // address and its filter box must be empty.
  await chooseFolder(page, 'Football')
  await filterBox(page).fill(titles.word)
  await expect.poll(() => shown(page)).toEqual([true, false, false])
  await page.getByRole('navigation').getByText('Harbour news').click()
  await page.getByRole('heading', { name: 'Harbour news' }).first().waitFor()
  expect(new URL(page.url()).search).toBe('')
  expect(await filterBox(page).inputValue()).toBe('')
})

test('a room shows what came while it was filtered, or while the websocket was gone', async ({
  page,
  random,
  server: { tenant },
}) => {
  const { both, folderOnly, wordOnly } = drawTitles(random)
  await openAs(page, tenant, tenant.data.members[0]!, `/rooms/${roomId}`)
  await filterBox(page).waitFor()
  await chooseFolder(page, 'Football')
  // The filter has to be in the address before the post is published, or the post could still come
  // into the unfiltered list.
  await expect.poll(() => page.url()).toContain('folder=')
  // This post is in "Choir" and so stays out of the "Football" list. It has to be there once the
  // filter is taken back.
  await publishPost(tenant, { roomId, folderId: choir, title: wordOnly })
  await page.goBack()
  await row(page, wordOnly).waitFor()

  await publishPost(tenant, { roomId, title: both })
  await row(page, both).waitFor()
  // The post that follows is published when the sockets are gone, so the page has to catch up on
  // it by itself.
  tenant.dropSockets()
  await publishPost(tenant, { roomId, title: folderOnly })
  await row(page, folderOnly).waitFor()
})

test('a post that comes while its room is being opened is in the list', async ({
  page,
  random,
  server: { tenant },
}) => {
  const { both, wordOnly } = drawTitles(random)
  await publishPost(tenant, { roomId, title: both })
  await openAs(page, tenant, tenant.data.members[0]!, '/calendar')
  // Holds the room's own answer while its list is already asked for. The second post is published
  // in that gap, and the room opens only afterwards.
  const open = tenant.hold('GetRoomWithoutMembers')
  // Counted before the click, so that an earlier request for a list is not taken for the one of
  // this room.
  const asked = tenant.received('GetPostList').length
  await page.getByRole('navigation').getByText('Crew lounge').click()
  await expect.poll(() => tenant.received('GetPostList').length).toBeGreaterThan(asked)
  // Taken before the post is published: a higher number then shows that the page has reacted to
  // it.
  const counts = tenant.received('GetCountForRoom').length
  await publishPost(tenant, { roomId, title: wordOnly })
  await expect.poll(() => tenant.received('GetCountForRoom').length).toBeGreaterThan(counts) // the news are here
  open()
  await row(page, both).waitFor()
  await row(page, wordOnly).waitFor()
})

test('who joins a room sees its posts and is counted', async ({ page, random, server: { tenant } }) => {
  const { both } = drawTitles(random)
  await publishPost(tenant, { userId: 3, roomId: 2, title: both })
  await openAs(page, tenant, tenant.data.members[1]!, '/rooms/2')
  await page.getByText('Join this room to follow what is written here').waitFor()
  await page.getByRole('button', { name: 'Join' }).click()
  await row(page, both).waitFor()
  await page.getByRole('tab', { name: 'Members' }).click()
  // The number is read after joining and includes the new member.
  await page.getByText('Members of this room: 4').waitFor()
})

test('an open post stays when the list beside it fails', async ({ page, random, problems, server: { tenant } }) => {
  const { both, folderOnly, word } = drawTitles(random)
  const post = await publishPost(tenant, { roomId, title: both })
  await openAs(page, tenant, tenant.data.members[0]!, `/rooms/${roomId}`)
  await row(page, both).click()
  const open = page.getByRole('article').getByRole('heading', { name: both })
  await open.waitFor()

  // Holds what ends the latest failure. It is called after the loop, when the list may load again.
  let allow = () => {}
  // Two ways for the list to be asked for again: news of another post, and a word in the filter.
  // The open post and its address must outlast the failure of either.
  for (const [failure, act] of [
    ['reload', () => publishPost(tenant, { roomId, title: folderOnly })],
    ['keyword', () => filterBox(page).fill(word)],
  ] as const) {
    // Each round has its own message, so the alert of the first can't be taken for that of the
    // second.
    const message = `No ${failure} ${word}`
    allow = tenant.reply('GetPostList', { error: message })
    await act()
    await page.getByRole('alert').getByText(message).first().waitFor()
    expect(await open.isVisible()).toBe(true)
    expect(new URL(page.url()).pathname).toBe(`/rooms/${roomId}/posts/${post.id}`)
    await page.waitForTimeout(2500) // for as long the news of a post may ask for the list again
  }
  allow()
  await page.getByRole('button', { name: 'Try again' }).click()
  // The filter still holds the word, which is part of this title, so the row is there after the
  // new try.
  await row(page, both).waitFor()
  await expectProblems(problems, /No reload/, /No keyword/)
})

test('on a phone, a room opens with its page where it is set so, and leaves who returns to the list there', async ({
  page,
  server: { tenant },
}) => {
  const room = tenant.data.rooms.find(({ id }) => id === roomId)!
  // Spread first, so the other properties of the room stay and only its view on phones changes.
  room.typeSpecificProps = { ...room.typeSpecificProps, mobileView: 'dashboardPage' }
  await page.setViewportSize({ width: 390, height: 800 })
  await openAs(page, tenant, tenant.data.members[0]!, `/rooms/${roomId}`)
  await page.getByRole('heading', { name: 'About this room' }).waitFor()
  const back = page.getByRole('button', { name: 'Back to the list' })
  await back.click()
  // Without this button the list is showing. It has to stay so after the room changes, or the
  // reader would be thrown back to the page just left.
  await expect.poll(() => back.count()).toBe(0)
  await page.getByRole('button', { name: 'Subscribe' }).first().click() // changes the room
  await page.getByText('Subscribed to “Crew lounge”').waitFor()
  expect(await back.count()).toBe(0)

  // A full load, which would open the room's page again if the address did not name a tab.
  await page.goto(`/rooms/${roomId}/members`) // asks for that tab of the list
  await page.getByText(/^Members of this room: \d/).waitFor()
  expect(await back.count()).toBe(0)
})

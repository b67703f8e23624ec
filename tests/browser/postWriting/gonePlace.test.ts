/*
 * These tests take away the place of a draft, or the draft itself, while its author still has it
 * open, and check that no words get lost. Changes are made behind the page's back, by mutations
 * sent straight to the server or by writing to its data. Then the author keeps, publishes or
 * replaces the draft. Where the room or folder is gone, the drawer has to hold on to the words
 * until another place is chosen. Further tests cover a new sign-in, a form without a matching
 * field, a line that doesn't answer, and a draft without any place.
 */
import dayjs from 'dayjs'
import type { Page } from 'playwright-core'
import type { Tenant } from 'tenant/src/tenant'
import { expect } from 'vitest'
import { calendarOf } from '../events/calendar'
import { administratorOf, drawMember, openAs } from '../member'
import { endSession, follow, signIn } from '../page'
import { forgiveProblems, test } from '../test'
import { draftsOf, drawWords, writingOf } from '../writing'

/** A room of its own for each draft, since some go. */
function makeRoom({ data }: Tenant, name: string) {
  // The next free ids, one above the highest in use. Folder ids are counted across all rooms: with
  // folders up to 31 anywhere, the new one gets 32.
  const [room, folder] = [data.rooms, data.rooms.flatMap(({ folders }) => folders)].map(
    (list) => Math.max(...list.map(({ id }) => id)) + 1,
  )
  // Needs room 9 with at least one folder. The clone keeps the new room from sharing objects with
  // its model, and only the model's first folder is taken over, under its new id.
  const model = structuredClone(data.rooms.find(({ id }) => id === 9)!)
  data.rooms.push({ ...model, id: room!, name, folders: [{ ...model.folders[0]!, id: folder! }] })
  return { room: room!, folder: folder! }
}

/** What an administrator or the author does elsewhere while the draft stands in its drawer, with all its words saved. */
const changes = {
  'the room is deleted': ({ room }) => `deleteRoom(roomId: ${room}) { id }`,
  'the folder is deleted': ({ room, folder }) => `deleteFolder(input: { roomId: ${room}, folderId: ${folder} }) { id }`,
  'it is moved': ({ post }) => `updatePostDraft(input: { postId: ${post}, folderId: 28 }) { id }`,
  'it is discarded': ({ post }) => `deletePost(postId: ${post}) { id }`,
} satisfies Record<string, (ids: { room: number; folder: number; post: number }) => string>

const needsPlace = 'Choose a room and a folder first'

/** Whether the browser asks before the page is loaded anew. The answer is no. */
async function asksBeforeReload(page: Page) {
  // The wait has to start before the reload, or the event could be over by then. Dismissing keeps
  // the page and the draft in it, so the test can go on with both.
  const asked = page.waitForEvent('dialog')
  page.once('dialog', (question) => question.dismiss())
  await page.evaluate(() => location.reload())
  return (await asked).type() === 'beforeunload'
}

test.for(Object.entries(changes))(
  'no word of a draft is lost when %s',
  async ([name, change], { page, random, problems, server: { tenant } }) => {
    const [ada] = tenant.data.members
    // Read from the title: both deletions name a room or a folder, while "it is moved" and "it is
    // discarded" name neither. A new key with one of these words would take the branch for a place
    // that is gone.
    const isPlaceGone = name.includes('room') || name.includes('folder')
    const { newest } = draftsOf(tenant)
    const { begin, title, text, close, drawer, question, press, expectClosed, status } = writingOf(page)
    const lastPost = () => tenant.data.posts.at(-1)!
    await page.setViewportSize({ width: 1900, height: 1000 }) // the calendar has room beside the drawer
    await openAs(page, tenant, ada!)

    /** A saved draft to which that happens. */
    const write = async () => {
      const [roomName, heading, body] = [drawWords(random), drawWords(random), drawWords(random)]
      // A fresh room for each draft, because a change may have deleted the one before.
      const ids = makeRoom(tenant, roomName)
      await begin(roomName)
      await title.fill(heading)
      await text.pressSequentially(body)
      const words = { title: heading, body: `<p>${body}</p>` }
      // The change must hit a draft whose words have all been saved, so the save is awaited first.
      await expect.poll(newest).toEqual({ isDraft: true, ...words })
      const post = lastPost()
      const query = `mutation { ${change({ ...ids, post: post.id })} }`
      const author = name === 'the room is deleted' || name === 'the folder is deleted' ? administratorOf(tenant) : ada!
      // GraphQL reports a refused mutation in its result. Without this check the test could run on
      // with nothing changed.
      expect(await tenant.execute({ query }, author.id)).not.toHaveProperty('errors')
      return { words, post }
    }
    const choosePlace = async (room: string, folder: string) => {
      await drawer.getByRole('combobox', { name: 'Room' }).click()
      await drawer.getByRole('combobox', { name: 'Room' }).fill(room)
      await page.getByRole('option', { name: room }).click()
      await drawer.getByRole('combobox', { name: 'Folder' }).click()
      await page.getByRole('option', { name: folder }).click()
    }

    // First round: the draft is to be kept.
    const kept = await write()
    await close('Keep draft')
    if (isPlaceGone) {
      await question.getByText(needsPlace).waitFor()
      // Cancelling returns to the drawer, where the notice about the deletion must stand and a
      // reload must still ask. Once a new place is chosen, the same words are saved again and
      // closing goes through.
      await question.getByRole('button', { name: 'Cancel' }).click()
      await status.getByText('has been deleted').waitFor()
      const schedule = drawer.getByRole('button', { name: 'Schedule', exact: true })
      expect(await schedule.count(), 'whoever has just tried that has the focus there').toBe(1)
      expect(await drawer.getByText('is public').count(), 'of no room').toBe(0)
      expect(await asksBeforeReload(page)).toBe(true)
      await choosePlace('Crew lounge', 'Clubs')
      await expect.poll(newest).toEqual({ isDraft: true, ...kept.words })
      await close('Keep draft')
    }
    await expectClosed()
    // This holds for the discarded draft as well: whoever chooses to keep it has a draft with the
    // same words again.
    expect(newest()).toEqual({ isDraft: true, ...kept.words })

    // Second round: the draft is to be published. Without a place the first press only asks for
    // one, and after a move it only tells of the change, so both need a second press. A draft
    // discarded elsewhere goes out at the first.
    const published = await write()
    await press('Publish')
    if (isPlaceGone) {
      await page.getByText(needsPlace).waitFor()
      await choosePlace('Crew lounge', 'Clubs')
      await press('Publish')
    } else if (name === 'it is moved') {
      await page.getByText('changed at another device').waitFor()
      await press('Publish')
    }
    await expectClosed()
    expect(newest()).toEqual({ isDraft: false, ...published.words })

    await follow(page, '/home') // whoever writes over a room writes for that
    // Third round: the draft is left open while its author begins something else, an event in the
    // calendar.
    const left = await write()
    await follow(page, '/rooms/4?page=events')
    forgiveProblems(problems, /appRouter.navigate/)
    // The first two days of the week around the 8th. Whichever weekday a week begins with, its
    // start falls between the 2nd and the 8th, so both days lie in the current month. If the 8th
    // is the last day of its week, they are the 2nd and the 3rd.
    const [first, second] = [0, 1].map((days) =>
      calendarOf(page).cell(dayjs().date(8).startOf('week').add(days, 'day')),
    )
    await page.getByRole('switch', { name: 'Enable event creation on drag' }).press('Space') // the drawer covers it
    await first!.dragTo(second!)
    await page.getByRole('button', { name: 'Yes, create new event', exact: true }).click()
    // A draft without a place can't be put aside, so the new event has to wait and the old title
    // stays. Otherwise the event takes over the drawer: the moved draft remains a draft, and the
    // discarded one stays discarded, since this time nobody asked to keep it.
    if (isPlaceGone) {
      const warning = page.getByRole('dialog').filter({ hasText: needsPlace })
      await warning.getByRole('button', { name: 'Cancel' }).click()
      expect(await title.inputValue()).toBe(left.words.title)
    } else {
      await expect.poll(() => title.inputValue()).toBe('New Event')
      expect(newest(), 'nobody brings it back').toEqual({ isDraft: name === 'it is moved', ...left.words })
    }
  },
)

test.for(['the room is deleted', 'the folder is deleted'] as const)(
  'a saved draft is in view after the next sign-in, though %s since, and goes out from another place',
  async (name, { page, look, random, problems, server: { tenant } }) => {
    const ada = drawMember(tenant, random, { id: tenant.data.members[0]!.id })
    const { newest } = draftsOf(tenant)
    const { begin, title, text, drawer, press, expectClosed, status } = writingOf(page)
    const [roomName, heading, body] = [drawWords(random), drawWords(random), drawWords(random)]
    const ids = makeRoom(tenant, roomName)
    await openAs(page, tenant, ada)
    await begin(roomName)
    await title.fill(heading)
    await text.pressSequentially(body)
    const words = { title: heading, body: `<p>${body}</p>` }
    await expect.poll(newest).toEqual({ isDraft: true, ...words })
    // The page itself has to know of the save, not just the server, before the place is deleted
    // and the session ends.
    await status.getByText('Draft saved').waitFor()
    const query = `mutation { ${changes[name]({ ...ids, post: tenant.data.posts.at(-1)!.id })} }`
    expect(await tenant.execute({ query }, administratorOf(tenant).id)).not.toHaveProperty('errors')
    await endSession(tenant, look, ada, page)
    await signIn(page, look, ada)

    await status.getByText('has been deleted').waitFor()
    // The author hasn't opened anything since signing in, so the drawer must have come back with
    // its words by itself.
    await expect.poll(() => title.inputValue()).toBe(heading)
    await expect.poll(() => text.innerText()).toBe(body)
    await drawer.getByRole('combobox', { name: 'Room' }).fill('Crew lounge')
    await page.getByRole('option', { name: 'Crew lounge' }).click()
    await drawer.getByRole('combobox', { name: 'Folder' }).click()
    await page.getByRole('option', { name: 'Clubs' }).click()
    await press('Publish')
    await expectClosed()
    expect(newest()).toEqual({ isDraft: false, ...words })
    // Publishing from another place must not leave a second post with the same heading beside the
    // first.
    expect(tenant.data.posts.filter(({ content, deleted }) => content.title === heading && !deleted)).toHaveLength(1)
    forgiveProblems(problems, /Not signed in/)
  },
)

test('words that the next form has no field for stay in view, and their author decides what becomes of them', async ({
  page,
  random,
  server: { tenant },
}) => {
  const { newest } = draftsOf(tenant)
  const { begin, title, text, field, close, drawer, question, press, expectClosed, status } = writingOf(page)
  const [heading, body, ship] = [drawWords(random), drawWords(random), drawWords(random)]
  await openAs(page, tenant, tenant.data.members[0]!)
  await begin('Dockyard', 'Inspections')
  await title.fill(heading)
  await text.pressSequentially(body)
  await field('Ship').fill(ship)
  // `newest` tells only the title and the body, so the saved ship is read from the post itself.
  await expect.poll(() => tenant.data.posts.at(-1)!.content.form.ship?.value).toBe(ship)
  const query = 'mutation { deleteFolder(input: { roomId: 8, folderId: 26 }) { id } }'
  await tenant.execute({ query }, administratorOf(tenant).id)
  await close('Keep draft')
  await question.getByText(needsPlace).waitFor()
  await question.getByRole('button', { name: 'Cancel' }).click()

  const room = drawer.getByRole('combobox', { name: 'Room', exact: true })
  await room.click()
  await room.fill('Dockyard')
  // Only the room is chosen again. The notice must go, yet the ship has to stay in view although
  // the form that now applies has no field for it.
  await page.getByRole('option', { name: 'Dockyard' }).click()
  const words = { title: heading, body: `<p>${body}</p>` }
  await expect.poll(newest).toEqual({ isDraft: true, ...words })
  await status.getByText('has been deleted').waitFor({ state: 'detached' })
  expect(await field('Ship').inputValue()).toBe(ship)
  // The words are saved except for the ship, which has nowhere to go. Closing therefore has to
  // ask, and Cancel leaves it in view.
  await close('Keep draft')
  await question.getByText('no field for “Ship').waitFor()
  await question.getByRole('button', { name: 'Cancel' }).click()
  // The first press only warns that something will be left out and keeps the ship on the screen.
  // The second press is the author's consent.
  await press('Publish')
  await drawer.getByText('Publish again').first().waitFor()
  expect(await field('Ship').inputValue()).toBe(ship)
  await press('Publish')
  await expectClosed()
  expect(newest()).toEqual({ isDraft: false, ...words })
})

test('a saved draft is kept on a line that doesn’t answer', async ({ page, random, server: { tenant } }) => {
  const { newest } = draftsOf(tenant)
  const { begin, title, close, expectClosed } = writingOf(page)
  const heading = drawWords(random)
  await openAs(page, tenant, tenant.data.members[0]!)
  await begin('Lost and found')
  await title.fill(heading)
  await expect.poll(newest).toMatchObject({ isDraft: true, title: heading })
  // Held until the drawer has closed: if closing waited for this reply, `expectClosed` would fail.
  const release = tenant.hold('GetPost')
  await close('Keep draft')
  await expectClosed()
  release()
  expect(newest()).toMatchObject({ isDraft: true, title: heading })
})

test('a draft that lies nowhere opens with its words, and is published once it has a place', async ({
  page,
  random,
  server: { tenant },
}) => {
  const { newest } = draftsOf(tenant)
  const { begin, open, title, text, drawer, press, expectClosed } = writingOf(page)
  const [heading, body] = [drawWords(random), drawWords(random)]
  await openAs(page, tenant, tenant.data.members[0]!)
  await begin('Crew lounge', 'Clubs')
  await title.fill(heading)
  await text.pressSequentially(body)
  const words = { title: heading, body: `<p>${body}</p>` }
  await expect.poll(newest).toEqual({ isDraft: true, ...words })
  // Changes the server's own record and keeps a reference to it. The check of `folderId` at the
  // end therefore shows that this very post got the new place, and not a copy of it.
  const post = Object.assign(tenant.data.posts.at(-1)!, { roomId: 0, folderId: 0 })
  await open(heading)
  await expect.poll(() => text.innerText()).toBe(body)
  await press('Publish')
  await page.getByText(needsPlace).waitFor()
  await drawer.getByRole('button', { name: 'Change Room' }).click()
  await page.getByRole('dialog').getByRole('combobox', { name: 'Room' }).fill('Crew lounge')
  await page.getByRole('option', { name: 'Crew lounge' }).click()
  await page.getByRole('dialog').getByRole('combobox', { name: 'Folder' }).click()
  await page.getByRole('option', { name: 'Football' }).click()
  await press('Publish')
  await expectClosed()
  expect(newest()).toEqual({ isDraft: false, ...words })
  expect(post.folderId).toBe(7)
})

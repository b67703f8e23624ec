/*
 * Plays a race for the last seat of an event. Ben presses Attending while the server's answer to
 * him is held back, Eva is then written into the one seat, and the answer is let go. The rows of
 * the table differ in what Ben does on the page in between, and in how he learns of the refusal:
 * in the post itself, by a toast, or no more once he has signed out.
 */
import type { Page } from 'playwright-core'
import { publishPost } from 'tests/publishPost'
import { expect } from 'vitest'
import { openAs } from '../member'
import { follow, setHidden, signOut } from '../page'
import { expectProblems, forgiveProblems, test } from '../test'
import { drawWords } from '../writing'
import { clearCalendars } from './calendar'

const [ADA, BEN, EVA] = [1, 2, 3]
const phone = { width: 390, height: 844 }
const isFull = 'This event is full.'

const openDialog = async (page: Page, title: string) => {
  await follow(page, '/calendar')
  await page.getByRole('main').getByRole('button', { name: title }).filter({ visible: true }).first().click()
  await page.getByRole('dialog').getByText(title).first().waitFor()
}

test.for<
  [
    string,
    (page: Page, path: string, title: string) => Promise<unknown>,
    { told: 'there' | 'by a toast' | 'no more'; size?: typeof phone },
  ]
>([
  ['stays there', async () => {}, { told: 'there' }],
  ['opens another post', (page) => follow(page, '/posts/1'), { told: 'by a toast' }],
  [
    'opens another post, and the event again',
    async (page, path) => {
      // Waiting for the other post's heading makes sure that the event has really been left before
      // the page goes back to it.
      await follow(page, '/posts/1')
      await page.getByRole('heading', { name: 'Winter timetable' }).waitFor()
      await follow(page, path)
    },
    { told: 'there' },
  ],
  [
    'opens it from another list',
    async (page, path) => {
      await follow(page, `/bookmarks/0${path}`)
      await page.getByRole('group', { name: 'Are you coming?' }).waitFor()
    },
    { told: 'there' },
  ],
  ['opens it in a dialog over another screen', (page, _, title) => openDialog(page, title), { told: 'there' }],
  [
    'goes back to the list on a phone',
    (page) => page.getByRole('banner').getByRole('button', { name: 'Back to the list' }).click(),
    { told: 'by a toast', size: phone },
  ],
  [
    'opens another post and then another app',
    async (page) => {
      await follow(page, '/posts/1')
      await setHidden(page, true)
    },
    { told: 'by a toast' },
  ],
  [
    'opens another post and signs out',
    async (page) => {
      await follow(page, '/posts/1')
      await signOut(page)
      await page.getByText('Signing out...').waitFor()
    },
    { told: 'no more' },
  ],
])(
  'who has signed up for the last seat when somebody else gets it, and %s',
  async ([way, leave, { told, size }], { page, look, problems, random, server: { tenant } }) => {
    const { data } = tenant
    clearCalendars(tenant)
    const { folderId, content } = data.posts.find((post) => post.roomId === 4 && post.content.form.event_datetime)!
    // Unix seconds, five minutes ahead, so that the event has not begun while the test runs.
    const start_datetime = Math.floor(Date.now() / 1000) + 300
    const event_datetime = { ...(content.form.event_datetime!.value as object), start_datetime, end_datetime: null }
    const words = drawWords(random, 2)
    // The title is stored with an entity, but the steps and the toast expect a plain "&", so a
    // title that is shown still escaped fails.
    const title = `${words} &amp; more`
    const form = { event_datetime, viewer_input: { max_responses: 1 } }
    const event = await publishPost(tenant, { userId: ADA, folderId, title, form })
    event.answers = {}

    if (size) await page.setViewportSize(size)
    await openAs(page, tenant, data.members.find(({ id }) => id === BEN)!, `/posts/${event.id}`)
    const post = page.getByRole('article').filter({ hasText: words }).first()
    // The hold has to be in place before the click, or the answer could arrive before Ben has
    // moved on.
    const answer = tenant.hold('setViewerInput')
    const attend = post.getByRole('button', { name: 'Attending', exact: true }).first()
    await attend.click()
    // The button shows as pressed although the server's answer is still held, so Ben leaves
    // believing that he has the seat.
    await expect.poll(() => attend.getAttribute('aria-pressed')).toBe('true')
    await leave(page, `/posts/${event.id}`, `${words} & more`)
    // With max_responses at 1 this entry fills the event, so it must be there before the held
    // answer is let go.
    event.answers = { [EVA]: { response: 'Attending', checkedIn: false } }
    answer()

    const alert = page.getByRole('alert')
    if (told === 'there') {
      await post.getByText(isFull).waitFor()
      // A count does not wait, so it comes after the text in the post has appeared.
      expect(await alert.count(), way).toBe(0)
    } else if (told === 'by a toast') {
      await alert.waitFor()
      expect(await alert.innerText()).toContain(`${words} & more\n${isFull}`)
      expect(await alert.count(), way).toBe(1)
    } else {
      await page.getByRole('button', { name: look.phrases.log_in }).waitFor()
      // This also passes at once if no toast is there; one that still stands gets two seconds to
      // go.
      await alert.waitFor({ state: 'detached', timeout: 2000 })
      forgiveProblems(problems, /Not signed in/) // what is read anew after the answer may come later than the sign-out
    }
    await expectProblems(problems, /No seat is left/)
    forgiveProblems(problems, /appRouter.navigate/)
  },
)

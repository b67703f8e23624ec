/*
 * Checks that a refused message and a half-typed one outlive the page they were written on, but
 * neither their sending nor a change of member. The same test runs once for each entry of a table,
 * which opens the chat and hands back ways to end the page and to sign in somebody else. Hiding
 * the page is what makes the app store the unsent words, so the test hides it before each end.
 * Each new page takes the place of the old one in a variable that later steps read.
 */
import type { BrowserContext, Page } from 'playwright-core'
import type { Tenant } from 'tenant/src/tenant'
import { expect } from 'vitest'
import { CREW_CHAT, chatOf } from '../chatting'
import type { Look } from '../look'
import { drawMember, openAs, storedBy } from '../member'
import { profileButton, setHidden, signIn, watchQuestions } from '../page'
import { installPhoneShell } from '../session/phoneShell'
import { expectProblems, forgiveProblems, test } from '../test'
import { drawWords } from '../writing'

type Member = Tenant['data']['members'][number]

interface Place {
  context: BrowserContext
  page: Page
  tenant: Tenant
  look: Look
}

/** Each opens the crew's chat. `openAgain` ends the page and begins anew, `enter` signs somebody in after that. */
const places = {
  async browser({ page, tenant, look }: Place, member: Member) {
    await openAs(page, tenant, member, CREW_CHAT)
    watchQuestions(page)
    return {
      async openAgain() {
        await page.reload()
        return page
      },
      enter: (other: Member) => signIn(page, look, other),
    }
  },
  async 'phone shell'({ context, page, tenant }: Place, member: Member) {
    // Each call opens a new session for the member and puts its keys in the link, so a link made
    // after a revoked session works again.
    const linkTo = (path: string, { id }: Member) =>
      `combrevantoall://${path}?${new URLSearchParams({ ...tenant.sessions.open(id), vapMainUrl: tenant.data.origin })}`
    await context.route('https://content.*/logos/*', (route) => route.fulfill({ contentType: 'image/png', body: '' }))
    // Has to come before the first page loads. It is installed on the context, so pages opened
    // later get it too.
    await installPhoneShell(context, 'com.brevanto.all', linkTo(CREW_CHAT, member))
    await page.goto('/')
    // The page in use, shared by both functions below: openAgain replaces it, and enter then signs
    // in on the new one.
    let last = page
    return {
      async openAgain() {
        await last.close()
        // A new page in the same context finds the storage of the closed one, as an app does when
        // it starts again.
        last = await context.newPage()
        await last.goto('/')
        return last
      },
      async enter(other: Member) {
        // The link is handed over only when the login screen is there, so the app has given up the
        // former session by then.
        await last.getByText('Log In').waitFor()
        await last.evaluate((link) => window.handleOpenURL?.(link), linkTo('/', other))
        await profileButton(last, other).waitFor()
      },
    }
  },
}

test.for(Object.entries(places))(
  'where a %s ends a hidden page, all unsent words of a chat are there again, until they are sent',
  async ([, open], { context, page: first, look, random, problems, server: { tenant } }) => {
    const [half, refused, refusal] = [drawWords(random, 2), drawWords(random, 2), drawWords(random, 2)]
    const member = drawMember(tenant, random, { id: 1 })
    const { openAgain, enter } = await open({ context, page: first, tenant, look }, member)
    // The order matters: the refused text goes through the same field, so the half text can be
    // filled in only after Retry shows that the first has failed. Hiding comes last, to have both
    // stored.
    const writeBoth = async (page: Page) => {
      const { field, write } = chatOf(page)
      tenant.reply('SendChatMessage', { error: refusal, times: 1 })
      await write(refused)
      await page.getByRole('button', { name: 'Retry' }).waitFor()
      await field.fill(half)
      await setHidden(page, true)
    }

    await writeBoth(first)
    await expectProblems(problems, new RegExp(refusal))
    expect(await storedBy(first)).toContain(half)
    await setHidden(first, false)
    expect(await storedBy(first), 'it would come back after it was sent').not.toContain(half)
    await setHidden(first, true)

    let page = await openAgain()
    // Reads the variable at each call, so it also works on the pages that replace this one.
    const openChat = () => page.getByRole('link', { name: tenant.data.chats[0]!.name }).click()
    await openChat()
    const retry = page.getByRole('button', { name: 'Retry' })
    const { field, message } = chatOf(page)
    // The refusal was set for one time only, so this second attempt gets through.
    await retry.click()
    await retry.waitFor({ state: 'detached' })
    expect(await field.inputValue()).toBe(half)
    await field.press('Enter')
    // the phone is put away at once, and the message arrives meanwhile
    await setHidden(page, true)
    await message(half).locator('[data-is-waiting]').waitFor({ state: 'detached' })
    await expect.poll(() => storedBy(page)).not.toContain(half)

    page = await openAgain()
    await openChat()
    await chatOf(page).message(half).waitFor()
    expect(await chatOf(page).field.inputValue()).toBe('')
    expect(await page.getByRole('button', { name: 'Retry' }).count()).toBe(0)

    // Now the words are left behind by a member whose session ends, and the next to sign in on
    // this device must not find them.
    await writeBoth(page)
    tenant.sessions.revoke(member.id)
    page = await openAgain()
    await enter(drawMember(tenant, random, { id: 2 }))
    expect(await storedBy(page)).not.toContain(half)
    await openChat()
    // This is the copy that was sent by Retry earlier. Once it shows, the chat has been read, and
    // the empty field below means something.
    await chatOf(page).message(refused).waitFor()
    expect(await chatOf(page).field.inputValue()).toBe('')
    forgiveProblems(problems, new RegExp(`${refusal}|Not signed in|401`))
  },
)

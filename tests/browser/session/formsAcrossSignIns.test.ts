import type { Locator, Page } from 'playwright-core'
import { expect } from 'vitest'
import { drawLook } from '../look'
import { administratorOf, openAs, storedBy } from '../member'
import { endSession, profileButton, signIn, signOut } from '../page'
import { expectProblems, forgiveProblems, test } from '../test'
import { drawWords } from '../writing'

interface Edit {
  path: string
  /** Leads from the page to the form, where it isn't there at once. */
  open?: (page: Page) => Promise<void>
  /** It opens by itself after the next sign-in. */
  isReopened?: boolean
  written: string
  field: (page: Page) => Locator
  /** What a colleague saves while the writer is away, and where the form shows it. */
  saveElsewhere: () => void
  findTheirs: (page: Page) => Promise<unknown>
}

const textbox = (name: string) => (page: Page) => page.getByRole('textbox', { name, exact: true })
const press = (name: string) => (page: Page) => page.getByRole('button', { name, exact: true }).first().click()
const findValue = (name: string, value: string) => (page: Page) =>
  expect.poll(() => textbox(name)(page).inputValue()).toBe(value)

test('what an administrator writes in five tabs as the session ends is in each form after one sign-in, over what others have saved', {
  timeout: 180_000,
}, async ({ context, page, look, random, problems, server: { tenant } }) => {
  const { rooms, forms, plugins, appSettings } = tenant.data
  const admin = administratorOf(tenant)
  const draw = () => drawWords(random, 2)
  const drawColor = () => drawLook(random).color.toUpperCase()
  const [room, form] = [rooms[0]!, forms.find(({ name }) => name === 'Discussion')!]
  room.ownerIds = [admin.id]
  const linkName = draw()
  const link = Object.assign(plugins.find(({ type }) => type === 'MenuLink')!, { label: linkName })
  const homePage = plugins.find(({ type }) => type === 'HomePage')!
  homePage.active = true
  const [about, description, address] = [draw(), draw(), `https://${drawWords(random, 1)}.example`]
  const theirColor = drawColor()

  const edits: Edit[] = [
    {
      path: '/rooms/1',
      open: press('Room settings'),
      isReopened: true,
      written: draw(),
      field: textbox('Room name'),
      saveElsewhere: () => Object.assign(room.typeSpecificProps!, { roomDetails: `<p>${about}</p>` }),
      findTheirs: (page) => page.locator('[role=textbox][contenteditable]', { hasText: about }).waitFor(),
    },
    {
      path: `/forms/${form.id}`,
      written: draw(),
      field: textbox('Form name'),
      saveElsewhere: () => Object.assign(form, { description }),
      findTheirs: findValue('Form description', description),
    },
    {
      path: '/plugin-manager',
      open: press(`Edit: ${linkName}`),
      written: draw(),
      field: textbox('Custom label'),
      saveElsewhere: () => Object.assign(link, { options: { ...Object(link.options), url: address } }),
      async findTheirs(page) {
        await page.getByRole('switch', { name: 'Show more' }).click()
        await findValue('Link URL', address)(page)
      },
    },
    {
      path: '/branding/homepage',
      written: drawColor(),
      field: textbox('Background'),
      saveElsewhere: () => Object(homePage.options).content.push({ type: 'banner', id: 'theirs', props: {} }),
      findTheirs: (page) =>
        expect.poll(() => page.getByRole('group', { name: 'Site banner', exact: true }).count()).toBe(2),
    },
    {
      path: '/branding/theme',
      open: (page) => page.getByRole('checkbox', { name: 'Give the menu its own colors' }).check(),
      written: drawColor(),
      field: textbox('Background'),
      saveElsewhere: () => Object.assign(appSettings, { theme_color_a: theirColor }),
      findTheirs: findValue('Primary color', theirColor),
    },
  ]
  const tabs = [page, ...(await Promise.all(edits.slice(1).map(() => context.newPage())))]
  await openAs(page, tenant, admin, edits[0]!.path)
  await Promise.all(edits.map(({ path }, index) => index && tabs[index]!.goto(path)))
  for (const [index, { open, written, field }] of edits.entries()) {
    const tab = tabs[index]!
    await open?.(tab)
    await field(tab).fill(written)
  }
  const { username, password } = admin
  await endSession(tenant, look, admin, ...tabs)
  for (const [index, { written, saveElsewhere }] of edits.entries()) {
    const kept = await storedBy(tabs[index]!)
    expect(kept).toContain(written)
    for (const secret of [username, password]) expect(kept).not.toContain(secret)
    saveElsewhere()
  }

  await signIn(page, look, admin)
  for (const [index, { open, isReopened, written, field, findTheirs }] of edits.entries()) {
    const tab = tabs[index]!
    await profileButton(tab, admin).waitFor()
    if (!isReopened) await open?.(tab)
    await expect.poll(() => field(tab).inputValue(), { message: field(tab).toString() }).toBe(written)
    await findTheirs(tab)
    await field(tab).click() // browsers ask only those who have used a page
  }
  await press('Save')(page)
  await expect
    .poll(() => room)
    .toMatchObject({ name: edits[0]!.written, typeSpecificProps: { roomDetails: `<p>${about}</p>` } })

  // the other tabs go with a sign-out, after the browser's question, and leave nothing behind
  await page.getByRole('button', { name: 'Save', exact: true }).waitFor({ state: 'detached' })
  const others = tabs.slice(1)
  const asked = new Set<Page>()
  for (const tab of others) tab.on('dialog', () => asked.add(tab))
  await signOut(page)
  for (const [index, tab] of others.entries()) {
    await tab.getByRole('button', { name: look.phrases.log_in }).waitFor()
    expect(await storedBy(tab)).not.toContain(edits[index + 1]!.written)
  }
  expect(asked.size).toBe(others.length)
  await expectProblems(problems, /Not signed in/)
  forgiveProblems(problems, /Not signed in|WebSocket/)
})

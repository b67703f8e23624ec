/*
 * Runs every kind of creation in a table through the same fault: the request is sent, its answer
 * is lost, and the administrator sends again. An entry of the table says where to go, what to fill
 * in, how to send and what shows that work goes on; the loop at the end does the rest. The proof
 * is the server's own list, which has to grow by exactly one. All cases share one page, so each
 * has to leave it without an open dialog.
 */
import type { Page } from 'playwright-core'
import { expect } from 'vitest'
import { breakLine } from '../breakLine'
import { administratorOf, openAs } from '../member'
import { follow } from '../page'
import { forgiveProblems, test } from '../test'
import { drawWords } from '../writing'

// The eleven cases run one after another in a single test, hence a limit of four minutes.
test('whatever an administrator makes is there once, and goes on, although the line breaks before its answer', {
  timeout: 240_000,
}, async ({ page, random, problems, server: { tenant } }) => {
  const { data } = tenant
  await openAs(page, tenant, administratorOf(tenant))
  const dialog = page.getByRole('dialog')
  const main = page.getByRole('main')
  // The place only needs `getByRole`, so the whole page, a dialog or the drawer will do.
  const press = (name: string, place: Pick<Page, 'getByRole'> = page) =>
    place.getByRole('button', { name, exact: true }).click()
  const fill = (label: string, text: string, place: Pick<Page, 'getByRole'> = dialog) =>
    place.getByRole('textbox', { name: label, exact: true }).fill(text)
  // The data set case at the end needs a form with this field, whose details it opens.
  const form = data.forms.find(({ fields }) => fields.some(({ name }) => name === 'harbours'))!
  const drawer = page.locator('#right-drawer')

  // `list` is a function because the length is needed twice, before and after, and must be read
  // from the data at that moment. Where `goOn` is left out, the drawn name has to appear in the
  // main part of the page.
  const cases = [
    {
      operation: 'CreateNewsletter',
      path: '/newsletter',
      list: () => data.newsletters,
      // Nothing is named here, so the drawn name goes unused and `goOn` looks for the title that a
      // new newsletter starts with.
      write: () => press('Add new newsletter'),
      send: () => press('Create newsletter', dialog),
      goOn: () => main.getByRole('group', { name: 'New weekly digest' }).waitFor(),
    },
    {
      operation: 'CreatePlugin',
      path: '/branding/homepage',
      list: () => data.plugins,
      async write() {
        await press('Create new Homepage')
        await press('Create empty')
      },
      send: () => press('Create plugin', dialog),
      goOn: () => main.getByText('Nothing on this page yet').waitFor(),
    },
    {
      operation: 'CreateBadge',
      path: '/badges',
      list: () => data.badges,
      async write(name: string) {
        await press('New badge')
        await fill('Name', name)
      },
      send: () => press('Save', dialog),
    },
    {
      operation: 'createCollection',
      path: '/collections',
      list: () => data.collections,
      async write(name: string) {
        await press('New collection')
        await fill('Name', name, main)
      },
      send: () => press('Save', main),
    },
    {
      operation: 'CopyForm',
      path: '/forms',
      list: () => data.forms,
      async write(name: string) {
        await press('New form')
        await press('Start from “Discussion”')
        await fill('Name', name)
      },
      send: () => press('Create', dialog),
    },
    {
      operation: 'CreateGroup',
      path: '/membermanagement#group-management',
      list: () => data.groups,
      async write(name: string) {
        await press('Create group')
        await fill('Group name', name)
      },
      send: () => press('Save group', dialog),
    },
    {
      operation: 'CloneGroup',
      path: '/membermanagement#group-management',
      list: () => data.groups,
      async write(name: string) {
        // Looked up when the case runs, not when the table is built, so it takes in the groups
        // that earlier cases have made.
        const newest = data.groups.at(-1)!
        await page.getByText(`${newest.name} (ID:${newest.id})`).click()
        await press('Clone group')
        await fill('Name', name)
        await dialog.getByRole('checkbox').first().check()
      },
      send: () => press('Confirm', dialog),
    },
    {
      operation: 'SendUserInvites',
      path: '/',
      // Other mail may lie in the outbox too, so invitations alone are counted.
      list: () => data.outbox.filter(({ kind }) => kind === 'invitation'),
      async write(name: string) {
        await press('Invite people', page.getByRole('banner'))
        await fill('Email address', `${name.replaceAll(' ', '.')}@new.example`, drawer)
      },
      send: () => press('Send invitations', drawer),
      goOn: () => page.getByText('Your invitations are on their way').waitFor(),
    },
    {
      operation: 'CreateChatRoom',
      path: '/',
      list: () => data.chats,
      async write(name: string) {
        await page.getByRole('button', { name: /^Create a chat/ }).click()
        await dialog.getByRole('textbox').fill(name)
      },
      send: () => press('Confirm', dialog),
      goOn: (name: string) => page.getByRole('heading', { name, level: 1 }).waitFor(),
    },
    {
      operation: 'CreateRoom',
      path: '/',
      list: () => data.rooms,
      async write(name: string) {
        await page
          .getByRole('button', { name: /^Create a room/ })
          .first()
          .click()
        await dialog.getByRole('radio', { name: 'Group Tasks' }).check()
        await press('Continue', dialog)
        await fill('Room name', name)
        // With the press before the name, that makes four in all to reach the last step, where
        // Save is.
        for (let step = 0; step < 3; step++) await press('Continue', dialog)
      },
      send: () => press('Save', dialog),
      goOn: (name: string) => main.getByRole('heading', { name }).first().waitFor(),
    },
    {
      operation: 'CreateDataSet',
      path: `/forms/${form.id}`,
      list: () => data.dataSets,
      async write(name: string) {
        await press('Details of harbours')
        const picker = main.getByRole('combobox', { name: 'Data set' })
        await picker.press('Backspace')
        await picker.fill(name)
        await picker.press('Enter')
      },
      send: () => press('Confirm', dialog),
      // This dialog stays open after the creation and shows the new data set. It has to be closed
      // here, since the loop expects none to be left.
      async goOn(name: string) {
        await expect.poll(() => dialog.getByRole('textbox', { name: 'Name' }).inputValue()).toBe(name)
        await press('Close', dialog)
      },
    },
  ]
  const findInList = (name: string) => main.getByText(name).first().waitFor()
  for (const { operation, path, list, write, send, goOn = findInList } of cases) {
    // Counted before anything is written, so that both attempts to send fall between the two
    // counts.
    const { length } = list()
    const name = drawWords(random, 2)
    await follow(page, path)
    await write(name)
    // The line is broken for this operation after the form has been filled in and before it is
    // sent. The function that comes back mends it.
    const mend = await breakLine(page, operation, true)
    await send()
    const doubt = page.getByText(/isn’t clear yet/)
    // The page has to admit that it doesn't know the outcome. Only then is the line mended, or the
    // second attempt could overtake the first.
    await doubt.first().waitFor()
    await mend()
    // The same button with the same contents: the server has to recognise the creation it already
    // made.
    await send()
    await goOn(name)
    await doubt.waitFor({ state: 'detached' })
    await expect.poll(() => dialog.count(), { message: operation }).toBe(0)
    // With three entries before there must be four now. Five would mean that the second attempt
    // made another one, three that neither was kept.
    expect(list(), operation).toHaveLength(length + 1)
  }
  forgiveProblems(problems, /appRouter.navigate|ERR_FAILED|Failed to fetch|isn’t clear yet/)
})

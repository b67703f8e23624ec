import type { Page } from 'playwright-core'
import { expect } from 'vitest'
import { conversationOf } from './conversation'
import { administratorOf, openAs } from './member'
import { follow } from './page'
import { forgiveProblems, test } from './test'
import { drawWords, writingOf } from './writing'

/** Has the next operation of this name done without an answer; with `isDown` nothing comes through after it. */
async function breakLine(page: Page, name: string, isDown: boolean) {
  let isBroken = false
  await page.route('**/graphql*', async (route) => {
    const isMeant = !isBroken && route.request().url().endsWith(`op=${name}`)
    if (isMeant) await route.fetch()
    isBroken ||= isMeant
    return isMeant || (isBroken && isDown) ? route.abort() : route.continue()
  })
  return () => page.unrouteAll({ behavior: 'ignoreErrors' })
}

test('whatever is published although its answer gets lost is there once, and nobody reads of a failure', {
  timeout: 240_000,
}, async ({ page, random, problems, server: { tenant } }) => {
  const [ada, ben] = tenant.data.members
  await openAs(page, tenant, ada!)
  const { begin, drawer, question, title, press, status, expectClosed } = writingOf(page)
  const { press: pressBelow, write, composer, comment } = conversationOf(page)
  const post = page.getByRole('article').first()
  const pressInPost = (name: string) => post.getByRole('button', { name, exact: true }).first().click()
  const countPosts = (heading: string) => tenant.data.posts.filter(({ content }) => content.title === heading).length
  const expectPost = async (heading: string) => {
    await expectClosed()
    await post.getByRole('heading', { name: heading }).waitFor()
    expect(countPosts(heading)).toBe(1)
  }

  /** In this order each finds the screen that it begins at. */
  const cases = [
    {
      operation: 'PublishPost',
      async send(heading: string) {
        await begin('Lost and found')
        await title.fill(heading)
        await status.getByText('Draft Saved!').waitFor()
        return () => press('Publish')
      },
      expectOut: expectPost,
    },
    {
      operation: 'PublishPost',
      async send(heading: string) {
        await pressInPost('Edit')
        await post.getByRole('textbox', { name: 'Title' }).fill(heading)
        return () => pressInPost('Publish changes')
      },
      expectOut: expectPost,
    },
    {
      operation: 'PublishPostComment',
      async send(text: string) {
        await write(text)
        return () => pressBelow('Comment')
      },
      async expectOut(text: string) {
        await expect.poll(() => composer.textContent()).toBe('')
        await comment(text).waitFor()
        expect(await page.getByText(text).count()).toBe(1)
      },
    },
    {
      operation: 'PublishPrivatePost',
      async send(heading: string) {
        await page.getByRole('banner').getByRole('button', { name: 'New post' }).click()
        await drawer.getByRole('tab', { name: 'Private' }).click()
        await drawer.getByRole('combobox', { name: 'To' }).fill(ben!.displayName)
        await page.getByRole('option', { name: ben!.displayName }).click()
        await title.fill(heading)
        await status.getByText('Draft Saved!').waitFor()
        return () => press('Publish')
      },
      expectOut: expectPost,
    },
    {
      operation: 'UpdatePostDraft',
      async send(heading: string) {
        await begin('Lost and found')
        await title.fill(heading)
        await status.getByText('Draft Saved!').waitFor()
        return async () => {
          await press('Schedule')
          await page.getByRole('menuitem', { name: 'Schedule' }).click()
          await page.getByRole('button', { name: 'Tomorrow morning' }).click()
        }
      },
      expectOut: expectPost,
    },
  ]
  const failure = page.getByText(/^Error publishing|could not be|couldn't be/)
  for (const isDown of [false, true])
    for (const { operation, send, expectOut } of cases) {
      const words = drawWords(random)
      const finish = await send(words)
      const mend = await breakLine(page, operation, isDown)
      const returnToSockets = isDown ? tenant.loseSockets() : () => {} // news would tell at once
      await finish()
      if (isDown)
        await page
          .getByText(/isn’t clear yet/)
          .first()
          .waitFor()
      await mend()
      returnToSockets()
      await expectOut(words)
      expect(await failure.count()).toBe(0)
    }

  // and nothing public is called discarded: here another device publishes the post under the question
  const heading = drawWords(random)
  await begin('Lost and found')
  await title.fill(heading)
  await status.getByText('Draft Saved!').waitFor()
  await press('Close')
  await question.waitFor()
  tenant.data.posts.find(({ content }) => content.title === heading)!.draft = false
  await question.getByRole('button', { name: 'Discard draft' }).click()
  await page.getByText('This post is out already').waitFor()
  await expectPost(heading)
  forgiveProblems(problems, /WebSocket connection|ERR_FAILED|Failed to fetch|isn’t clear yet/)
})

test('whatever an administrator makes is there once, and goes on, although the line breaks before its answer', {
  timeout: 240_000,
}, async ({ page, random, problems, server: { tenant } }) => {
  const { data } = tenant
  await page.emulateMedia({ reducedMotion: 'reduce' })
  await openAs(page, tenant, administratorOf(tenant))
  const dialog = page.getByRole('dialog')
  const main = page.getByRole('main')
  const press = (name: string, place: Pick<Page, 'getByRole'> = page) =>
    place.getByRole('button', { name, exact: true }).click()
  const fill = (label: string, text: string, place: Pick<Page, 'getByRole'> = dialog) =>
    place.getByRole('textbox', { name: label, exact: true }).fill(text)
  const form = data.forms.find(({ fields }) => fields.some(({ name }) => name === 'harbours'))!
  const drawer = page.locator('#right-drawer')

  const cases = [
    {
      operation: 'CreateNewsletter',
      path: '/newsletter',
      list: () => data.newsletters,
      write: () => press('Add new newsletter'),
      send: () => press('Create newsletter', dialog),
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
      list: () => data.outbox.filter(({ kind }) => kind === 'invitation'),
      async write(name: string) {
        await press('Invite people', page.getByRole('banner'))
        await fill('Email address', `${name.replaceAll(' ', '.')}@new.example`, drawer)
      },
      send: () => press('Send invitations', drawer),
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
      async goOn(name: string) {
        await expect.poll(() => dialog.getByRole('textbox', { name: 'Name' }).inputValue()).toBe(name)
        await press('Close', dialog)
      },
    },
  ]
  for (const { operation, path, list, write, send, goOn } of cases) {
    const { length } = list()
    const name = drawWords(random, 2)
    await follow(page, path)
    await write(name)
    const mend = await breakLine(page, operation, true)
    await send()
    const doubt = page.getByText(/isn’t clear yet/)
    await doubt.first().waitFor()
    await mend()
    await send()
    await goOn?.(name)
    await doubt.waitFor({ state: 'detached' })
    await expect.poll(() => dialog.count(), { message: operation }).toBe(0)
    expect(list(), operation).toHaveLength(length + 1)
  }
  forgiveProblems(problems, /appRouter.navigate|ERR_FAILED|Failed to fetch|isn’t clear yet/)
})

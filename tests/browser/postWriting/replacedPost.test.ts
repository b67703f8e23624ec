/*
 * Has a framed page begin a private post while the save of an open one is held, then moves the new
 * post into a room. What was typed until the change has to end up in the old draft, and nothing of
 * it in the new post. The move makes a new draft and deletes the private one, taking along title,
 * text and picture.
 */
import { expect } from 'vitest'
import { openAs } from '../member'
import { pastePictures } from '../pastePictures'
import { test } from '../test'
import { draftsOf, drawWords, writingOf } from '../writing'

test('a private post that a framed page begins takes nothing from the open one, and moves into a room whole', async ({
  page,
  random,
  pluginPages: _,
  server: { tenant },
}) => {
  const [ada, ben] = tenant.data.members
  const { newest } = draftsOf(tenant)
  const [old, next] = [
    { title: drawWords(random), text: drawWords(random) },
    { title: drawWords(random), text: drawWords(random) },
  ]
  await openAs(page, tenant, ada!, '/apps/wide')
  const { drawer, begin, open, title, text, uploads } = writingOf(page)
  await begin('Lost and found')
  await title.fill(old.title)
  // Once the draft exists, it is the last post, and later changes go out as `UpdatePostDraft`, the
  // request held next.
  await expect.poll(newest).toMatchObject({ title: old.title })
  const oldPost = tenant.data.posts.at(-1)!
  const release = tenant.hold('UpdatePostDraft')
  await text.pressSequentially(old.text)
  // Evaluated inside the frame, so `window.parent` is the page with the editor.
  await page
    .frameLocator('iframe[name="brevanto-link-frame"]')
    .locator('body')
    .evaluate((_, message) => window.parent.postMessage(message, '*'), {
      action: 'privateMessages.loadInMember',
      title: next.title,
      body: `<p>${next.text}</p>`,
      sendingTo: [{ user_id: ben!.id, display_user_name: ben!.displayName }],
    })
  await expect.poll(() => tenant.received('UpdatePostDraft').length).toBe(1)
  await page.keyboard.type('!') // on into the old one, while that is saved
  release()
  await drawer.getByText(ben!.displayName).waitFor()
  expect([await title.inputValue(), await text.innerText()]).toEqual([next.title, next.text])
  // The closing mark was typed after the held save had been sent, so a further save must have
  // followed it.
  expect(oldPost).toMatchObject({
    draft: true,
    content: { title: old.title, form: { body: { value: `<p>${old.text}!</p>` } } },
  })

  await text.press('ControlOrMeta+End')
  await pastePictures(page, ['quay.svg'])
  await page.keyboard.type('!')
  await uploads.waitFor({ state: 'detached' })
  await expect.poll(newest).toMatchObject({ isDraft: true, title: next.title })
  // Keeps hold of this post, as the move puts another at the end of the list.
  const privatePost = tenant.data.posts.at(-1)!
  expect(privatePost).toMatchObject({ recipientIds: [ben!.id] })
  // Typed right before the move, which must not lose what may not be saved yet.
  await page.keyboard.type('!')
  await drawer.getByRole('tab', { name: 'Post' }).click()
  await page.getByRole('dialog').getByRole('button', { name: 'Confirm' }).click()
  const move = page.getByRole('dialog', { name: 'Choose a room for this post' })
  await move.getByRole('combobox', { name: 'Room' }).fill('Lost and found')
  await page.getByRole('option', { name: 'Lost and found' }).click()
  await move.getByRole('button', { name: 'Move post' }).click()

  await expect.poll(() => tenant.data.posts.at(-1)).toMatchObject({ roomId: 9, draft: true })
  // In a room the post has no recipients, so the property itself must be gone.
  expect(tenant.data.posts.at(-1)).not.toHaveProperty('recipientIds')
  expect(privatePost.deleted).toBe(true)
  const { id } = tenant.data.attachments.find(({ name }) => name === 'quay.svg')!
  // Of the two marks, one was typed after the picture and one just before the move. The picture
  // keeps its place and its attachment's id.
  expect(newest()).toEqual({
    isDraft: true,
    title: next.title,
    body: `<p>${next.text}<img class="fr-dii" src="INLINE_IMAGE:${id}">!!</p>`,
  })
  // The natural width is 0 until a picture has loaded, so this tells a shown picture from a broken
  // one.
  const isPictureShown = () => text.locator('img').evaluate((picture: HTMLImageElement) => picture.naturalWidth > 0)
  await expect.poll(isPictureShown).toBe(true)
  // Opening the draft anew checks that the picture also loads from what was saved, not just in the
  // editor that made the move.
  await open(next.title)
  await expect.poll(isPictureShown).toBe(true)
  await open(old.title)
  expect(await text.innerText()).toBe(`${old.text}!`)
})

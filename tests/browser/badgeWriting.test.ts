/*
 * Makes a badge while its picture is still being uploaded, then edits two cards at once. The
 * upload is held back until the text is written and Save has been pressed, so the order of events
 * is the same in each run. What the tenant has stored decides in the end whether something was
 * lost or made twice.
 */
import { expect } from 'vitest'
import { openAs } from './member'
import { pickPicture } from './pickPicture'
import { test } from './test'
import { drawWords } from './writing'

const upload = 'POST /v2/attachments.json'

test('a badge is made once, with all that was written and its slow picture; cards are saved side by side', async ({
  page,
  random,
  server: { tenant },
}) => {
  const { badges, members } = tenant.data
  const draw = () => drawWords(random)
  const [name, text, renamed, kept] = [draw(), draw(), draw(), draw()]
  await openAs(page, tenant, members.find(({ adminLevel }) => adminLevel === 'app')!, '/badges')
  const create = page.getByRole('button', { name: 'New badge' })
  await create.click()
  const dialog = page.getByRole('dialog', { name: 'New badge' })
  await dialog.getByRole('textbox', { name: 'Name' }).fill(name)
  const release = tenant.hold(upload)
  await dialog.getByRole('button', { name: 'Add image' }).click()
  await pickPicture(page, 'Upload file', 256, 256)
  // The upload is under way by now, so the text is written and saved while the picture has no
  // address yet.
  await expect.poll(() => tenant.received(upload).length).toBe(1)
  await dialog.locator('[contenteditable=true]').click()
  await page.keyboard.type(text)
  // Two clicks during the held upload must still lead to one `CreateBadge`.
  await dialog.getByRole('button', { name: 'Save' }).dblclick()
  release()
  await dialog.waitFor({ state: 'detached' })
  await create.and(page.locator(':focus')).waitFor()
  expect(tenant.received('CreateBadge')).toHaveLength(1)
  expect(badges.at(-1)).toMatchObject({
    name,
    description: `<p>${text}</p>`,
    iconUrl: expect.stringContaining('/cdn/uploads/'),
  })

  // Returns the whole card, whose Edit button gives way to the form and comes back after saving.
  const edit = async (card: string) => {
    const found = page.getByRole('group', { name: card })
    await found.getByRole('button', { name: /^Edit/ }).dblclick() // its form brings other buttons there
    return found
  }
  const made = await edit(name)
  await made.locator('[contenteditable=true]').click()
  await page.keyboard.press('ControlOrMeta+A')
  await page.keyboard.type(kept)
  // The first card stays open with its unsaved text while this one is renamed and saved.
  const other = await edit(badges[0]!.name)
  await other.getByRole('textbox', { name: 'Name' }).fill(renamed)
  await other.getByRole('button', { name: 'Save' }).click()
  await page
    .getByRole('group', { name: renamed })
    .getByRole('button', { name: /^Edit/ })
    .and(page.locator(':focus'))
    .waitFor()
  expect(badges[0]!.name).toBe(renamed)
  // Its text was typed before the other card was saved, so finding it stored shows that the save
  // didn't reset this form.
  await made.getByRole('button', { name: 'Save' }).click()
  await made.getByRole('button', { name: /^Edit/ }).waitFor()
  await made.getByText(kept).waitFor()
  expect(badges.at(-1)).toMatchObject({ name, description: `<p>${kept}</p>` })
})

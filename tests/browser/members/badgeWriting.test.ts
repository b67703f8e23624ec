/*
 * Makes a badge whose picture first fails to upload and then arrives late, and afterwards edits
 * two badge cards at once. Failing and holding the upload puts Save before the picture is there,
 * so the test can count how many CreateBadge requests really go out. The second half relies on the
 * new badge being last in the tenant's list.
 */
import { expect } from 'vitest'
import { administratorOf, openAs } from '../member'
import { pickPicture } from '../pickPicture'
import { expectProblems, test } from '../test'
import { drawWords } from '../writing'

const upload = 'POST /v2/attachments.json'

test('a badge is made once, with all that was written and its slow picture; cards are saved side by side', async ({
  page,
  problems,
  random,
  server: { tenant },
}) => {
  const { badges } = tenant.data
  const draw = () => drawWords(random)
  const [name, text, renamed, kept] = [draw(), draw(), draw(), draw()]
  await openAs(page, tenant, administratorOf(tenant), '/badges')
  const create = page.getByRole('button', { name: 'New badge' })
  await create.click()
  const dialog = page.getByRole('dialog', { name: 'New badge' })
  await dialog.getByRole('textbox', { name: 'Name' }).fill(name)
  const pick = async () => {
    await dialog.getByRole('button', { name: 'Add image' }).click()
    await pickPicture(page, 'Upload file', 256, 256)
  }
  tenant.reply(upload, { status: 500, times: 1 })
  await pick()
  const failure = dialog.getByText('Error uploading inline attachment')
  await failure.waitFor()
  await expectProblems(problems, /a status of 500/)
  await dialog.getByRole('button', { name: 'Save' }).click()
  // Save with a failed picture has to move the focus to an element that contains the failure
  // message, hence the match between the focused element and the message's ancestors.
  await page.locator(':focus').and(failure.locator('xpath=ancestor::*')).waitFor()
  expect(tenant.received('CreateBadge')).toHaveLength(0)

  // Held before the picture is picked, so that the upload is still under way when Save is clicked
  // twice. The poll expects 2 because the failed upload counts as well.
  const release = tenant.hold(upload)
  await pick()
  await expect.poll(() => tenant.received(upload).length).toBe(2)
  await dialog.getByRole('textbox', { name: 'Description' }).pressSequentially(text)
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

  const edit = async (card: string, field: string, text: string) => {
    await page.getByRole('button', { name: `Edit: ${card}` }).dblclick() // its form brings other buttons there
    await page.getByRole('group', { name: card }).getByRole('textbox', { name: field }).fill(text)
  }
  const save = async (card: string, savedAs: string) => {
    // A card under edit still bears its old name, while its Edit button returns under the saved
    // one, so a rename needs both names.
    await page.getByRole('group', { name: card }).getByRole('button', { name: 'Save' }).click()
    await page
      .getByRole('button', { name: `Edit: ${savedAs}` })
      .and(page.locator(':focus'))
      .waitFor()
  }
  // Both forms are open before either is saved; saving the first must not discard the description
  // typed into the second.
  await edit(name, 'Description', kept)
  await edit(badges[0]!.name, 'Name', renamed)
  await save(badges[0]!.name, renamed)
  await save(name, name)
  expect(badges[0]!.name).toBe(renamed)
  expect(badges.at(-1)).toMatchObject({ name, description: `<p>${kept}</p>` })
})

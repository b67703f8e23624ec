/*
 * Edits a member's profile in the browser and compares the page, what other members are sent and
 * what the server stores. The first test delays an upload during a save, then gives up one edit
 * and saves another, and checks the request that results. The second breaks the connection around
 * a save in three ways and then has the server refuse one. Both change the same stored member that
 * the page shows, so a value left by one step is the starting point of the next.
 */
import { expect } from 'vitest'
import { breakLine } from '../breakLine'
import { openAs, openElsewhere } from '../member'
import { forgiveProblems, test } from '../test'
import { drawWords } from '../writing'

test('others read of a member what was saved, to the last word, and nothing that was given up', async ({
  browser,
  page,
  random,
  server: { tenant },
}) => {
  const ben = tenant.data.members[1]!
  const reader = tenant.data.members[10]!
  const draw = () => drawWords(random, 1)
  const [name, job, lastJob, file, secret, phone, lastWords] = [
    draw(),
    draw(),
    draw(),
    `${draw()}.txt`,
    draw(),
    draw(),
    drawWords(random),
  ]
  const storedIn = (field: string) => ben.customFormFields[field]?.value
  // The phone number is emptied later and must vanish for others, while the personnel number stays
  // stored and must not appear in what another member is sent.
  Object.assign(ben.customFormFields, {
    mobile_number: { name: 'mobile_number', value: phone },
    personnel_number: { name: 'personnel_number', value: secret },
  })
  await openAs(page, tenant, ben, '/members/2/profile')
  const press = (name: string) => page.getByRole('button', { name, exact: true }).click()
  const field = (name: string) => page.getByRole('textbox', { name, exact: true })

  await press('Edit')
  await field('First name').fill(name)
  await field('Mobile').fill('')
  await field('On board since').fill('03/01/2024')
  // While this upload is held, the save can't finish, which leaves time to go on typing in the
  // form.
  const finishUpload = tenant.hold(file)
  const input = page.getByRole('group', { name: 'Certificates' }).locator('input[type=file]')
  await input.setInputFiles({ name: file, mimeType: 'text/plain', buffer: Buffer.from(file) })
  await page.locator('[role=textbox][contenteditable]').first().pressSequentially(lastWords)
  await press('Save changes')
  await field('Job').click() // the file may take long: nothing covers the page meanwhile
  // Typed after the button was pressed, and still part of what the reader finds below.
  await field('Job').fill(lastJob)
  // The profile is not sent before the file has arrived, so nothing may have been received at this
  // point.
  expect(tenant.received('UpdateUserProfile')).toEqual([])
  finishUpload()
  await page.getByRole('button', { name: 'Save changes' }).waitFor({ state: 'detached' })

  const other = await openElsewhere(browser, tenant, reader, '/members/2/profile')
  for (const text of [name, lastJob, lastWords, '03/01/2024', file]) await other.getByText(text).first().waitFor()
  expect(await other.getByText(phone).count()).toBe(0)
  // The wait starts together with the reload, since an answer that came before it would be missed.
  const [answer] = await Promise.all([other.waitForResponse(/op=GetMemberProfile/), other.reload()])
  expect(await answer.text()).toContain(name)
  expect(await answer.text()).not.toContain(secret)

  await press('Edit')
  await field('Last name').fill('Never')
  await page.getByRole('tab', { name: 'Account' }).click()
  // Only once the field is hidden has the form really been left, so the value read afterwards has
  // outlived the change of tab.
  await field('Last name').waitFor({ state: 'hidden' })
  await page.getByRole('tab', { name: 'Profile' }).click()
  expect(await field('Last name').inputValue()).toBe('Never')
  await press('Cancel')
  await press('Edit')
  await field('Job').fill(job)
  await press('Save changes')
  await expect.poll(() => storedIn('job_title')).toBe(job)
  const sent = tenant.received('UpdateUserProfile').at(-1)!.body as { variables: { input: object } }
  // Just the changed field is sent: neither the name given up with Cancel nor the untouched fields
  // travel along.
  expect(sent.variables.input).toEqual({ userId: 2, customFormFields: { job_title: job } })
  expect([ben.firstName, ben.lastName]).toEqual([name, 'Okafor'])
})

test('a profile shows what is stored of it, whatever became of the answer', async ({
  page,
  random,
  problems,
  server: { tenant },
}) => {
  const ben = tenant.data.members[1]!
  await openAs(page, tenant, ben, '/members/2/profile')
  const press = (name: string) => page.getByRole('button', { name, exact: true }).click()
  const failure = page.getByRole('main').getByText('The server can’t be reached')
  const save = async () => {
    const name = drawWords(random, 1)
    await press('Edit')
    await page.getByRole('textbox', { name: 'First name', exact: true }).fill(name)
    await press('Save changes')
    return name
  }
  const heading = (name: unknown) => page.getByRole('heading', { name: `${name} Okafor` }).first()
  const expectShown = async (name: unknown) => {
    await heading(name).waitFor()
    await page.getByRole('button', { name: 'Edit', exact: true }).waitFor()
    // Neither value is waited for, so the heading and the Edit button have to be there first.
    expect([await failure.count(), ben.firstName]).toEqual([0, name])
  }

  // In the last round the member cancels while the line is down and sees the old name. The change
  // had reached the store all the same, so the new name has to appear once the line is mended.
  for (const { isDown, isCancelled } of [{ isDown: false }, { isDown: true }, { isDown: true, isCancelled: true }]) {
    const before = ben.firstName
    const mend = await breakLine(page, 'UpdateUserProfile', isDown)
    const name = await save()
    if (isDown) await failure.waitFor()
    if (isCancelled) {
      await press('Cancel')
      await heading(before).waitFor()
    }
    await mend()
    await expectShown(name)
  }

  // Taken before the refused save, as the store must still hold this name afterwards.
  const { firstName } = ben
  tenant.reply('UpdateUserProfile', { error: 'The sea is rough', times: 1 })
  await save()
  await page.getByText('The sea is rough').waitFor()
  await press('Cancel')
  await expectShown(firstName)
  forgiveProblems(problems, /WebSocket connection|ERR_FAILED|Failed to fetch|The sea is rough/)
})

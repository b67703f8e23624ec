/*
 * Opens the help desk while its form page is held back, so that the loader can be seen, then lets
 * the page through and sends a ticket from within the frame.
 */
import { openAs } from '../member'
import { test } from '../test'

test('every member gets to the form of the help desk, and sees that it is on its way', async ({
  page,
  look,
  server: { tenant },
}) => {
  let answer = () => {}
  const answered = new Promise<void>((done) => {
    answer = done
  })
  await page.route('**/support/tickets/new', async (route) => {
    await answered
    await route.continue()
  })
  // the page itself has only come once all of its frames have
  const opened = openAs(page, tenant, tenant.data.members.find(({ adminLevel }) => adminLevel === 'none')!, '/support')
  const loader = page.getByRole('main').getByRole('status', { name: 'Loading...' })
  await loader.waitFor()
  const frame = page.getByTitle(`${look.name} support`)
  await frame.waitFor()
  // Must come before `opened` is awaited: that waits for the frame, whose request waits for this
  // call.
  answer()
  await opened
  const form = frame.contentFrame()
  await form.getByRole('textbox', { name: 'What happened?' }).fill('The anchor is stuck')
  await form.getByRole('button', { name: 'Send' }).click()
  await form.getByText('Ticket sent').first().waitFor()
  await loader.waitFor({ state: 'detached' })
})

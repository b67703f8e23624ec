/*
 * Plays through the management of mini apps as a member would, by roles and visible names, against
 * a simulated tenant. The tests change the tenant's data directly to stand for what happens on the
 * server, and use its reply and hold to make requests fail, wait or come late. Most start with
 * open, which chooses an account and opens its first app, and then compare what is shown with the
 * requests that were sent.
 */
import { screen, waitFor, within } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { createGroup } from 'tenant/src/data/groups'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test, vi } from 'vitest'
import MiniAppManagement from '.'

/**
 * Waits for the button, so a press may directly follow a step that still has to render it.
 */
const press = async (name: string) => userEvent.click(await screen.findByRole('button', { name }))
/** Presses a button of the open dialog. */
const answer = async (name: string) =>
  userEvent.click(await within(await screen.findByRole('dialog')).findByRole('button', { name }))
/**
 * Waits as well, since a dialog may go a moment after the answer that closes it.
 */
const expectClosed = () => waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())

/** Shows the apps of the first account, and opens the first one. */
async function open(tenant = createTenant()) {
  // One app to open, and one that has to remain when the first is deleted.
  tenant.data.miniApps.length = 2
  const page = renderWithTenant(<MiniAppManagement />, { tenant })
  await userEvent.click(await screen.findByRole('combobox'))
  await userEvent.click(await screen.findByRole('option', { name: tenant.data.miniAppAccounts[0]!.name }))
  const app = tenant.data.miniApps[0]!
  await press(`Show details and actions ${app.name}`)
  // Each sent request is an object with the operation as its key, so count tells how often it was
  // asked, and last gives the variables of the latest.
  const count = (operation: string) => page.sent.filter((each) => operation in each).length
  const last = (operation: string) => page.sent.findLast((each) => operation in each)?.[operation]
  return { ...page, app, count, last }
}

test('an open app stays open with the focus while it or its list is read anew, and both tell the same', async () => {
  const { tenant, app, count } = await open()
  const deploy = await screen.findByRole('button', { name: 'Deploy' })
  // The focus serves as a probe: if the row were mounted anew, this button would be another
  // element and the focus would be gone.
  deploy.focus()
  // Changed behind the page's back, so the new values can appear only through another read.
  Object.assign(app, { status: 'Deploying', name: 'Tugs' })
  app.tasks.runningCount = 7
  // Holds the answer back, so that the second press surely falls into the running refresh.
  const release = tenant.hold('GetMiniApps')
  const refresh = screen.getByRole('button', { name: 'Refresh' })
  // The element's own click, unlike that of userEvent, doesn't move the focus away from Deploy.
  refresh.click()
  await waitFor(() => expect(count('GetMiniApps')).toBe(2))
  refresh.click()
  release()
  await screen.findByText('Status: Deploying')
  await waitFor(() => expect(screen.getByText(/^Running tasks/).parentElement!.textContent).toBe('Running tasks: 7'))
  expect(document.activeElement).toBe(deploy)
  // The first load and one refresh; the second press sent nothing.
  expect(count('GetMiniApps')).toBe(2)

  // The button already goes by the new name, which came with the list.
  await press('Hide details and actions Tugs')
  Object.assign(app, { status: 'At sea' })
  await press('Show details and actions Tugs')
  await screen.findByText('Status: At sea')
  // One read for each opening. The status in the row changed too, although the list wasn't asked,
  // so row and details tell the same.
  expect(count('GetMiniAppById')).toBe(2)
})

test('an app that can’t be read says why in its place', async () => {
  const tenant = createTenant()
  // Fails once, so that trying again succeeds.
  tenant.reply('GetMiniAppById', { error: 'The sea is rough', times: 1 })
  await open(tenant)
  await screen.findByText('The sea is rough')
  await press('Try again')
  await screen.findByRole('button', { name: 'Deploy' })
  expect(screen.queryByText('The sea is rough')).toBeNull()
})

test('a deployment starts once, with as many whole tasks as are wanted, and fails where it was started', async () => {
  const tenant = createTenant()
  // With nothing running, the field still has to suggest one task, as checked below.
  tenant.data.miniApps[0]!.tasks.runningCount = 0
  const { count, last } = await open(tenant)
  await press('Deploy')
  const field = await screen.findByRole<HTMLInputElement>('spinbutton', { name: 'Desired tasks' })
  const start = screen.getByRole<HTMLButtonElement>('button', { name: 'Deploy new containers' })
  expect(field.value).toBe('1')
  // What counts is the whole part: 0.9 comes to no task and isn't offered, while 3.7 is offered
  // and later sent as 3.
  for (const [text, isOffered] of [
    ['', false],
    ['0', false],
    ['0.9', false],
    ['-2', false],
    ['3.7', true],
  ] as const) {
    await userEvent.clear(field)
    // Typing an empty text is left out; the cleared field is the case itself.
    if (text) await userEvent.type(field, text)
    // The text is given as the message, so that a failure names its case.
    expect(start.disabled, text).toBe(!isOffered)
  }
  tenant.reply('StartMiniAppTask', { error: 'The sea is rough', times: 1 })
  await userEvent.click(start)
  await screen.findByText('The sea is rough')
  // The dialog stays open after a failure, with what was typed.
  expect(field.value).toBe('3.7')

  // The deployment succeeds, but the read that follows it fails. Both have to be told, the success
  // and "Fog".
  tenant.reply('GetMiniAppById', { error: 'Fog', times: 1 })
  // The second click of the two must not start another deployment: the count of 2 below is the
  // failed try and this one.
  await userEvent.dblClick(start)
  await screen.findByText('The containers are being updated.')
  await expectClosed()
  expect([count('StartMiniAppTask'), last('StartMiniAppTask')]).toEqual([
    2,
    { input: { accountId: 1, miniAppId: 101, taskCount: 3 } },
  ])
  await screen.findByText('Fog')

  // who has left the dialog hears of a failure, too
  await press('Deploy')
  // The request stays open while the dialog is closed with Escape, and fails only after that.
  const release = tenant.hold('StopMiniAppTask', { error: 'Still rough' })
  await answer('Stop containers')
  await userEvent.keyboard('{Escape}')
  await expectClosed()
  release()
  await screen.findByText('Still rough')
})

test('who creates an app is led to it, on whichever page it stands, but not away from the next', async () => {
  const tenant = createTenant()
  const { miniApps, miniAppAccounts } = tenant.data
  // Stands in for XMLHttpRequest, through which the form of a new app is uploaded, with just what
  // the upload needs here.
  class Server {
    upload = {}
    status = 200
    responseText = ''
    onload = () => {}
    open() {}
    setRequestHeader() {}
    send(form: FormData) {
      const [name, type] = ['app_name', 'type'].map((field) => String(form.get(field)))
      // The app joins the tenant's data before onload reports success, so the list that is read
      // next contains it. It goes to the end, which may lie beyond the first page, and the growing
      // length gives each new app another id.
      miniApps.push({ ...miniApps[0]!, id: 900 + miniApps.length, name: name!, type: type! })
      this.onload()
    }
  }
  vi.stubGlobal('XMLHttpRequest', Server)
  renderWithTenant(<MiniAppManagement />, { tenant })
  await userEvent.click(await screen.findByRole('combobox'))
  await userEvent.click(await screen.findByRole('option', { name: miniAppAccounts[0]!.name }))
  const write = async (name: string) => {
    await press('Create mini app')
    const field = await screen.findByRole('textbox', { name: 'Name' })
    await userEvent.type(field, name)
    return field
  }
  // Also finds the button while an open dialog hides the page behind it from assistive technology.
  const findDetails = (name: string) =>
    screen.findByRole('button', { name: `Show details and actions ${name}`, hidden: true })
  await write('Tugs')
  await answer('Create mini app')
  await expectClosed()
  const details = await findDetails('Tugs')
  // The focus has moved to the new app's own button.
  await waitFor(() => expect(document.activeElement).toBe(details))

  await write('Ferries')
  // Delays the list, so that the dialog for "Pilots" is open and being typed in before "Ferries"
  // arrives.
  tenant.reply('GetMiniApps', { delay: 300 })
  await answer('Create mini app')
  await expectClosed()
  const field = await write('Pilots')
  await findDetails('Ferries')
  // "Ferries" is in the list by now, yet the focus has stayed in the field.
  expect(document.activeElement).toBe(field)
})

test('a deleted app goes, also where the list can’t be read again', async () => {
  const { tenant, app, count } = await open()
  await press('Delete mini app')
  await screen.findByText(`Do you want to delete “${app.name}”? Members lose it at once.`)
  // The list fails after the deletion, so the row can't have gone through a fresh list.
  tenant.reply('GetMiniApps', { error: 'Fog', delay: 50 })
  await answer('Confirm')
  await screen.findByText('The mini app has been deleted.')
  await expectClosed()
  expect(screen.queryByText(app.name)).toBeNull()
  // The tenant has dropped the deleted app, so its first one is now the neighbour, which has to be
  // still there.
  screen.getByText(tenant.data.miniApps[0]!.name)
  await screen.findByText('Fog')
  // Just the read of the first opening: the deleted app isn't asked for again.
  expect(count('GetMiniAppById')).toBe(1)
})

test('two administrators add groups at a time, and nobody’s get lost', async () => {
  const tenant = createTenant()
  const created = ['Anglers', 'Divers', 'Rowers', 'Surfers'].map((name, at) => createGroup(900 + at, name, 'local'))
  // "Rowers" is skipped here, since it is pasted by name below.
  const [own, theirs, , typed] = created
  tenant.data.groups.push(...created)
  const { app, last } = await open(tenant)
  const stored = { group_id: 2, group_name: 'Bridge' }
  // What the dialog starts from: a single group that already has access.
  app.metadata.groups = { 2: stored }
  await press('Groups with access')
  const field = await screen.findByRole('combobox', { name: 'Groups' })
  // Three ways to add a group are mixed: pasted names with commas, a choice from the options and,
  // further down, a name that is merely typed.
  await userEvent.click(field)
  await userEvent.paste('Rowers, Pirates')
  await userEvent.type(field, own!.name)
  await userEvent.click(await screen.findByRole('option', { name: own!.name }))
  await answer('Confirm')
  await screen.findByText('No group was found for: Pirates. Please remove this.')
  // One unknown name stops the whole request, not just that name.
  expect(last('SetMiniAppGroupPermissions')).toBeUndefined()

  // Another administrator adds "Divers" while the dialog is open, which it can't know from its own
  // start.
  app.metadata.groups = { 2: stored, 901: { group_id: 901, group_name: theirs!.name } }
  // The third entry is "Pirates", the name that wasn't found.
  await userEvent.click(screen.getAllByRole('button', { name: 'Remove' })[2]!)
  // Confirmed without choosing an option; the typed name has to count nevertheless.
  await userEvent.type(field, typed!.name)
  await answer('Confirm')
  await screen.findByText('The groups are set.')
  await expectClosed()
  const names = Object.values(app.metadata.groups).map(({ group_name }) => group_name)
  // The stored group, the other administrator's and the three added here: nothing was overwritten.
  expect(names.sort()).toEqual(['Anglers', 'Bridge', 'Divers', 'Rowers', 'Surfers'])
})

/*
 * Drives the invite drawer as a user would, against a tenant that lives in memory and records what
 * was sent to it. The tests start from open, which draws the frame and asks for the drawer, fill
 * rows with add, and send with pressSend. They then compare what the screen shows with the
 * operations recorded under a name. The tenant's hold and reply put an answer off or replace it,
 * so that late, failed and refused answers can be told apart. A wide screen is set before each
 * test.
 */
import { act, screen, waitFor, within } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { unpackFor } from 'kits/session-native/luggage'
import { packUnsavedWork } from 'kits/session-native/unsavedWork'
import { fakeMedia } from 'kits/settings-theme/fakeMedia'
import { StrictMode } from 'react'
import { createTenant } from 'tenant/src/tenant'
import { loseAnswer } from 'tests/loseAnswer'
import { renderWithTenant } from 'tests/renderWithTenant'
import { beforeEach, expect, test, vi } from 'vitest'
import { InviteMember } from '~/_views/MemberManagementView/InviteMember'
import { BlurContextProvider } from '~/navigation/BlurContext'
import { DrawerContextProvider, useDrawerContext } from '~/navigation/DrawerContext'
import { RightDrawer } from '~/navigation/RightDrawer'
import { SplitPaneContextProvider } from '~/navigation/SplitPane'
import '~/_views/AddPost/AddPost'
import '.'

/**
 * Set anew whenever Reader renders, so the helpers below work with the latest context value. It
 * has no value before the first render.
 */
let drawers: NonNullable<ReturnType<typeof useDrawerContext>>
function Reader() {
  drawers = useDrawerContext()!
  return null
}
/**
 * The drawer stands beside the tab's component and keeps its place in the tree, so drawing again
 * with another isAtTab mounts or unmounts InviteMember alone and leaves what is typed in the
 * drawer.
 */
const frame = (isAtTab: boolean) => (
  <StrictMode>
    <BlurContextProvider>
      <DrawerContextProvider>
        <SplitPaneContextProvider>
          <Reader />
          <RightDrawer />
          {isAtTab && <InviteMember />}
        </SplitPaneContextProvider>
      </DrawerContextProvider>
    </BlurContextProvider>
  </StrictMode>
)
/**
 * toggleRightDrawer only returns the handler; the second pair of brackets runs it, inside act so
 * that the drawer's state has settled afterwards.
 */
const ask = (...request: Parameters<typeof drawers.toggleRightDrawer>) =>
  act(() => drawers.toggleRightDrawer(...request)())
/**
 * At the tab nothing is asked for, since InviteMember has to open the drawer itself. The list from
 * sent holds the variables of one operation in the order they were sent, and is empty if there was
 * none.
 */
function open({ userId = 2, tenant = createTenant(), isAtTab = false } = {}) {
  const drawn = renderWithTenant(frame(isAtTab), { tenant, userId })
  if (!isAtTab) ask({ open: true, type: 'addUser' })
  const sent = (name: string) => drawn.sent.flatMap((each) => (name in each ? [each[name]] : []))
  return { ...drawn, tenant, sent, goTo: (isAtTab: boolean) => drawn.rerender(frame(isAtTab)) }
}
/**
 * False while the drawer is closed, even if a type is still remembered; otherwise the type of what
 * it shows.
 */
const shown = () => drawers.isRightDrawerOpen && drawers.rightDrawerType

const addresses = () => screen.findAllByRole<HTMLInputElement>('textbox', { name: 'Email address' })
const press = async (name: string) => userEvent.click(await screen.findByRole('button', { name }))
/**
 * The button stays disabled while an address is unchecked, and a check starts only 300 ms after
 * the last change, so a click right after typing would do nothing.
 */
const pressSend = async () => {
  const send = screen.getByRole<HTMLButtonElement>('button', { name: 'Send invitations' })
  await waitFor(() => expect(send.disabled).toBe(false))
  await userEvent.click(send)
}
/**
 * Fills the last row if it is empty and adds one otherwise: two addresses on a fresh form take the
 * first row and one new row. Pasting changes the text once, so no half-typed address is asked
 * about.
 */
async function add(...emails: string[]) {
  for (const email of emails) {
    if ((await addresses()).at(-1)!.value) await press('Add more')
    await userEvent.click((await addresses()).at(-1)!)
    await userEvent.paste(email)
  }
}
const marks = () =>
  screen.queryAllByRole('img', { name: /^Can.*be invited$|^Being checked$/ }).map((mark) => mark.ariaLabel)

beforeEach(() => {
  fakeMedia({ width: 1300 })
})

test('an address is valid only once the server has answered for just this text', async () => {
  const { tenant, sent } = open()
  const hold = () => tenant.hold('SearchForMemberByEmail')
  const answerFirst = hold()
  await add(' Kim@new.example')
  await waitFor(() => expect(sent('SearchForMemberByEmail')).toEqual([{ email: 'Kim@new.example' }]))
  // The next question goes out 300 ms after the keystroke, which may be before or after the first
  // answer is let go. Holding on both sides of that moment keeps it open either way.
  const answers = [hold()]
  await userEvent.type((await addresses())[0]!, 's')
  await act(async () => {
    answerFirst()
    answers.push(hold()) // the second question may have been asked by now, or not
  })
  // The first answer was about the text without the "s". The row has changed since, so that answer
  // is dropped and the mark stays.
  expect(marks()).toEqual(['Being checked'])
  for (const answer of answers) answer()
  await waitFor(() => expect(marks()).toEqual(['Can be invited']))
  expect(sent('SearchForMemberByEmail')).toHaveLength(2)

  // The emptied row is the last one, so add uses it again instead of adding another.
  await userEvent.clear((await addresses())[0]!)
  await add('ben@nordlicht.example')
  expect(screen.getByRole<HTMLButtonElement>('button', { name: 'Send invitations' }).disabled).toBe(true)
  await screen.findByText('A member has this address already.')
  expect(marks()).toEqual(['Can’t be invited'])
  // A check that fails counts as "no member found", so the address can be invited all the same.
  tenant.reply('SearchForMemberByEmail', { error: 'No' })
  await userEvent.type((await addresses())[0]!, 's')
  expect(screen.queryByText('A member has this address already.')).toBeNull()
  await waitFor(() => expect(marks(), 'a failed check').toEqual(['Can be invited']))
})

test('each row keeps what belongs to it, also while its address is no valid one', async () => {
  const { sent } = open({ userId: 3 })
  await add('a@new.example', 'b@new.example')
  await waitFor(() => expect(marks()).toHaveLength(2))
  await waitFor(() => expect(screen.getAllByRole('textbox', { name: 'First name' })).toHaveLength(2))
  await userEvent.type(screen.getAllByRole('textbox', { name: 'First name' })[1]!, 'Bo')
  // From here on the second row has a name, an owner's tick and a role while the first has none,
  // so a mix-up of rows would show in what is sent.
  await userEvent.click(screen.getAllByRole('checkbox')[1]!)
  await userEvent.click(screen.getAllByRole('combobox', { name: 'Role in the organisation' })[1]!)
  const roles = screen.getAllByRole('option')
  expect(roles.map(({ textContent }) => textContent)).toEqual([
    'AccountRole: Member',
    'AccountRole: Team Admin',
    'AccountRole: App Admin',
  ])
  await userEvent.click(roles[1]!)
  // The second row moves up to the first place but keeps its key, and with it the name, tick and
  // role. The index 0 below therefore means the row that was second.
  await userEvent.click(screen.getAllByRole('button', { name: 'Remove' })[0]!)
  expect(document.activeElement?.textContent).toBe('Add more')
  // Each keystroke makes the address unchecked again, and the details have to outlast that until
  // the longer address is found valid.
  await userEvent.type((await addresses())[0]!, '.org')
  await pressSend()
  await waitFor(() => expect(shown()).toBe(false))
  const bo = { email: 'b@new.example.org', firstName: 'Bo', accountRole: 'team', isRoomOwner: true }
  expect(sent('SendUserInvites')).toEqual([{ input: { inviteUsers: [bo], roomIds: [], groupIds: [] } }])
})

test('only invitations that the server has taken close the drawer, and only their own', async () => {
  const { tenant, sent } = open()
  await add('a@new.example')
  // This question comes before the invitations are sent, so its failure must leave SendUserInvites
  // uncalled.
  tenant.reply('GetUsersByEmails', { error: 'Not today', times: 1 })
  await pressSend()
  await screen.findByText('Not today')
  expect(sent('SendUserInvites')).toEqual([])
  // An answer without an error can still be a refusal: false means that nothing was taken, and the
  // row has to stay.
  tenant.reply('SendUserInvites', { body: { data: { sendUserInvites: false } }, times: 1 })
  await pressSend()
  await screen.findByText('The server has refused this change')
  expect((await addresses())[0]!.value).toBe('a@new.example')

  const release = tenant.hold('SendUserInvites')
  await pressSend()
  expect(screen.getByRole<HTMLButtonElement>('button', { name: 'Send invitations' }).disabled).toBe(true)
  // The invitations are still on their way when another screen takes the drawer. Their late
  // success may be announced but must not close that screen.
  ask({ type: 'addPost' })
  await press('Yes, close invite screen')
  await waitFor(() => expect(shown()).toBe('addPost'))
  await act(async () => release())
  await screen.findByText(/^Your invitations are on their way/)
  // The two are the refused attempt and the held one; the very first press failed before sending.
  expect([shown(), sent('SendUserInvites').length]).toEqual(['addPost', 2])
})

test('texts that weren’t sent stay with their reasons, and nothing else does', async () => {
  const { sent } = open()
  // One row for each outcome: sent, two addresses in one, unfinished, and a member's. Split at
  // "@", the second gives three parts and the third two, which decides between the two reasons for
  // unsent text. The empty row added next has to vanish without a reason.
  await add('a@new.example', 'b@new.example, c@new.example', 'd@', 'ben@nordlicht.example')
  await press('Add more')
  await screen.findByText('A member has this address already.')
  await pressSend()
  const several = await screen.findByText('This wasn’t sent: each address needs a row of its own.')
  expect((await addresses()).map(({ value }) => value)).toEqual([
    'b@new.example, c@new.example',
    'd@',
    'ben@nordlicht.example',
  ])
  screen.getByText('This wasn’t sent: it isn’t a complete address.')
  screen.getByText('A member has this address already.')
  const [first] = await addresses()
  await waitFor(() => expect(document.activeElement).toBe(first))

  await userEvent.clear(first!)
  expect(several.isConnected).toBe(false)
  // Clearing has left the focus in the first row, so the paste lands there.
  await userEvent.paste('b@new.example')
  // The last button is looked up again for the second click, because the list is one shorter by
  // then: first the member's row goes, then the unfinished one.
  await userEvent.click(screen.getAllByRole('button', { name: 'Remove' }).at(-1)!)
  await userEvent.click(screen.getAllByRole('button', { name: 'Remove' }).at(-1)!)
  await pressSend()
  await waitFor(() => expect(shown()).toBe(false))
  // Two calls with one person each: the address that went with the first isn't sent again with the
  // second.
  expect(sent('SendUserInvites')).toMatchObject(
    ['a@new.example', 'b@new.example'].map((email) => ({ input: { inviteUsers: [{ email }] } })),
  )
})

test('who has an account after an answer that got lost isn’t invited again', async () => {
  const { tenant, sent } = open()
  await add('a@new.example')
  // The check of the typed address has to be over first, or the answer lost below could be the one
  // that makes the row valid.
  await waitFor(() => expect(marks()).toEqual(['Can be invited']))
  loseAnswer(tenant, 'SearchForMemberByEmail')
  loseAnswer(tenant, 'SendUserInvites')
  await pressSend()
  await screen.findByText(/isn’t clear yet/)
  await pressSend()
  await screen.findByText(/^Your invitations are on their way/)
  await waitFor(() => expect(shown()).toBe(false))
  // The second press ends in success without a second call, because the first had reached the
  // server although its answer was lost.
  expect(sent('SendUserInvites')).toHaveLength(1)
})

test.each([
  ['that chooses its members itself by now', 4, '"Bridge" chooses its members itself'],
  ['without being an administrator', 2, 'Only administrators can add people to "Bridge"'],
])('who picks a group %s reads so at the picker', async (_, userId, reason) => {
  const { tenant } = open({ userId })
  await add('a@new.example')
  await userEvent.click(await screen.findByRole('tab', { name: 'Groups' }))
  await userEvent.click(await screen.findByRole('combobox', { name: 'Groups' }))
  const bridge = await screen.findByRole('option', { name: 'Bridge' })
  expect([screen.queryByRole('option', { name: 'Crew' }), screen.queryByRole('option', { name: 'Galley' })]).toEqual([
    null,
    null,
  ])
  await userEvent.click(bridge)
  // Leaves the groups before sending, so that the refusal itself has to bring their tab back.
  await userEvent.click(screen.getByRole('tab', { name: 'Rooms' }))
  // Changed only after the choice, as the picker would no longer offer the group otherwise. The
  // other user needs no change, being refused for lacking the rights.
  if (userId === 4) tenant.data.groups.find(({ name }) => name === 'Bridge')!.type = 'userAttributes'
  await pressSend()
  const panel = within(await screen.findByRole('tabpanel', { name: /^Groups/ }))
  await panel.findByText(reason)
  const picker = panel.getByRole('combobox', { name: 'Groups' })
  await waitFor(() => expect(document.activeElement).toBe(picker))
  // Takes the chosen group out again. The reason goes with the choice it was about, and the next
  // attempt succeeds without a group.
  await userEvent.keyboard('{Backspace}')
  expect(screen.queryByText(reason)).toBeNull()
  await pressSend()
  await waitFor(() => expect(shown()).toBe(false))
})

test('disabled members are offered their account one after another before anything is sent', async () => {
  const tenant = createTenant()
  const [first, second] = tenant.data.members.filter(({ disabled }) => disabled)
  const { sent } = open({ tenant, userId: 1 })
  // With no member found for them, the addresses of disabled members count as valid and can reach
  // the question at sending.
  tenant.reply('SearchForMemberByEmail', { body: { data: { searchForMemberByEmail: null } } })
  // In capitals, to show that members are found whatever the case, while the invitation carries
  // the address as typed.
  const emails = [first!, second!].map((member) => member.emails[0]!.address.toUpperCase())
  await add(...emails)
  await pressSend()
  const questionAbout = (name: string) => screen.findByText(new RegExp(`^${name} .* was a member`))
  await questionAbout(first!.displayName)
  await press('Cancel')
  await questionAbout(second!.displayName)
  // Answers once with a member who is still disabled. That counts as a failure, so the prompt
  // stays open with an alert and can be confirmed again.
  tenant.reply('ReactivateUser', { body: { data: { reactivateUser: { ...second, disabled: true } } }, times: 1 })
  await press('Confirm')
  const dialog = await screen.findByRole('dialog', { name: 'Reactivate member' })
  await within(dialog).findByRole('alert')
  expect(sent('SendUserInvites')).toEqual([])
  await press('Confirm')
  await waitFor(() => expect(shown()).toBe(false))
  // Cancelling leaves the first member disabled, yet both addresses are invited below: the answer
  // decides about the account, not about the invitation.
  expect([first!.disabled, second!.disabled]).toEqual([true, false])
  const inviteUsers = emails.map((email) => ({ email, accountRole: 'none' }))
  expect(sent('SendUserInvites')).toEqual([{ input: { inviteUsers, roomIds: [], groupIds: [] } }])
})

test('the tab brings the drawer and takes it away again, but no other screen and no invitations from before', async () => {
  const { goTo } = open({ isAtTab: true })
  expect(shown()).toBe('addUser')
  goTo(false)
  expect(shown()).toBe(false)

  // With another screen in the drawer, neither coming to the tab nor leaving it changes anything.
  ask({ type: 'addPost' })
  goTo(true)
  expect(shown()).toBe('addPost')
  goTo(false)
  expect(shown()).toBe('addPost')

  // This time the invitations were opened before the tab was, so leaving the tab must not take
  // them away.
  ask({ type: 'addUser' })
  await waitFor(() => expect(shown()).toBe('addUser'))
  goTo(true)
  goTo(false)
  expect(shown()).toBe('addUser')
})

test('on a phone the header asks once whether the invitations may go', async () => {
  fakeMedia({ width: 390 })
  open()
  // Text that is no valid address is enough to bring the question.
  await add('a@new')
  const action = vi.fn()
  await act(async () => drawers.handleHeaderNavClickAction({}, action))
  await press('Yes, close invite screen')
  await waitFor(() => expect(action).toHaveBeenCalled())
  expect(shown()).toBe(false)
  // Closing the drawer after the answer must not ask a second time.
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())
})

test('what is typed is there again after the next sign-in, and who has an account by then isn’t invited', async () => {
  unpackFor(2, () => '/')
  const { tenant, unmount } = open()
  await add('a@new.example', 'b@new.example')
  await waitFor(() => expect(marks()).toEqual(['Can be invited', 'Can be invited']))
  expect(packUnsavedWork()).toBe(true)
  unmount()
  unpackFor(2, () => '/')
  // The second address gets an owner between the two sessions. Its earlier mark is out of date, so
  // the rows that come back have to be checked again.
  tenant.data.members.at(-1)!.emails[0]!.address = 'b@new.example'
  // Nothing asks for the drawer here: it has to come back by itself with what was typed. The
  // tenant is the same one, so the changed member is still there.
  renderWithTenant(frame(false), { tenant, userId: 2 })
  expect((await addresses())[0]!.value).toBe('a@new.example')
  await waitFor(() => expect(marks()).toEqual(['Can be invited', 'Can’t be invited']))
})

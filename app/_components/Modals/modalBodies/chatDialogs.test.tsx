/*
 * Opens the chat dialogs through `useModal`, as the client does, and works them by keyboard and
 * mouse against a made-up tenant. The tenant can refuse, lose or hold back an answer, and the
 * tests then check what the dialog keeps, where the client goes and how often a request was sent.
 * That count matters most for creating a chat, where a needless second request would make a second
 * chat.
 */
import { screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { createTenant } from 'tenant/src/tenant'
import { loseAnswer } from 'tests/loseAnswer'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'

/**
 * `openModal` comes from a hook, so it takes a component inside the rendered client to call it.
 */
function Opener({ type, body }: { type: ModalTypes; body: object }) {
  const { openModal } = useModal()
  return (
    <button type="button" onClick={() => openModal(type, { title: 'Chat' }, body)}>
      Open
    </button>
  )
}
async function openDialog(type: ModalTypes, body: object) {
  const tenant = createTenant()
  const client = renderWithTenant(<Opener type={type} body={body} />, { tenant })
  await userEvent.click(screen.getByText('Open'))
  return {
    ...client,
    tenant,
    // The variables of each request of that name, in the order of sending, and an empty list if
    // there was none.
    sentAs: (name: string) => client.sent.flatMap((each) => (name in each ? each[name] : [])),
  }
}
const chooseMember = async (name: string) => {
  await userEvent.type(await screen.findByRole('combobox'), name)
  await userEvent.click(await screen.findByRole('option', { name: new RegExp(name) }, { timeout: 3000 }))
}

test('a chat that is refused keeps what was entered; the next try opens it, though the menu fails', async () => {
  const { tenant, history, sentAs } = await openDialog(ModalTypes.chatRoomCreator, {})
  await userEvent.type(await screen.findByRole('textbox'), 'Deck')
  await chooseMember('Eva')
  await chooseMember('Ben')

  // The answer arrives without an error but also without a chat, which has to count as a refusal.
  tenant.reply('CreateChatRoom', { body: { data: { createChatRoom: null } }, times: 1 })
  await userEvent.click(screen.getByRole('button', { name: 'Confirm' }))
  await screen.findByText('The server has refused this change')
  expect(screen.getByRole('textbox')).toHaveProperty('value', 'Deck')

  // Without `times` the menu keeps failing to the end of the test. The chat has been made by then,
  // so the client must still go to it.
  tenant.reply('GetMyMenu', { error: 'No menu' })
  // The second click must not send anything: with the refused try before it, two requests are
  // expected in all. Both carry the members in the order they were chosen, Eva before Ben.
  await userEvent.dblClick(screen.getByRole('button', { name: 'Confirm' }))
  await waitFor(() => expect(history.location.pathname).toMatch(/^\/rooms\/\d+\/chat$/))
  await screen.findByText('Deck has been created')
  expect(screen.queryByRole('dialog')).toBeNull()
  await waitFor(() => expect(screen.queryByText('The server has refused this change')).toBeNull())
  const idOf = (name: string) => tenant.data.members.find(({ displayName }) => displayName.startsWith(name))?.id
  const input = { isDM: false, name: 'Deck', userIds: [idOf('Eva'), idOf('Ben')] }
  expect(sentAs('CreateChatRoom')).toEqual([{ input }, { input }])
})

test('who writes on after an answer that got lost goes on with the chat that was made, and reads what is missing', async () => {
  const { tenant, history, sentAs } = await openDialog(ModalTypes.chatRoomCreator, {})
  await userEvent.type(await screen.findByRole('textbox'), 'Deck')
  // With the menu's answer lost as well, the client can't simply learn from there that the chat
  // exists.
  loseAnswer(tenant, 'GetMyMenu')
  loseAnswer(tenant, 'CreateChatRoom')
  await userEvent.click(screen.getByRole('button', { name: 'Confirm' }))
  await screen.findByText(/isn’t clear yet/)
  await userEvent.type(screen.getByRole('textbox'), ' crew')
  await userEvent.click(screen.getByRole('button', { name: 'Confirm' }))
  await screen.findByText(/What you have changed since then isn’t in it/)
  const chat = tenant.data.chats.at(-1)!
  await waitFor(() => expect(history.location.pathname).toBe(`/rooms/${chat.id}/chat`))
  // The second press finds the chat of the first instead of making another. It is therefore still
  // called `Deck`, without the ` crew` typed in between, and that is what the message tells.
  expect([chat.name, sentAs('CreateChatRoom').length]).toEqual(['Deck', 1])
})

test('a chat begins with whom Enter has named right before the press, and not without them where that may be several', async () => {
  const { tenant, sentAs } = await openDialog(ModalTypes.chatRoomCreator, {})
  // Now `ben` fits two members, and only a longer name tells them apart.
  tenant.data.members[2]!.displayName = 'Ben Marlow'
  const field = await screen.findByRole('combobox')
  const confirm = screen.getByRole('button', { name: 'Confirm' })
  const nameAndConfirm = async (name: string) => {
    // The search is held back until Confirm has been pressed, so the press comes while it is still
    // unknown whom the text means. Nothing may be sent before the answer is there.
    const answer = tenant.hold('SearchWithPagination')
    await userEvent.type(field, `${name}{Enter}`)
    await userEvent.click(confirm)
    expect(sentAs('CreateChatRoom')).toEqual([])
    answer()
  }
  // With two matches the press comes to nothing: the field gets the focus back and is no longer
  // busy.
  await nameAndConfirm('ben')
  await waitFor(() => expect(document.activeElement).toBe(field))
  expect([field.ariaBusy, sentAs('CreateChatRoom')]).toEqual([null, []])

  // The field still holds `ben`, so this completes it to `ben okafor`. Just one member fits, and
  // the press that was waiting sends the request without another click.
  await nameAndConfirm(' okafor')
  await waitFor(() => expect(sentAs('CreateChatRoom')).toMatchObject([{ input: { userIds: [2] } }]))
})

test('a direct message is with one member, and has no name', async () => {
  const { sentAs } = await openDialog(ModalTypes.chatRoomCreator, { isDM: true })
  await chooseMember('Ben')
  expect(screen.queryByRole('textbox')).toBeNull()
  await userEvent.click(screen.getByRole('button', { name: 'Confirm' }))
  await screen.findByText('Direct Message has been created')
  // The name is sent as an empty text, not left out.
  expect(sentAs('CreateChatRoom')).toEqual([{ input: { isDM: true, name: '', userIds: [2] } }])
})

test('a name that is refused stays in its field for another try', async () => {
  const { tenant } = await openDialog(ModalTypes.editRoomName, { roomId: 1 })
  const field = await screen.findByDisplayValue('Harbour news')
  tenant.reply('EditRoomName', { error: 'Not now', times: 1 })
  await userEvent.clear(field)
  await userEvent.type(field, 'Pier{Enter}')
  await screen.findByText('Not now')
  expect(field).toHaveProperty('value', 'Pier')
  // Typed behind the text that was kept. The room can only end up as `Pier 7` if the refusal has
  // left `Pier` in the field.
  await userEvent.type(field, ' 7{Enter}')
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())
  expect(tenant.data.rooms[0]?.name).toBe('Pier 7')
})

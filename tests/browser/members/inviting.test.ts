/*
 * Sends invitations from a phone-sized window, with three addresses of which the middle one
 * already belongs to a member. The draft has to survive an attempt to leave it and a dropped
 * connection. At the end the two new people have one invitation each, and the member's address is
 * left in the form to be corrected.
 */
import { expect } from 'vitest'
import { expectSound } from '../accessibility'
import { openAs } from '../member'
import { expectProblems, test, UNREACHABLE } from '../test'
import { drawWords } from '../writing'

test('on a phone a member invites two people into a room of their own, over a slip and a lost connection', async ({
  page,
  random,
  problems,
  server: { tenant },
}) => {
  const [ada, ben] = tenant.data.members
  // The room picker has to offer exactly the rooms Ben owns; both lists are sorted later because
  // their order does not matter.
  const own = tenant.data.rooms.filter(({ ownerIds }) => ownerIds.includes(ben!.id))
  const room = own.at(-1)!
  room.name = drawWords(random, 2)
  const [kim, lea] = ['kim', 'lea'].map((name) => `${name}.${Math.floor(random() * 1e6)}@new.example`) as [
    string,
    string,
  ]
  await page.setViewportSize({ width: 390, height: 800 })
  await openAs(page, tenant, ben!)
  const header = page.getByRole('banner')
  const drawer = page.locator('#right-drawer')
  const emails = drawer.getByRole('textbox', { name: 'Email address' })
  const send = drawer.getByRole('button', { name: 'Send invitations' })

  await header.getByRole('button', { name: 'Invite people' }).click()
  for (const [place, email] of [kim, ada!.emails[0]!.address, lea].entries()) {
    // The form starts with one field, so another is added for the second and third address only.
    if (place) await drawer.getByRole('button', { name: 'Add more' }).click()
    await emails.nth(place).fill(email)
  }
  await drawer.getByText('A member has this address already.').waitFor()
  await expectSound(page, drawer, 'invitations')
  await header.getByRole('button', { name: 'New post' }).click()
  await page
    .getByRole('dialog', { name: /in the middle of sending your invites/ })
    .getByText('Cancel')
    .click()
  // After Cancel the third field still holds its address, which shows that the draft was not
  // thrown away.
  expect(await emails.nth(2).inputValue()).toBe(lea)

  await drawer.getByRole('button', { name: 'Rooms' }).click()
  const picker = page.getByRole('dialog', { name: 'Rooms' })
  const options = picker.getByRole('option')
  await options.filter({ hasText: room.name }).waitFor()
  expect((await options.allInnerTexts()).sort()).toEqual(own.map(({ name }) => name).sort())
  await options.filter({ hasText: room.name }).click()
  await picker.getByRole('button', { name: 'Done' }).click()
  expect(await drawer.getByRole('combobox', { name: 'Role in the organisation' }).count()).toBe(0)

  // Without `times`, the sending stays broken until `connect` is called; the second click then
  // needs nothing typed again.
  const connect = tenant.reply('SendUserInvites', { drop: true })
  await send.click()
  await drawer.getByText('The server can’t be reached.').waitFor()
  connect()
  await send.click()
  await page.getByText('Your invitations are on their way').waitFor()
  await emails.and(page.locator(':focus')).waitFor()
  // `inputValue` fails when several fields match, so this also proves that the two addresses
  // already sent have gone from the form.
  expect(await emails.inputValue(), 'a member').toBe(ada!.emails[0]!.address)
  const invitations = tenant.data.outbox.filter(({ kind }) => kind === 'invitation')
  // The lists must be equally long, so an invitation sent twice or one to Ada would fail here.
  expect(invitations).toMatchObject([kim, lea].map((to) => ({ to, rooms: [room.name] })))
  await expectProblems(problems, UNREACHABLE)
})

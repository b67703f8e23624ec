import { expect } from 'vitest'
import { drawMember } from './member'
import { chooseInProfileMenu, profileButton, signIn } from './page'
import { test } from './test'

test('an administrator acts as one member after the other and returns', async ({
  page,
  look,
  random,
  server: { tenant },
}) => {
  const drawn = (username: string) =>
    drawMember(tenant, random, { id: tenant.data.members.find((member) => member.username === username)!.id })
  const [chiara, dmitri, ben] = [drawn('chiara'), drawn('dmitri'), drawn('ben')]
  // whom each one's menu offers
  chiara.actsAsIds = [dmitri.id]
  dmitri.actsAsIds = [ben.id]
  ben.actsAsIds = [dmitri.id]
  await page.goto('/')
  await signIn(page, look, chiara)

  const keys = () =>
    page.evaluate(() => {
      const names = ['session_key', 'shared_key', 'original_session_key', 'original_shared_key', 'original_user_id']
      return names.map((name) => localStorage.getItem(name))
    })
  const actAs = async (member: typeof ben) => {
    await chooseInProfileMenu(page, member.displayName)
    await profileButton(page, member).waitFor()
    const [session, shared, ...kept] = await keys()
    expect(tenant.sessions.userOf({ 'x-vexlo-session-key': session, 'x-vexlo-shared-key': shared })).toBe(member.id)
    expect(kept).toEqual([own[0], own[1], String(chiara.id)])
  }
  const own = await keys()
  const goBack = 'Back to my own account'
  const failure = page.getByText('You are still signed in as before')

  const half = { body: { shared_key: 'half' }, times: 1 }
  tenant.reply(`GET /su/${dmitri.id}/sessions/0.json`, half)
  await chooseInProfileMenu(page, dmitri.displayName)
  await failure.waitFor()
  expect(await keys()).toEqual(own)

  await actAs(dmitri)
  // The server names the administrator's session itself, or leaves it to the client.
  await actAs(ben)
  tenant.reply(`GET /su/${dmitri.id}/sessions/0.json`, { body: tenant.sessions.open(dmitri.id), times: 1 })
  await actAs(dmitri)

  const acting = await keys()
  tenant.reply('GET /exit/1/sessions/0.json', half)
  await chooseInProfileMenu(page, goBack)
  await failure.waitFor()
  expect(await keys()).toEqual(acting)
  await chooseInProfileMenu(page, goBack)
  await profileButton(page, chiara).waitFor()
  expect(await keys()).toEqual([own[0], own[1], null, null, null])
})

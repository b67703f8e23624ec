import { expect } from 'vitest'
import { drawMember } from './member'
import { signIn } from './page'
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
  await page.goto('/')
  await signIn(page, look, chiara)
  await page.goto('/workbench/actingas')

  const keys = () =>
    page.evaluate(() => {
      const names = ['session_key', 'shared_key', 'original_session_key', 'original_shared_key', 'original_user_id']
      return names.map((name) => localStorage.getItem(name))
    })
  const actAs = async ({ id }: { id: number }) => {
    await page.getByLabel('Id of the member to act as').fill(String(id))
    await page.getByRole('button', { name: 'Act as member' }).click()
  }
  const own = await keys()
  const goBack = page.getByRole('button', { name: 'Return to own account' })

  const half = { body: { shared_key: 'half' }, times: 1 }
  tenant.reply(`GET /su/${dmitri.id}/sessions/0.json`, half)
  await actAs(dmitri)
  await page.getByText('The was an error trying to log in as this user.').waitFor()
  expect(await keys()).toEqual(own)

  await actAs(dmitri)
  await page.getByText(`${dmitri.displayName} (another member acts)`).waitFor()
  const kept = [own[0], own[1], String(chiara.id)]
  expect((await keys()).slice(2)).toEqual(kept)

  // The server names the administrator's session itself, or leaves it to the client.
  await actAs(ben)
  await page.getByText(`${ben.displayName} (another member acts)`).waitFor()
  expect((await keys()).slice(2)).toEqual(kept)
  tenant.reply(`GET /su/${dmitri.id}/sessions/0.json`, { body: tenant.sessions.open(dmitri.id), times: 1 })
  await actAs(dmitri)
  await page.getByText(`${dmitri.displayName} (another member acts)`).waitFor()
  const acting = await keys()
  expect(acting.slice(2)).toEqual(kept)

  tenant.reply('GET /exit/1/sessions/0.json', half)
  await goBack.click()
  await page.getByText('There was an error trying to return').waitFor()
  expect(await keys()).toEqual(acting)
  await goBack.click()
  await page.getByText(chiara.displayName, { exact: true }).waitFor()
  expect(await keys()).toEqual([own[0], own[1], null, null, null])
})

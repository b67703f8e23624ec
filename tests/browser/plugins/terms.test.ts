/*
 * Covers the dialog that asks members to accept the tenant's terms before they go on to the
 * client. Two tests put the terms straight into the tenant's data with askConsent and then sign
 * in; the third makes them in the plugin manager while a member has the client open. Together they
 * look at reading and accepting by keyboard, at a page of another host framed within the terms,
 * and at an acceptance that fails first. The member's own flag in clientSettings holds the
 * consent.
 */
import type { Tenant } from 'tenant/src/tenant'
import { expect } from 'vitest'
import { VFrameAction } from '~/plugins/vFrame/VFrameAction'
import { expectSound } from '../accessibility'
import { drawMember, openAs, openElsewhere } from '../member'
import { profileButton, sendSignIn } from '../page'
import { expectProblems, test } from '../test'
import { drawWords } from '../writing'

/** Has the tenant ask a member for their consent to these terms. */
function askConsent(tenant: Tenant, member: Tenant['data']['members'][number], html: string) {
  const plugin = { id: 99, type: 'TermsAndConditions', label: 'Terms', active: true, deleted: false }
  // Replaces all plugins of the tenant, so the terms are the only one left. Both callers do this
  // before the member signs in.
  tenant.data.plugins = [{ ...plugin, typeSpecificProps: { html } }]
  member.clientSettings.termsAndConditionsAccepted = false
}

test('long terms are read from their beginning, and accepted by keyboard', async ({
  page,
  look,
  server: { tenant },
}) => {
  const ada = tenant.data.members[0]!
  // Ninety paragraphs are meant to overflow the window. A dialog that scrolled down to its button
  // would push the first line above the edge, to a negative y.
  askConsent(tenant, ada, `<p>First of all</p>${'<p>Bring a raincoat.</p>'.repeat(90)}`)
  await page.goto('/')
  await sendSignIn(page, look, ada)
  const terms = page.getByRole('dialog')
  await terms.waitFor()
  await expectSound(page, terms, 'terms')
  expect((await terms.getByText('First of all').boundingBox())!.y).toBeGreaterThanOrEqual(0)
  // A single Tab has to lead from where the dialog puts the focus to the button that accepts,
  // however long the text is.
  await page.keyboard.press('Tab')
  await page.keyboard.press('Enter')
  await terms.waitFor({ state: 'detached' })
  await profileButton(page, ada).click()
})

test("a page of another host in the terms can't act for the client, nor take its place", async ({
  page,
  context,
  look,
  random,
  pluginPages,
  server: { tenant, url: home },
  problems,
}) => {
  const member = drawMember(tenant, random)
  // The same word is in the terms, in the address and heading of the framed page and in all it
  // asks for, so a trace of it found later comes from there.
  const word = `tide${Math.floor(random() * 1e6)}`
  const address = `${pluginPages.origin}/plugin-pages/${word}`
  // An HTML document that begins with a frameset gets no body, and the parser drops the text and
  // frames that follow. The word and the iframe have to show all the same.
  askConsent(tenant, member, `<frameset>${word}<iframe src="${address}" width="600" height="400"></iframe>`)
  await page.goto('/')
  await sendSignIn(page, look, member)
  const terms = page.getByRole('dialog')
  await terms.getByText(word).waitFor()
  const frame = terms.frameLocator('iframe')
  await frame.getByRole('heading', { name: word }).waitFor()

  await page.evaluate(() =>
    addEventListener('message', ({ data }) => data === 'last' && document.body.setAttribute('data-heard', data)),
  )
  // One message for each action the client knows, with fields for all of them at once: addresses,
  // a name and value to store, elements to hide and to show.
  const wishes = Object.values(VFrameAction).map((action) => ({
    ...{ action, url: '/logout', href: home, addAuthParams: true, namespaceId: word, name: word, value: 1 },
    ...{ hide: [{ selector: '#searchIcon' }], show: [{ selector: '#rightLogo', html: word }] },
  }))
  await frame.locator('body').evaluate((body, wishes) => {
    // Messages from one window to another arrive in the order they were sent. Once 'last' is
    // marked on the body, the client has been handed all the others, and the checks below don't
    // come too early.
    for (const wish of [...wishes, 'last']) window.parent.postMessage(wish, '*')
    body.insertAdjacentHTML('afterbegin', '<a href="/plugin-pages/instead" target="_top">Read on</a>')
  }, wishes)
  await page.locator('[data-heard]').waitFor()
  await frame.getByRole('link', { name: 'Read on' }).click()
  await expectProblems(problems, /allow-top-navigation/)
  expect(await frame.locator('#messages').innerText()).toBe('')
  // Led to the client's own sign-out, the frame would end the reader's session.
  await frame.locator('body').evaluate((_, address) => location.assign(address), `${home}/logout`)
  await expect.poll(() => page.frames().at(-1)!.url()).toBe(`${home}/logout`)
  // Gives a sign-out started by the page in the frame the time to reach the server, before the
  // test states that there was none.
  await page.frames().at(-1)!.waitForLoadState('networkidle')
  await expectProblems(problems, /escape its sandboxing/)
  expect(tenant.received('DELETE /login')).toEqual([])

  await terms.getByRole('button').click()
  await terms.waitFor({ state: 'detached' })
  await profileButton(page, member).waitFor()
  await page.getByRole('banner').getByRole('button', { name: 'Search' }).waitFor()
  // The client is still at its address, no other page has opened, and the html that was to be
  // shown is nowhere.
  expect([page.url(), context.pages().length, await page.getByText(word).count()]).toEqual([`${home}/`, 1, 0])
  // A stored value would have the namespace and the name in its key, and both are the word:
  // 'tide12-tide12', for example.
  expect(await page.evaluate((name) => localStorage.getItem(`${name}-${name}`), word)).toBeNull()
})

test('terms that were created right after their last word cover the client of whoever has not accepted them', async ({
  browser,
  page,
  random,
  server: { tenant },
}) => {
  const { members } = tenant.data
  const reader = members.find(({ username }) => username === 'eva')!
  reader.clientSettings.termsAndConditionsAccepted = false
  // Without plugins, the reader's client opens uncovered. The terms have to reach it later, while
  // it is open.
  tenant.data.plugins = []
  const open = await openElsewhere(browser, tenant, reader)

  await openAs(page, tenant, members.find(({ username }) => username === 'chiara')!, '/plugin-manager/custom')
  await page.getByRole('button', { name: 'New plugin' }).click()
  const dialog = page.getByRole('dialog')
  await dialog.getByRole('combobox', { name: 'Type of plugin' }).click()
  await page.getByRole('option', { name: 'TermsAndConditions' }).click()
  const words = drawWords(random)
  await dialog.getByRole('textbox', { name: 'Terms and Conditions' }).click()
  await page.keyboard.type(words)
  // Clicked right after the last letter, with no pause, so an editor that hands on its text with a
  // delay would lose the end of it.
  await dialog.getByRole('button', { name: 'Create plugin' }).click()
  await dialog.waitFor({ state: 'detached' })

  const terms = open.getByRole('dialog')
  await terms.getByText(words, { exact: true }).waitFor()
  // Only the first attempt fails. The dialog then shows the error and stays, the flag is still
  // false, and the second click goes through.
  tenant.reply('AcceptTermsAndConditions', { error: 'The sea is rough', times: 1 })
  const accept = terms.getByRole('button')
  await accept.click()
  await terms.getByText('The sea is rough').waitFor()
  expect(reader.clientSettings.termsAndConditionsAccepted).toBe(false)
  await accept.click()
  await terms.waitFor({ state: 'detached' })
  expect(reader.clientSettings.termsAndConditionsAccepted).toBe(true)
})

import { setCookie } from 'kits/session-native/keyStore'
import { setMainDomain } from 'kits/session-native/mainDomain'
import { beforeEach, describe, expect, test, vi } from 'vitest'
import { getPluginUrl, openPostLink, openSSOLink } from './pluginLinkUtils'

beforeEach(() => {
  setCookie('shared_key', 'sha+red')
  setCookie('session_key', 'session')
})

const user = { id: 7, email: "o'neill@nordlicht.example,kim@kiel.example", groupIds: [1, 2], alias: null }
const at = (hash: string) => ({ location: { pathname: '/', search: '', hash, state: null, key: '' } })
const param = (name: string, value: string) => ({ params: [{ name, value }] })
const page = 'https://page.example'

test.each<[settings: Partial<Parameters<typeof getPluginUrl>[0]>, address: string]>([
  [{ baseUrl: `${page}/` }, page],
  [{ baseUrl: `${page}:81/a/?b=2&a=1&a=%C3%A4+x&c&d=#top` }, `${page}:81/a/?a=1&a=%C3%A4%20x&b=2&c&d=`],
  [{ baseUrl: '/reports?x=1' }, `${location.origin}/reports?x=1`],
  [{ sendSession: true }, `${page}/a?shared_key=sha%2Bred`],
  [{ includeSessionKey: true }, `${page}/a?session_key=session`],
  [
    { sendSession: true, includeSessionKey: true, sharedKey: 'x', sessionKey: 'y' },
    `${page}/a?session_key=y&shared_key=x`,
  ],
  [{ includeSessionKey: true, ...param('session_key', 'id') }, `${page}/a?session_key=7`],
  [param('mail', 'email'), `${page}/a?mail=o%27neill%40nordlicht.example`],
  [param('group', 'groupIds'), `${page}/a?group=1&group=2`],
  [param('alias', 'alias'), `${page}/a?alias`],
  [param('x', ''), `${page}/a`],
  [param('x', 'constructor'), `${page}/a`],
  [{ ...param('id', 'id'), user: null }, `${page}/a`],
  [{ deepLink: true, history: at('#day=5') }, `${page}/a#day=5`],
  [{ deepLink: true, history: at('') }, `${page}/a`],
  [{ history: at('#day=5') }, `${page}/a`],
  [{ baseUrl: 'roster-app://week/?b=1&a=2', ...param('id', 'id') }, 'roster-app://week/?a=2&b=1&id=7'],
  [{ baseUrl: 'tel:+4940123' }, 'tel:+4940123'],
  // what opens nothing
  [{ baseUrl: 'javascript:alert(1)' }, ''],
  [{ baseUrl: 'https://[' }, ''],
  [{ baseUrl: '' }, ''],
])('%j makes %s', (settings, address) => {
  expect(getPluginUrl({ baseUrl: `${page}/a`, user, ...settings })).toBe(address)
})

describe('a form', () => {
  const opened = { name: '' }
  const submitted = () => {
    const forms: object[] = []
    vi.spyOn(HTMLFormElement.prototype, 'submit').mockImplementation(function (this: HTMLFormElement) {
      const [action, method, target] = ['action', 'method', 'target'].map((name) => this.getAttribute(name))
      forms.push({ action, method, target, fields: [...new FormData(this)], isShown: !this.hidden })
    })
    vi.spyOn(window, 'open').mockReturnValue(opened as Window)
    return forms
  }

  test.each([
    ['http://page.example/in?a=1', 'POST', 'https://page.example/in?a=1', []],
    ['http://page.example/in?a=1&ticket=0', '', 'https://page.example/in?a=1&ticket=0', [['a', '1']]],
    ['http://localhost:81/in', 'POST', 'http://localhost:81/in', []],
  ])('to %s by "%s" goes to %s', (postUrl, submitType, action, query) => {
    const forms = submitted()
    openPostLink({ postUrl, submitType, postParams: { submit: 1, ticket: 'a\nb' } })
    const fields = [...query, ['submit', '1'], ['ticket', 'ab']]
    expect(forms).toEqual([{ action, method: submitType || 'GET', target: opened.name, fields, isShown: false }])
  })

  test.each([
    ['/sso/5', 'session'],
    ['https://tenant.example/sso/5', 'session'],
    ['https://elsewhere.example/sso/5', null],
  ])('after an exchange with %s, which is told the key %s', async (src, key) => {
    await setMainDomain('https://tenant.example')
    const forms = submitted()
    const fetched = vi.fn(async (_address: string, _init: RequestInit) =>
      Response.json({ url: `${page}/in`, post_params: { ticket: 5 } }),
    )
    vi.stubGlobal('fetch', fetched)
    await openSSOLink({ src, target: 'frame', submitType: 'POST' })
    expect(new Headers(fetched.mock.calls[0]![1].headers).get('x-vexlo-session-key')).toBe(key)
    expect(forms).toMatchObject([{ action: `${page}/in`, target: 'frame', fields: [['ticket', '5']] }])
  })

  test.each([
    ['no answer', () => Promise.reject(new TypeError('offline')), 'Unable to authenticate'],
    ['a refusal', async () => Response.json({}, { status: 403 }), 'Request failed with status code 403'],
    ['no address', async () => Response.json({}), 'Unable to authenticate'],
    ['a script', async () => Response.json({ url: 'javascript:alert(1)' }), 'The link has no web address'],
  ])('is not sent after an exchange with %s', async (_, answer, message) => {
    const forms = submitted()
    vi.stubGlobal('fetch', answer)
    await expect(openSSOLink({ src: '/sso/5' })).rejects.toThrow(message)
    expect(forms).toEqual([])
  })
})

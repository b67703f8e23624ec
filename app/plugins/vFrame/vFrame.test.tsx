import { act, render, renderHook } from '@testing-library/react'
import { ConnectedFrame } from 'kits/connected-pages/ConnectedFrame'
import { disconnectPages, openConnectedPage, sendFrameTo } from 'kits/connected-pages/connectedPages'
import { setCookie } from 'kits/session-native/keyStore'
import { nameOf, noteMember } from 'kits/session-native/member'
import { installNativeShell } from 'tests/nativeShell'
import { beforeEach, describe, expect, it, type MockInstance, vi } from 'vitest'
import { useVFrameTriggerTrainingComplete } from './useVFrameTriggerTrainingComplete'
import { useVFrame } from './vFrameIndex'

const PAGE = 'https://pages.example'

const frame = (src?: string, name?: string) =>
  render(<ConnectedFrame title="Page" src={src} name={name} />).container.querySelector('iframe')!.contentWindow!
/** As texts may hold them. */
const foreignFrame = (src: string, name = '') => {
  const element = Object.assign(document.createElement('iframe'), { src, name })
  return document.body.appendChild(element).contentWindow!
}
/** What the page at the other end hears back. */
const answersTo = (page: Window) => vi.spyOn(page, 'postMessage').mockImplementation(() => {}).mock.calls
const send = (source: Window, data: unknown, origin = PAGE) =>
  act(() => void window.dispatchEvent(new MessageEvent('message', { source, origin, data })))

let warn: MockInstance<typeof console.warn>
beforeEach(() => {
  document.body.replaceChildren()
  warn = vi.spyOn(console, 'warn').mockImplementation(() => {})
  renderHook(() => useVFrame())
})

describe('hears', () => {
  const ownWindow = () => {
    const opened = foreignFrame('about:blank') // stands in for a window apart
    vi.spyOn(window, 'open').mockReturnValue(opened)
    openConnectedPage(`${PAGE}/link`)
    return opened
  }
  const leftOpen = () => {
    const opened = ownWindow()
    disconnectPages()
    return opened
  }
  const filledByForm = () => {
    const pages = { foreign: foreignFrame(PAGE, 'sign-on'), own: frame(undefined, 'sign-on') }
    sendFrameTo('sign-on', `${PAGE}/in`)
    return pages
  }
  const ledOn = () => {
    const { rerender } = render(<ConnectedFrame title="Page" src="https://second.example" />)
    rerender(<ConnectedFrame title="Page" src={PAGE} />)
    return document.querySelector('iframe')!.contentWindow!
  }
  const removed = () => {
    const { container, unmount } = render(<ConnectedFrame title="Page" src={PAGE} />)
    const page = container.querySelector('iframe')!.contentWindow!
    unmount()
    return page
  }
  it.each<[sender: string, open: () => Window, origin: string, isHeard: boolean]>([
    ['a frame', () => frame(`${PAGE}/a?b=c`), PAGE, true],
    ['a frame of the own host', () => frame('/views?course=1'), location.origin, true],
    ['a frame that a form fills', () => filledByForm().own, PAGE, true],
    ['a frame that is led on', ledOn, PAGE, true],
    ['a window of its own', ownWindow, PAGE, true],
    ['a window of a member who has signed out', leftOpen, PAGE, false],
    ['a window that has gone elsewhere', ownWindow, 'https://elsewhere.example', false],
    ['a frame that has gone elsewhere', () => frame(PAGE), 'https://elsewhere.example', false],
    ['a frame on the same host without encryption', () => frame(PAGE), 'http://pages.example', false],
    ['a sandboxed page', () => frame('data:text/html,x'), 'null', false],
    ['a frame without a page', () => frame(), location.origin, false],
    ['a frame that has gone', removed, PAGE, false],
    ['a frame in a text', () => foreignFrame(PAGE), PAGE, false],
    ['a frame in a text that is named like one', () => filledByForm().foreign, PAGE, false],
    ['the client itself', () => window, location.origin, false],
  ])('%s from its own origin only', (_, open, origin, isHeard) => {
    const page = open()
    const answers = answersTo(page)
    send(page, { action: 'getItem', namespaceId: 'n', name: 'x' }, origin)
    expect(answers).toEqual(isHeard ? [[{ key: 'n-x', value: null, name: 'x', namespaceId: 'n' }, origin]] : [])
  })
})

it('keeps values for framed pages, but neither shows nor changes the client’s own', () => {
  noteMember(nameOf(1))
  const error = vi.spyOn(console, 'error').mockImplementation(() => {})
  const page = frame(PAGE)
  const answers = answersTo(page)
  const ask = (action: string, namespaceId: string, name: string, value?: unknown) => {
    answers.length = 0
    send(page, { action, namespaceId, name, value })
    return answers[0]?.[0]
  }
  expect(ask('setItem', 'n', 'x', { a: [1] })).toEqual({ message: 'Value set for n-x' })
  expect(ask('getItem', 'n', 'x')).toMatchObject({ key: 'n-x', value: { a: [1] } })
  ask('setItem', 'n', 'x')
  expect(ask('getItem', 'n', 'x')).toMatchObject({ value: null })

  localStorage.setItem('n-broken', '{')
  localStorage.setItem('sidebar-width', '300')
  for (const [namespaceId, name] of [
    ['n', 'broken'],
    ['sidebar', 'width'],
    ['tmp', 'oauth2-redirect'],
    ['apollo', 'cache-persist'],
    ['owner', 'of n-x'],
  ] as const)
    expect(ask('getItem', namespaceId, name)).toBeUndefined()
  expect(ask('setItem', 'sidebar', 'width', 1)).toBeUndefined()
  expect(localStorage.getItem('sidebar-width')).toBe('300')
  vi.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
    throw new DOMException('full', 'QuotaExceededError')
  })
  expect(ask('setItem', 'n', 'y', 1)).toBeUndefined()
  expect(error).toHaveBeenCalledTimes(7)
})

it('tells the device, and warns only of actions that nobody knows', () => {
  const page = frame(PAGE)
  const answers = answersTo(page)
  send(page, { action: 'getDeviceInfo', plugin: 7 })
  const value = { MOBILE: 1, TABLET: 2, DESKTOP: 3, device: 'DESKTOP', isNative: false, isExternal: false }
  expect(answers).toEqual([[{ return: 'deviceInfo', plugin: 7, value }, PAGE]])

  warn.mockClear()
  for (const data of [null, 'text', 5, {}, { action: 'ready', id: 1 }, { action: 'size' }, { action: 'changeUrl' }])
    send(page, data)
  expect(warn).not.toHaveBeenCalled()
  send(page, { action: 'heightChange' })
  send(page, { action: 'toString' })
  expect(warn.mock.calls.map(([text]) => text)).toEqual([
    'heightChange in vFrame has not been implemented yet.',
    'toString in vFrame has not been implemented yet.',
  ])
})

describe('opens an address outside the client', () => {
  const tenant = 'https://acme.example'
  const both = 'session_key=s&shared_key=k'
  it.each<[href: string, addAuthParams: boolean | undefined, framed: string, opened: string | undefined]>([
    ['https://u:p@a.example:81/p?b=2&a=1 x#top', undefined, PAGE, 'https://a.example:81/p?a=1%20x&b=2'],
    ['https://a.example/p', false, PAGE, 'https://a.example/p?'],
    [`${tenant}/file?shared_key=old&a=1`, true, PAGE, `${tenant}/file?a=1&${both}`],
    // the keys stay with the tenant, unless the client has given them to the page anyway
    ['https://a.example/p', true, PAGE, 'https://a.example/p?'],
    [`${PAGE}/p`, true, PAGE, `${PAGE}/p?`],
    [`${PAGE}/p`, true, `${PAGE}/?shared_key=k`, `${PAGE}/p?shared_key=k`],
    ['https://a.example/p', true, `${PAGE}/?shared_key=k`, 'https://a.example/p?'],
    ['tel:+4940123', true, PAGE, 'tel:+4940123'],
    ['javascript:alert(1)', undefined, PAGE, undefined],
    ['file:///etc/hosts', undefined, PAGE, undefined],
  ])('%s with keys: %s, asked by %s', (href, addAuthParams, framed, opened) => {
    vi.spyOn(console, 'error').mockImplementation(() => {})
    localStorage.setItem('main_domain', tenant)
    setCookie('session_key', 's')
    setCookie('shared_key', 'k')
    const open = vi.spyOn(window, 'open').mockReturnValue(null)
    send(frame(framed), { action: 'cordova.InAppBrowser.open', href, addAuthParams })
    expect(open.mock.calls.map(([address]) => address)).toEqual(opened ? [opened] : [])
  })
})

describe('opens a file', () => {
  const openFile = (type: string, file_name?: string) =>
    send(frame(PAGE), { action: 'openSystemFile', arraybuffer: new ArrayBuffer(3), type, file_name })

  it.each([
    ['application/pdf', true],
    ['image/png', true],
    ['text/plain; charset=utf-8', true],
    // these could run as the client's own pages
    ['text/html', false],
    ['text/plain, text/html', false],
    ['image/svg+xml', false],
    ['', false],
  ])('of the type "%s": shown at once: %s', (type, isShown) => {
    vi.useFakeTimers({ now: 5 })
    const links: HTMLAnchorElement[] = []
    vi.spyOn(HTMLAnchorElement.prototype, 'click').mockImplementation(function (this: HTMLAnchorElement) {
      links.push(this)
    })
    const objects = { createObjectURL: () => 'blob:a', revokeObjectURL() {} }
    vi.stubGlobal('URL', Object.assign(class extends URL {}, objects))
    openFile(type)
    expect(links.map(({ href, target, download }) => [href, target, download])).toEqual([
      ['blob:a', '_blank', isShown ? '' : 'file5'],
    ])
  })

  it('with the app that the phone has for it', async () => {
    const { shell } = installNativeShell()
    const getFile = vi.fn(async () => ({ localAddress: '', nativeAddress: 'native', write: async () => {} }))
    shell.files = { openFileSystem: async () => ({ getFile }) }
    shell.fileOpener = { open: vi.fn(async () => {}) }
    vi.spyOn(console, 'log').mockImplementation(() => {})
    openFile('text/html', 'a.html')
    await vi.waitFor(() => expect(shell.fileOpener?.open).toHaveBeenCalledWith('native', 'text/html'))
    expect(getFile).toHaveBeenCalledWith('a.html')
  })
})

it('a course that is done unlocks the answers until the requirements change', () => {
  const { result, rerender } = renderHook(useVFrameTriggerTrainingComplete, {
    initialProps: { requirementsMet: false },
  })
  send(window, { action: 'triggerTrainingComplete' })
  expect(result.current.enableInput).toBe(false)
  send(frame(PAGE), { action: 'triggerTrainingComplete' })
  expect(result.current.enableInput).toBe(true)
  rerender({ requirementsMet: true })
  rerender({ requirementsMet: false })
  expect(result.current.enableInput).toBe(false)
})

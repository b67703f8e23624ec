import { installNativeShell } from 'tests/nativeShell'
import { describe, expect, it, vi } from 'vitest'
import { clearSessionKeys, cookiesLoggedIn, deleteCookies, getCookie, getCookieAsync, setCookie } from './keyStore'
import { legacyGlobal } from './legacyGlobal'

const keepOutOfLocalStorage = () => {
  legacyGlobal().appSettings = { prefer_session_storage: 1 }
}

describe('on the web', () => {
  it('finds a value in whichever store still has it, the tab first', () => {
    expect(getCookie('session_key')).toBe(false)
    setCookie('session_key', 'a=b=')
    localStorage.setItem('session_key', 'of another tab')
    expect(getCookie('session_key')).toBe('a=b=')
    sessionStorage.clear()
    expect(getCookie('session_key')).toBe('of another tab')
    localStorage.clear()
    expect(getCookie('session_key')).toBe('a=b=')
  })

  it('acts as nobody else because another tab does', () => {
    setCookie('session_key', 'of the administrator')
    localStorage.setItem('original_user_id', '3')
    expect(getCookie('original_user_id')).toBe(false)
    sessionStorage.clear() // a new tab goes on with the other's session
    expect(getCookie('original_user_id')).toBe('3')
  })

  it('reads past a cookie that nobody can decode', () => {
    document.cookie = 'rate=100%; path=/'
    document.cookie = 'my+key=1+%3D+1; path=/'
    expect(getCookie('my key')).toBe('1 = 1')
    expect(getCookie('rate')).toBe('100%')
  })

  it('keeps sessions out of local storage for a tenant that wants so, and still removes older ones', () => {
    localStorage.setItem('session_key', 'old')
    keepOutOfLocalStorage()
    setCookie('shared_key', 'new')
    expect(localStorage.getItem('shared_key')).toBeNull()
    expect(sessionStorage.getItem('shared_key')).toBe('new')
    deleteCookies(['session_key'])
    expect(localStorage.getItem('session_key')).toBeNull()
  })

  it('signs out although a store is full', () => {
    vi.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
      throw new DOMException('full', 'QuotaExceededError')
    })
    setCookie('session_key', 'a')
    setCookie('shared_key', 'b')
    expect(cookiesLoggedIn()).toBe(true)
    clearSessionKeys()
    expect(cookiesLoggedIn()).toBe(false)
  })

  it('does without a store or cookies that the browser refuses', () => {
    const refuse = () => {
      throw new DOMException('refused', 'SecurityError')
    }
    vi.spyOn(document, 'cookie', 'get').mockImplementation(refuse)
    vi.spyOn(window, 'localStorage', 'get').mockImplementation(refuse)
    setCookie('session_key', 'a')
    expect(getCookie('session_key')).toBe('a')
    clearSessionKeys()
    expect(getCookie('session_key')).toBe(false)
  })

  it.each([
    ['https:', '.tenant.example', 'secure'],
    ['http:', 'tenant.example', ''],
  ])('writes and expires cookies on a page over %s', (protocol, domain, secure) => {
    vi.stubGlobal('location', { protocol, hostname: 'tenant.example' })
    const written = vi.spyOn(document, 'cookie', 'set').mockImplementation(() => {})
    setCookie('session_key', 'a%b')
    deleteCookies(['session_key'])
    const expired = 'session_key=; path=/ ; expires=Thu, 01 Jan 1970 00:00:01 GMT'
    expect(written.mock.calls.flat()).toEqual([
      `session_key=a%b; path=/ ; domain=${domain} ; ${secure}; SameSite=None;`,
      `${expired}; domain=${domain} ; ${secure}`,
      `${expired}; ${secure}`, // the server's own cookie
    ])
  })
})

describe('in the phone shell', () => {
  it('finds at the second call what only the native store has', async () => {
    installNativeShell({ keys: { session_key: 'native' } })
    keepOutOfLocalStorage() // counts on the web only
    expect(getCookie('session_key')).toBe(false)
    await vi.waitFor(() => expect(getCookie('session_key')).toBe('native'))
    expect(localStorage.getItem('session_key')).toBe('native')
  })

  it('knows from its first moment on who acts in it', () => {
    installNativeShell()
    sessionStorage.setItem('session_key', 'a')
    localStorage.setItem('original_user_id', '3')
    expect(getCookie('original_user_id')).toBe('3')
  })

  it('asks a slow store once for all who want the same key meanwhile', async () => {
    const { shell } = installNativeShell({ keys: { original_user_id: '7' }, delay: 5 })
    const ask = vi.spyOn(shell.keyStore!, 'get')
    getCookie('original_user_id')
    expect(await getCookieAsync('original_user_id')).toBe('7')
    expect(ask).toHaveBeenCalledOnce()
  })

  it('does not bring a removed or replaced key back by a slow answer', async () => {
    const { keys } = installNativeShell({ keys: { session_key: 'old', shared_key: 'old' }, delay: 5 })
    const answers = [getCookieAsync('session_key'), getCookieAsync('shared_key')]
    deleteCookies(['session_key'])
    setCookie('shared_key', 'new')
    expect(await Promise.all(answers)).toEqual([undefined, 'new'])
    expect([localStorage.getItem('session_key'), sessionStorage.getItem('session_key')]).toEqual([null, null])
    expect(localStorage.getItem('shared_key')).toBe('new')
    expect(keys).toEqual({ shared_key: 'new' })
  })
})

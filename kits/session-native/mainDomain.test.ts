import { installNativeShell } from 'tests/nativeShell'
import { describe, expect, it, vi } from 'vitest'
import { legacyGlobal } from './legacyGlobal'
import { applyTestingBranch, getLinkedDomain, getMainDomain, getMainDomainAsync, setMainDomain } from './mainDomain'
import { operator } from './operator'

const visit = (address: string) => {
  const { origin, protocol, hostname, search } = new URL(address)
  vi.stubGlobal('location', { origin, protocol, hostname, search })
}

describe('on the web', () => {
  it.each([
    ['names no host', 'https://portal.example/', 'https://portal.example'],
    [
      'names a sub-host of its own',
      'https://portal.example/?shared_key=k:acme.portal.example',
      'https://acme.portal.example',
    ],
    [
      'names a host of the build',
      'https://portal.example/?shared_key=k:acme.listed.example:81',
      'https://acme.listed.example',
    ],
    ['names a foreign host', 'https://portal.example/?shared_key=k:evil.example', 'https://portal.example'],
    ['names a look-alike', 'https://portal.example/?shared_key=k:evilportal.example', 'https://portal.example'],
    [
      'hides a foreign host',
      'https://portal.example/?shared_key=k:evil.example/.portal.example',
      'https://portal.example',
    ],
    [
      'adds a path to the host',
      'https://portal.example/?shared_key=k:portal.example/nowhere',
      'https://portal.example',
    ],
    ['names any host in development', 'http://localhost:3000/?shared_key=k:acme.example', 'https://acme.example'],
    ['names the local server in development', 'http://localhost:3000/?shared_key=k:localhost', 'http://localhost:8080'],
  ])('a link %s', (_, address, mainDomain) => {
    vi.spyOn(operator, 'tenantHosts', 'get').mockReturnValue(['listed.example'])
    visit(address)
    expect(getMainDomain()).toBe(mainDomain)
    expect(localStorage.getItem('main_domain')).toBe(mainDomain)
  })

  it('follows the stored key, and a stored main domain before it', () => {
    visit('https://portal.example/?shared_key=k:evil.example')
    localStorage.setItem('shared_key', 'k:acme.example')
    expect(getMainDomain()).toBe('https://acme.example')
    void setMainDomain('other.example')
    expect(getMainDomain()).toBe('https://other.example')
  })
})

it.each(['{"a"', 'acme.example', 'ftp://acme.example', 'https://'])(
  'a stored main domain %s counts as none',
  async (text) => {
    visit('https://portal.example/')
    localStorage.setItem('main_domain', text)
    sessionStorage.setItem('main_domain', 'https://acme.example')
    expect(getMainDomain()).toBe('https://acme.example')
    sessionStorage.setItem('main_domain', text)
    expect(getMainDomain()).toBe('https://portal.example')

    localStorage.clear()
    sessionStorage.clear()
    installNativeShell({ keys: { main_domain: text } })
    expect(await getMainDomainAsync()).toBeUndefined()
  },
)

describe('in the phone shell', () => {
  it.each([
    ['com.brevanto.all', ''],
    ['com.example.acme', 'https://acme.example.com'],
    ['com.vexlo.brask', operator.braskAddress],
  ])('the build %s starts at "%s"', (bundleId, mainDomain) => {
    installNativeShell({ bundleId })
    localStorage.setItem('testing_branch', 'b')
    expect(getMainDomain()).toBe(mainDomain)
    expect(localStorage.getItem('main_domain')).toBeNull()
  })

  it.each([
    ['acme.example', 'https://acme.example'],
    ['HTTPS://Acme.example:443/rooms', 'https://acme.example'],
    ['http://acme.example', 'https://acme.example'],
    ['acme.portal.example', 'https://acme.example'], // as its settings name it
    ['harbour.listed.example', 'https://harbour.listed.example'],
    ['http://listed.example', 'https://listed.example'],
    ['evil.example', undefined],
    ['acme.example.evil.example', undefined],
    ['https://acme.example@evil.example', undefined],
    ['https://evil.example\\@acme.example', undefined],
    ['evil.acme.example', undefined],
    ['acme.example:8443', undefined],
    ['evillisted.example', undefined],
    ['localhost', undefined],
    ['https://', undefined],
  ])('a link that names %s to a member of acme.example leads to %s', (address, mainDomain) => {
    vi.spyOn(operator, 'tenantHosts', 'get').mockReturnValue(['listed.example'])
    visit('http://localhost/')
    installNativeShell()
    void setMainDomain('acme.example')
    legacyGlobal().appSettings = { domain_name: 'acme.portal.example' }
    expect(getLinkedDomain(address)).toBe(mainDomain)
  })

  it('a build for any tenant remembers the one that the native store knows', async () => {
    installNativeShell({ keys: { main_domain: 'https://acme.example' } })
    expect(await getMainDomainAsync()).toBe('https://acme.example')
    expect(getMainDomain()).toBe('https://acme.example')
  })
})

it.each([
  ['https://p.q', 'https://b-p.q'],
  ['https://x-p.q:81/path', 'https://b-p.q:81'],
  ['https://x-y-p.q', 'https://b-x-y-p.q'],
  ['http://localhost:8080', 'http://localhost:8080'],
])('the testing branch turns %s into %s', (address, branched) => {
  expect(applyTestingBranch(address)).toBe(address)
  localStorage.setItem('testing_branch', 'b')
  expect(applyTestingBranch(address)).toBe(branched)
  for (const text of ['{"b"}', 'a b', 'other.example/']) {
    localStorage.setItem('testing_branch', text)
    expect(applyTestingBranch(address)).toBe(address)
  }
})

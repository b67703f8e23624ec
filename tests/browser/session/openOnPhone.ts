import { type Browser, devices, type Page } from 'playwright-core'
import type { Tenant } from 'tenant/src/tenant'
import { openElsewhere } from '../member'
import { profileButton } from '../page'
import { openPage } from '../usedPages'
import { endHidden } from './endHidden'
import { installPhoneShell } from './phoneShell'

const phone = devices['Pixel 7']

/** Where members use the client on a phone. */
export const phonePlaces = ['browser', 'app'] as const

/** Opens the client on a phone for a member who has signed in there before. */
export async function openOnPhone(
  place: (typeof phonePlaces)[number],
  browser: Browser,
  tenant: Tenant,
  member: Tenant['data']['members'][number],
  path = '/',
) {
  if (place === 'browser') return openElsewhere(browser, tenant, member, path, phone)
  const { data, sessions } = tenant
  const page = await openPage(browser, data.origin, phone)
  const context = page.context()
  const link = new URLSearchParams({ ...sessions.open(member.id), vapMainUrl: data.origin })
  await context.route('https://content.*/logos/*', (route) => route.fulfill({ contentType: 'image/png', body: '' }))
  await installPhoneShell(context, 'com.brevanto.all', `combrevantoall://${path}?${link}`)
  await page.goto('/')
  await profileButton(page, member).waitFor()
  return page
}

/** The phone ends the page, which nobody sees any more; its member opens the client again. Apps begin at their start page. */
export async function restartOnPhone(page: Page, path = '/') {
  const isApp = await page.evaluate(() => !!window.nativeShell)
  const next = await endHidden(page, { isApp })
  if (isApp)
    await next.addInitScript(() => {
      window.name = 'launched' // without the link
    })
  await next.goto(isApp ? '/' : path)
  return next
}

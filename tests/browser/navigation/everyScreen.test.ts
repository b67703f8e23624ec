/*
 * Leads three members through one screen for each first path segment and checks that each shows
 * content, a title and its phrases. The paths come from the client's own route table, so a new
 * route joins the tour by itself. The client's phrases are removed from the tenant first, which
 * makes it rely on those it brings along. The members walk at the same time and collect their
 * errors in one list, which is checked at the end.
 */
import type { Page } from 'playwright-core'
import { generatePath } from 'react-router'
import { clientPhrases } from 'tenant/src/data/clientPhrases'
import { expect } from 'vitest'
import { routes } from '~/navigation/routes'
import { CREW_CHAT } from '../chatting'
import { openElsewhere, supportOf } from '../member'
import { follow } from '../page'
import { test } from '../test'

/**
 * Values for the parameters in the routes. generatePath throws if a required one is missing, so a
 * route with a new parameter needs an entry here.
 */
const ids = { roomId: '1', postId: '1', userId: '2', formId: '5', collectionName: 'welcome', altPostId: 'course-1' }
const { logout, chatRoom, ...others } = routes
const paths = Object.values(others).map((path: string) => generatePath(path, { ...ids, pluginId: '1' }))
/** One path for each beginning: those that begin alike show the same screen. */
const tour = [CREW_CHAT, ...new Map(paths.toReversed().map((path) => [path.split('/')[1], path])).values()]

/** What stands on a screen beside its title, once it has come. */
const contentOf = (page: Page) =>
  page.evaluate(() => {
    const main = document.querySelector('main')
    // The text inside a frame isn't part of textContent, so a fixed sentence stands for it, long
    // enough to pass the check for 20 characters.
    if (main?.querySelector('iframe')) return 'the page of somebody else'
    const title = main?.querySelector('h1, h2')?.textContent ?? ''
    // The title and the lines that begin with "Loading" are taken out, or a screen that is still
    // waiting would count as filled.
    return main?.textContent
      .replace(title, '')
      .replace(/^Loading.*/gm, '')
      .trim()
  })

test('no screen is empty, a mere title or without words, whoever opens it', async ({ browser, server: { tenant } }) => {
  const { members, rooms, settings, languageMap } = tenant.data
  for (const phrases of [languageMap, ...settings.languages.map((language) => language.languageMap)])
    for (const id in clientPhrases) delete phrases[id] // as on a server that has never met this client
  const errors: string[] = []

  async function goThrough(name: string, width: number) {
    const member = members.find(({ username }) => username === name)!
    const viewport = { width, height: 900 }
    const page = await openElsewhere(browser, tenant, member, '/calendar', { viewport, reducedMotion: 'reduce' })
    page.on('pageerror', (error) => errors.push(`${page.url()}, ${name}: ${error}`))
    page.on('console', (message) => {
      if (/Missing translation/.test(message.text())) errors.push(`${page.url()}, ${name}: ${message.text()}`)
    })
    for (const path of tour) {
      await follow(page, path)
      const place = `${path}, ${name}, ${width} px`
      // The s flag lets the dot match line breaks, so 20 characters may be spread over several
      // lines.
      await expect.poll(() => contentOf(page), { message: place }).toMatch(/.{20}/s)
      const isNotice = path.startsWith('/login/') // has no plugin to lead to
      if (!isNotice)
        await expect.poll(() => page.locator('main h1').count(), { message: `${place}: title` }).toBeGreaterThan(0)
      // A soft expectation notes the failure and goes on, so one run names each screen that lacks
      // phrases.
      expect.soft(await page.locator('.translate:empty').count(), `${place}: missing phrases`).toBe(0)
    }
  }
  // Done before the pages open, so the room has its additional member from the first query on.
  rooms[0]!.memberIds.push(supportOf(tenant).id)
  await Promise.all([goThrough('ada', 1280), goThrough('ben', 390), goThrough('AppSupport', 390)])
  expect(errors).toEqual([])
})

/*
 * Measures in a browser how long members wait and how smoothly pages move, and prints each result
 * beside its limit. `bench` starts two servers and runs the measures whose name fits, five times
 * each. A typical run fills the tenant's data in memory, signs in, opens a page, lets it come to
 * rest and then starts a watcher, whose returned function gives the number at the end. The data
 * outlives the rounds and is shared by the measures on one server, so the helpers mostly fill up
 * to a target, and the order of the list matters.
 */
import type { Locator, Page } from 'playwright-core'
import { formOf } from 'tenant/src/data/forms'
import { listen } from 'tenant/src/listen'
import { launch } from '../browser/launch'
import { enlarge, largeMeasures } from './largeTenant'
import {
  FIELDS,
  lengthen,
  type Measure,
  openComposedHome,
  openHome,
  paragraph,
  type Server,
  signIn,
  typeAndErase,
  watchFrames,
  watchHeldFrames,
} from './measuring'
import { measureTaps } from './taps'

/** A text as members write it, with all that the renderer looks for. */
const longText = (letters: number) => {
  const parts: string[] = []
  for (let at = 1, length = 0; length < letters; at++) {
    parts.push(
      `<p>${paragraph(60, at)} <strong>${paragraph(3, at)}</strong> #tide${at % 9} https://example.org/${at} @ada ${paragraph(20, at)}</p>`,
      `<ul><li>${paragraph(8, at)}</li><li>${paragraph(8, at + 1)}</li></ul>`,
      `<table><tbody><tr><td style="background-color: #F7DA64">${paragraph(5, at)}</td><td>${at}</td></tr></tbody></table>`,
    )
    // Markup counts as letters here, and the length is checked only between rounds, so the text
    // ends with a whole table and is somewhat longer than asked for.
    length = parts.join('').length
  }
  return parts.join('')
}

const openText = async (page: Page, server: Server, body: string) => {
  server.tenant.data.workbenchText.body = body
  await signIn(page, server)
  await page.goto(`${server.url}/workbench/richtext`)
  await page.getByRole('article').locator('p').first().waitFor()
}
const write = async (page: Page) => {
  await page.getByRole('button', { name: 'Edit' }).click()
  await page.locator('[contenteditable=true]').click()
}

/** Scrolls down a list as fast as its pages come, until it has so many rows. */
const scrollDown = (list: Locator, wanted: number) =>
  list.evaluate(async (rows, count) => {
    // The rows themselves need not be what scrolls, so this climbs to the nearest element, from
    // the list upwards, that both overflows and has `overflow-y: auto`. The rows must overflow it
    // already: without such an element the climb ends at null and throws.
    let panel = rows
    while (panel.scrollHeight <= panel.clientHeight || getComputedStyle(panel).overflowY !== 'auto')
      panel = panel.parentElement!
    // Runs inside the page, one step of 400 pixels a frame, so no messages between test and
    // browser slow the scrolling. The list must be able to grow to `count` children that stay in
    // the document, otherwise the loop doesn't end.
    while (rows.children.length < count) {
      panel.scrollBy({ top: 400 })
      await new Promise(requestAnimationFrame)
    }
  }, wanted)

const ROWS = 500

/** Scrolls down the home feed as fast as its pages come; returns the longest gap between two frames. */
async function scrollFeed(page: Page, server: Server) {
  await signIn(page, server)
  await page.locator('button[aria-current]').first().waitFor()
  // Starts after the first marked button is there, so that signing in and loading stay out of the
  // gap. The same button then tells the feed's list from others with `data-rows`.
  const longestGap = await watchFrames(page)
  await scrollDown(
    page
      .locator('[data-rows]')
      .filter({ has: page.locator('button[aria-current]') })
      .first(),
    ROWS,
  )
  return longestGap()
}

/** Opens a draft whose form has many fields and a text of 5,000 words, to type in its text or in another field. */
async function openLongDraft(page: Page, server: Server) {
  const { data } = server.tenant
  const draft = data.posts.find((post) => post.draft && post.userId === 1)!
  // The way from a draft to its form leads over the folder: the post knows the folder, and the
  // folder names the form. These are the server's own objects, so changing them here changes what
  // it serves.
  const folder = data.rooms.flatMap((room) => room.folders).find(({ id }) => id === draft.folderId)!
  lengthen(data.forms.find(({ id }) => id === folder.formId)!)
  draft.content.form.body = { name: 'body', value: longText(35_000) }
  await signIn(page, server)
  await page.goto(`${server.url}/posts?status=draft`)
  await page.locator('[data-rows] > *').filter({ hasText: draft.content.title }).first().click()
  await page.locator('[contenteditable=true]').waitFor()
}

/** While a member types and the draft is saved. */
async function typeInDraft(page: Page) {
  const longestFrame = await watchHeldFrames(page)
  await page.keyboard.type('the quick harbour pilot comes aboard before the tide', { delay: 60 })
  await page.waitForTimeout(5000)
  return longestFrame()
}

/** Builds a form that has fields of every type: while a label is typed, and when the preview follows it. */
async function typeLabel(page: Page, server: Server) {
  const form = server.tenant.data.forms.find(({ id }) => id === formOf('inspection').id)!
  lengthen(form)
  await signIn(page, server)
  await page.goto(`${server.url}/forms/${form.id}`)
  const card = page.getByRole('group', { name: 'ship', exact: true })
  await card.getByRole('button', { name: 'Details of ship' }).click()
  await page.locator('section [contenteditable=true]').waitFor()
  await page.waitForTimeout(2000) // until the page is at rest
  await card.locator('input[name=input]').click()
  const longestFrame = await watchHeldFrames(page)
  for (const word of [' harbour', ' pilot', ' engine']) {
    await page.keyboard.type(word, { delay: 60 })
    // The typed word starts with a space to part it from the one before, while the preview is
    // searched without it. Waiting here keeps the next word from starting before the preview has
    // caught up.
    await page.locator('section').getByText(word.trim()).waitFor()
    await page.waitForTimeout(500)
  }
  return longestFrame()
}

const LINKS = 300

/** Searches for one menu link after the other; each time that the field is emptied all come back. */
async function searchLinks(page: Page, server: Server) {
  const { plugins } = server.tenant.data
  const link = plugins.find(({ type }) => type === 'MenuLink')!
  // The target is for plugins of every type together, so the links alone may be somewhat fewer
  // than 300. In the next round the list is full and nothing is added.
  for (let id = 10_000; plugins.length < LINKS; id++) {
    const label = `${paragraph(2, id)} ${id}`
    plugins.push({ ...link, id, label, options: { ...(link.options as object), title: label } })
  }
  await signIn(page, server)
  await page.goto(`${server.url}/plugin-manager`)
  const cards = page.getByRole('tabpanel').getByRole('group')
  await cards.nth(LINKS / 2).waitFor({ state: 'attached' })
  await page.waitForTimeout(1000) // until the page is at rest
  const longestFrame = await watchHeldFrames(page)
  await page.getByRole('tabpanel').getByRole('textbox').click()
  await typeAndErase(page)
  return longestFrame()
}

const ENTRIES = 2000

/** Moves one menu link after the other into another category, in the editor of a menu with so many entries. */
async function moveLinks(page: Page, server: Server) {
  const { order, menuItems } = server.tenant.data.menu
  for (let at = 0; Object.keys(menuItems).length < ENTRIES; at++) {
    // Fifty links share a category: `at` 0 to 49 go to section0, 250 to 299 to section5. The
    // categories count as entries too, so the loop has to add more than 255 entries before the
    // section5 that is chosen below exists.
    const category = `section${Math.floor(at / 50)}`
    if (!menuItems[category]) {
      menuItems[category] = { id: category, __typename: 'Category', value: `Area ${category}`, children: [] }
      order.push(category)
    }
    menuItems[category].children!.push(`bench${at}`)
    menuItems[`bench${at}`] = { id: `bench${at}`, __typename: 'Link', value: `Place ${at}`, href: `/rooms/${at}` }
  }
  await signIn(page, server)
  await page.goto(`${server.url}/menuEditor`)
  const rows = page.getByRole('main').getByRole('list')
  await rows.getByRole('button', { name: 'Calendar', exact: true }).waitFor()
  await page.waitForTimeout(1000) // until the page is at rest
  const longestFrame = await watchHeldFrames(page)
  const press = { delay: 60 } // nobody presses and lets go within one frame
  for (const name of ['Calendar', 'My tasks', 'Notifications']) {
    await rows.getByRole('button', { name, exact: true }).click(press)
    await page.getByRole('combobox', { name: /^Parent/ }).click(press)
    await page.getByRole('option', { name: 'Area section5', exact: true }).click(press)
    await page.getByRole('button', { name: 'Save', exact: true }).click(press)
    await page.getByText(`${name} has been moved`).waitFor()
    await page.waitForTimeout(500)
  }
  return longestFrame()
}

const TILES = 60
const MENU_LINKS = 500

/** Writes on the name of a collection with so many tiles, in a menu with so many links. */
async function nameCollection(page: Page, server: Server) {
  const { menu, collections } = server.tenant.data
  const { config } = collections[0]!
  // One loop fills both: tiles are added only along with new links. A menu that had reached 500
  // entries in some other way would leave the collection short, and the wait for its 60th tile,
  // `nth(59)`, would fail. That is why this has to run before `moveLinks` lets the menu grow.
  for (let id = 10_000; Object.keys(menu.menuItems).length < MENU_LINKS; id++) {
    const link = { id: `l${id}`, __typename: 'Link' as const, value: paragraph(2, id), linkFormType: 'room' }
    menu.menuItems[link.id] = { ...link, href: `/rooms/${id}`, svgIcon: { name: 'faComments', type: 'solid' } }
    if (config.items.length < TILES) config.items.push({ itemId: link.id, type: 'room', hideFolders: false })
  }
  await signIn(page, server)
  await page.goto(`${server.url}/collections`)
  await page.getByRole('button', { name: 'Edit:' }).first().click()
  await page
    .locator('[aria-roledescription=draggable]')
    .nth(TILES - 1)
    .waitFor()
  await page.waitForTimeout(1000) // until the page is at rest
  await page.getByRole('textbox', { name: 'Name', exact: true }).click()
  const longestFrame = await watchHeldFrames(page)
  await typeAndErase(page)
  return longestFrame()
}

const PHRASES = 3000
const LANGUAGES = 12

/** Searches so many phrases, each time until all are back, and changes one in a cell. */
async function writePhrases(page: Page, server: Server) {
  const { languageMap, settings } = server.tenant.data
  for (let id = 0; Object.keys(languageMap).length < PHRASES; id++) languageMap[`phrase_${id}`] = paragraph(6, id)
  const { languages } = settings
  // A new language is a copy of the first under the next number: after three languages comes id 4.
  while (languages.length < LANGUAGES) languages.push({ ...languages[0]!, id: languages.length + 1 })
  // Gives each language a map of its own, so that a change in one doesn't show in the others, and
  // sets it anew in every round.
  for (const language of languages) language.languageMap = { ...languageMap }
  await signIn(page, server)
  await page.goto(`${server.url}/languages`)
  const cell = page.getByRole('row').nth(3).getByRole('gridcell').nth(2)
  await cell.waitFor()
  await page.waitForTimeout(1000) // until the page is at rest
  const longestFrame = await watchHeldFrames(page)
  await page.getByRole('textbox', { name: 'Find phrases' }).click()
  await typeAndErase(page, 700)
  await cell.click()
  await page.keyboard.type('Tide')
  await page.keyboard.press('Enter')
  await page.waitForTimeout(1500)
  return longestFrame()
}

const ROOMS = 500

/** Opens a tab of the member management for who is in so many rooms. */
async function openAmongRooms(page: Page, server: Server, hash: string) {
  const { rooms, members } = server.tenant.data
  const ben = members[1]!
  // A shallow copy shares the nested data of the first room, such as its folders. `memberIds` and
  // `ownerIds` are therefore given anew, since a member pushed into a shared list would turn up in
  // all copies.
  for (let id = 10_000; rooms.length < ROOMS; id++)
    rooms.push({ ...rooms[0]!, id, name: `${paragraph(2, id)} ${id}`, memberIds: [ben.id], ownerIds: [] })
  await signIn(page, server)
  await page.goto(`${server.url}/membermanagement#${hash}`)
  return ben
}

/** Searches for rooms, each time until all are back, and changes one of them. */
async function searchRooms(page: Page, box: Locator) {
  // `box` is a locator for the control beside a room, a checkbox on one tab and a switch on the
  // other, which lets both measures share these steps. Its first match is clicked after the search
  // was erased.
  await box.first().waitFor()
  await page.waitForTimeout(1000) // until the page is at rest
  const longestFrame = await watchHeldFrames(page)
  await page.getByRole('tabpanel').getByPlaceholder('Find rooms').click()
  await typeAndErase(page)
  await box.first().click()
  await page.waitForTimeout(1000)
  return longestFrame()
}

const EVENTS = 500
const MONTHS = 4

/** Turns the pages of a calendar with so many events a month; returns the longest gap between two frames. */
async function turnMonths(page: Page, { url, tenant }: Server) {
  const { posts } = tenant.data
  const event = posts.find(({ content }) => content.form.event_datetime)!
  const now = new Date()
  for (let at = 0; at < MONTHS * EVENTS && posts.length < 10_000; at++) {
    const month = now.getMonth() + Math.floor(at / EVENTS)
    // With `at` 999 this is next month, and the start falls on day 20 at 15:00. Days stop at 28 so
    // that they exist in any month, and a month beyond December runs over into the next year by
    // itself.
    const start = new Date(now.getFullYear(), month, 1 + (at % 28), at % 24).getTime() / 1000
    // Times are in seconds. Lengths run from 1 to 40 hours, so some events reach over several
    // days: `at` 999 lasts 40 hours and is marked as all day, since 999 divides by 3.
    const value = { start_datetime: start, end_datetime: start + 3600 * (1 + (at % 40)), allDayChecked: at % 3 === 0 }
    const form = { event_datetime: { name: 'event_datetime', value } }
    posts.push({ ...event, id: 1_000_000 + at, content: { ...event.content, title: paragraph(3, at), form } })
  }
  await signIn(page, { url, tenant } as Server)
  await page.goto(`${url}/calendar`)
  // The button for further events shows up where a day has more than fit, which tells that the
  // events have been drawn and not just the empty month.
  await page
    .getByRole('button', { name: /^\+\d+ more/ })
    .first()
    .waitFor()
  const longestGap = await watchFrames(page)
  // Starts at 1 because the first month is already open: three turns go through the four filled
  // months.
  for (let turned = 1; turned < MONTHS; turned++) {
    await page.getByRole('button', { name: 'Next' }).click()
    await page.waitForTimeout(1500) // until its events have come, which may be known from the month before
  }
  return longestGap()
}

const MEMBERS = 3000

/** Has an event read by so many, and opens it for who manages it. */
async function openWideEvent(page: Page, server: Server) {
  const { members, rooms, posts } = server.tenant.data
  const folder = rooms.flatMap((room) => room.folders).find(({ formId }) => formId === formOf('event').id)!
  const event = posts.find(({ folderId, draft }) => folderId === folder.id && !draft)!
  const { memberIds } = rooms.find(({ id }) => id === event.roomId)!
  for (let id = 100_000; memberIds.length < MEMBERS; id++) {
    members.push({ ...members[2]!, id, username: `reader${id}`, displayName: `Reader ${id}` })
    memberIds.push(id)
  }
  await signIn(page, server)
  await page.goto(`${server.url}/rooms/${event.roomId}/posts/${event.id}`)
  await page.getByRole('button', { name: 'Manage attendees' }).waitFor()
}

/**
 * Opens the members' answers, scrolls through them, checks a member in and filters; returns the longest gap between two
 * frames.
 */
async function manageAnswers(page: Page, server: Server) {
  await openWideEvent(page, server)
  const longestGap = await watchFrames(page)
  await page.getByRole('button', { name: 'Manage attendees' }).click()
  const list = page.getByRole('dialog').getByRole('table')
  // A locator is looked up anew at each use: here it is the first box of the whole list, after the
  // scrolling the first one then present, and after the filter the first that it leaves.
  const box = list.getByRole('checkbox').first()
  await box.waitFor()
  await list.evaluate(async ({ parentElement: panel }) => {
    // Bound by frames, not by rows: 120 steps of 400 pixels go at most 48,000 pixels down, and the
    // end of the list merely stops the movement.
    for (let frame = 0; frame < 120; frame++) {
      panel!.scrollBy({ top: 400 })
      await new Promise(requestAnimationFrame)
    }
  })
  await box.click()
  await page.waitForTimeout(1000) // all counts of the event are read again
  await page.getByRole('combobox', { name: 'Filter' }).click()
  await page.getByRole('option', { name: 'No Response' }).click()
  await box.waitFor()
  return longestGap()
}

const MESSAGES = 1000

/** Opens a chat and scrolls back to its first message; returns the longest gap between two frames. */
async function scrollChat(page: Page, server: Server) {
  const chat = server.tenant.data.chats[0]!
  const stored = chat.messages[0]!
  const text = (at: number) =>
    at % 9 ? paragraph(3 + (at % 30), at) : `<p>${paragraph(9, at)} <strong>${at}</strong></p><ul><li>tide</li></ul>`
  // Replaces the messages instead of adding to them, so those that the writing measure sends are
  // gone in the next round and the ids run from 1 to 1,000 again.
  chat.messages = Array.from({ length: MESSAGES }, (_, at) => {
    // Members write four messages in a row, in turn: with three members, messages 4 to 7 are the
    // second one's, and 12 to 15 the first one's again.
    const [author] = chat.memberIds.slice(Math.floor(at / 4) % chat.memberIds.length)
    return { ...stored, id: at + 1, uuid: crypto.randomUUID(), userId: author!, content: text(at) }
  })
  await signIn(page, server)
  await page.goto(`${server.url}/rooms/${chat.id}/chat`)
  await page.locator('.chat-message').first().waitFor()
  const longestGap = await watchFrames(page)
  await page.locator('.chat-messages-container').evaluate(async (list, count) => {
    // Scrolls upwards, as older messages lie above, and stops when a thousand are in the document
    // at once. Each step waits for a frame, which gives the page time to add what has arrived.
    while (list.querySelectorAll('.chat-message').length < count) {
      list.scrollBy({ top: -400 })
      await new Promise(requestAnimationFrame)
    }
  }, MESSAGES)
  return longestGap()
}

const LEARNERS = 500

/** Scrolls down the list of so many learners as fast as its pages come; returns the longest gap between two frames. */
async function scrollLearners(page: Page, server: Server) {
  const { members, rooms } = server.tenant.data
  const courses = rooms.filter(({ area }) => area === 'Courses')
  // The target counts members who aren't disabled. Readers from `openWideEvent` would count as
  // well, and then nobody would be added to the courses here, so this measure belongs before that
  // one.
  for (let id = 200_000; members.filter(({ disabled }) => !disabled).length < LEARNERS; id++) {
    members.push({ ...members[2]!, id, username: `learner${id}`, displayName: `Learner ${id}` })
    for (const { memberIds } of courses) memberIds.push(id)
  }
  await signIn(page, server)
  await page.goto(`${server.url}/training`)
  await page.getByRole('tab', { name: 'Learners' }).click()
  await page.getByRole('button', { name: 'Show courses' }).first().waitFor()
  await page.waitForTimeout(1000) // until the page is at rest
  const longestGap = await watchFrames(page)
  await scrollDown(page.locator('[data-rows]'), LEARNERS)
  return longestGap()
}

const MAPPINGS = 60

/** Opens the mappings of a directory that fills so many fields of the profile. */
async function openMappings(page: Page, server: Server) {
  const { appSettings, forms, settings } = server.tenant.data
  // The setting may hold the id as text, and `===` would never match that with a number.
  const form = forms.find(({ id }) => id === Number(appSettings.profile_form_id))!
  lengthen(form, MAPPINGS)
  const [sync] = settings.externalSync.syncSettings
  // Overwrites the mappings with one for each field of the lengthened form: a field `ship` gets
  // the key `ldap-ship`.
  sync!.userAttributes = form.fields.map(({ name }) => ({ profileFormKey: name, syncKey: `ldap-${name}` }))
  await signIn(page, server)
  await page.goto(`${server.url}/membermanagement?syncSettingId=${sync!.id}#external-sync`)
  const tab = page.getByRole('dialog').getByRole('tab', { name: 'User attributes' })
  await tab.waitFor()
  await page.waitForTimeout(1000) // until the page is at rest
  // The tab is handed back unopened, so that a caller decides whether opening it falls into its
  // watch.
  return tab
}

/** What members wait for, with the longest wait in ms that they don't notice as one; and what their devices hold. */
const measures: Measure[] = [
  { name: 'home shows its menu and first rows', limit: 850, run: async (...at) => (await openHome(...at)).shown },
  {
    name: 'home shows them with a processor four times slower',
    limit: 2400,
    run: async (...at) => (await openHome(...at, 4)).shown,
  },
  { name: 'home shows them with its composed page', limit: 1030, run: (...at) => openComposedHome(...at) },
  {
    name: 'home shows them with its composed page and a processor four times slower',
    limit: 3800,
    run: (...at) => openComposedHome(...at, 4),
  },
  {
    name: 'long while home is drawn',
    limit: 13,
    unit: 'tasks',
    run: async (...at) => (await openHome(...at)).longTasks,
  },
  {
    name: 'long while home is drawn with a processor four times slower',
    limit: 26,
    unit: 'tasks',
    run: async (...at) => (await openHome(...at, 4)).longTasks,
  },
  { name: 'for home', limit: 110, unit: 'requests', run: async (...at) => (await openHome(...at)).requests },
  {
    name: `the longest gap between frames while ${ROWS} posts of the home feed scroll by`,
    limit: 100,
    run: scrollFeed,
  },
  {
    name: `heap after ${ROWS} posts of the home feed`,
    limit: 60,
    unit: 'MB',
    async run(page, server) {
      await scrollFeed(page, server)
      const session = await page.context().newCDPSession(page)
      // Without a collection first, garbage that just hasn't been cleared yet would count as
      // memory the page holds.
      await session.send('HeapProfiler.collectGarbage')
      return (await session.send('Runtime.getHeapUsage')).usedSize / 1e6
    },
  },
  {
    name: 'a text of 200 kB shows its first screen after its data',
    limit: 100,
    async run(page, server) {
      // The page is loaded with a short text first, so that the result has only the new text in
      // it, not the start of the page.
      await openText(page, server, '<p>short</p>')
      server.tenant.data.workbenchText.body = `<p id="start">start</p>${longText(200_000)}`
      await page.getByRole('button', { name: 'Reload' }).click()
      return page.evaluate(async () => {
        do await new Promise((next) => requestAnimationFrame(next))
        while (!document.getElementById('start'))
        await new Promise<void>((done) => setTimeout(done)) // after this frame has been drawn
        const answers = performance.getEntriesByType('resource') as PerformanceResourceTiming[]
        // Both times count from the start of the page's navigation. The last `text.json` is the
        // reloaded one, as an earlier load may have left an entry too: an answer complete at 2,400
        // and drawn at 2,460 gives 60 ms.
        return performance.now() - answers.filter(({ name }) => name.endsWith('/text.json')).at(-1)!.responseEnd
      })
    },
  },
  {
    name: 'the first letter appears after the editor was opened',
    limit: 500,
    async run(page, server) {
      await openText(page, server, '<p>short</p>')
      // Taken from the page's own clock, since the end is read there as well. The click on Edit
      // comes after it and is part of the wait.
      const start = await page.evaluate(() => performance.now())
      await write(page)
      await page.keyboard.press('x')
      return page.evaluate(async (start) => {
        while (!document.querySelector('[contenteditable=true]')!.textContent.includes('x'))
          await new Promise((next) => requestAnimationFrame(next))
        return performance.now() - start
      }, start)
    },
  },
  {
    name: 'a letter appears in a text of 5,000 words (the slowest of 50)',
    limit: 100,
    async run(page, server) {
      await openText(page, server, longText(35_000))
      await write(page)
      await page.evaluate(() => {
        // Event entries measure from the input until the next drawing. The observer is set after
        // the clicks in `write`, so that these aren't counted, and the list hangs on `window`
        // because the later evaluate can't reach the variables of this one.
        const waits: number[] = []
        const watch = new PerformanceObserver((list) => waits.push(...list.getEntries().map((entry) => entry.duration)))
        watch.observe({ type: 'event', durationThreshold: 16 } as PerformanceObserverInit)
        Object.assign(window, { waits })
      })
      await page.keyboard.type('the quick harbour pilot comes aboard before the tide', { delay: 60 })
      await page.waitForTimeout(1000)
      // Events faster than the threshold aren't reported. If none was slow enough, the 0 stands
      // in, where `Math.max` of nothing would give minus infinity.
      return page.evaluate(() => Math.max(0, ...(window as unknown as { waits: number[] }).waits))
    },
  },
  {
    name: `the longest frame while a member types in one of ${FIELDS} fields of a draft`,
    limit: 50,
    async run(page, server) {
      await openLongDraft(page, server)
      await page.getByLabel('field_7').click()
      return typeInDraft(page)
    },
  },
  {
    name: `the longest frame while a member types in the text of a draft, with ${FIELDS} fields`,
    limit: 50,
    async run(page, server) {
      await openLongDraft(page, server)
      await page.locator('[contenteditable=true]').click()
      return typeInDraft(page)
    },
  },
  {
    name: `the longest frame while an administrator types a label in a form of ${FIELDS} fields`,
    limit: 50,
    run: typeLabel,
  },
  {
    name: `the longest frame while an administrator searches ${LINKS} menu links`,
    limit: 50,
    run: searchLinks,
  },
  {
    // before the next one: the menu stays as large as a measure has made it
    name: `the longest frame while a collection with ${TILES} tiles of ${MENU_LINKS} menu links gets its name`,
    limit: 50,
    run: nameCollection,
  },
  {
    name: `the longest frame while an administrator moves links in a menu of ${ENTRIES} entries`,
    limit: 50,
    run: moveLinks,
  },
  {
    name: `the longest frame while somebody chooses which of ${ROOMS} rooms are copied`,
    limit: 100,
    async run(page, server) {
      const { displayName } = await openAmongRooms(page, server, 'copy-member-permissions')
      await page.getByRole('combobox').fill(displayName)
      await page.getByRole('option', { name: displayName }).click()
      return searchRooms(page, page.getByRole('listitem').getByRole('checkbox'))
    },
  },
  {
    name: `the longest frame while somebody keeps one of ${ROOMS} rooms from home feeds`,
    limit: 100,
    async run(page, server) {
      await openAmongRooms(page, server, 'homefeed-dashboard')
      return searchRooms(page, page.getByRole('table').getByRole('switch'))
    },
  },
  {
    name: `the longest gap between frames while the pages of a calendar with ${EVENTS} events a month are turned`,
    limit: 100,
    run: turnMonths,
  },
  {
    name: `the longest gap between frames while ${LEARNERS} learners scroll by`,
    limit: 100,
    run: scrollLearners,
  },
  {
    name: `the longest gap between frames while somebody goes through the answers of ${MEMBERS} members`,
    limit: 100,
    run: manageAnswers,
  },
  {
    name: `the longest gap between frames while ${MESSAGES} messages of a chat scroll by`,
    limit: 100,
    run: scrollChat,
  },
  {
    name: `the longest gap between frames while a member writes messages below ${MESSAGES} others`,
    limit: 50,
    async run(page, server) {
      // Its number isn't used: this is run for what it leaves behind, a chat with 1,000 messages
      // in the document, and a new watcher then follows the writing alone.
      await scrollChat(page, server)
      await page.locator('.chat-view-container').getByRole('textbox').click()
      const longestGap = await watchFrames(page)
      for (const text of ['the quick harbour pilot', 'comes aboard', 'before the tide']) {
        await page.keyboard.type(text, { delay: 60 })
        await page.keyboard.press('Enter')
      }
      await page.waitForTimeout(1000)
      return longestGap()
    },
  },
  {
    name: `the longest frame while ${PHRASES} phrases are searched and changed in ${LANGUAGES} languages`,
    limit: 50,
    run: writePhrases,
  },
  {
    name: `the longest frame while ${MAPPINGS} mappings of a directory come up`,
    limit: 100,
    async run(page, server) {
      const tab = await openMappings(page, server)
      const longestFrame = await watchHeldFrames(page)
      await tab.click()
      await page.getByRole('textbox', { name: 'Sync key' }).last().waitFor()
      await page.waitForTimeout(1000)
      return longestFrame()
    },
  },
  {
    name: `the longest frame while somebody writes in one of ${MAPPINGS} mappings of a directory`,
    limit: 50,
    async run(page, server) {
      await (await openMappings(page, server)).click()
      await page.getByRole('textbox', { name: 'Sync key' }).last().click()
      await page.waitForTimeout(1000)
      const longestFrame = await watchHeldFrames(page)
      await typeAndErase(page)
      return longestFrame()
    },
  },
]

/** Prints the middle one of five runs of each measure whose name has the text, in a new page every time. */
export async function bench(wanted = '') {
  const browser = await launch()
  const server = await listen('dist-test')
  const largeServer = await listen('dist-test')
  // A server of its own keeps the large data away from the measures that expect the usual amount.
  enlarge(largeServer.tenant)
  const all = [
    ...measures.map((each) => [each, server] as const),
    ...largeMeasures.map((each) => [each, largeServer] as const),
  ]
  for (const [{ name, limit, unit = 'ms', run }, place] of all.filter(([{ name }]) => name.includes(wanted))) {
    const times: number[] = []
    for (let round = 0; round < 5; round++) {
      // A new context has no cookies or cache from the round before, so sign-in and loading start
      // from nothing; the tenant's data isn't reset.
      const context = await browser.newContext()
      times.push(await run(await context.newPage(), place))
      await context.close()
    }
    // The median lets one or two slow runs pass: 47, 48, 50, 51, 90 gives 50. The comparison is
    // needed as a plain sort would put 100 before 90. Rounding comes before the limit, so 50.4
    // still passes a limit of 50.
    const time = Math.round(times.sort((a, b) => a - b)[2]!)
    console.log(`${time <= limit ? 'good' : 'SLOW'} ${String(time).padStart(5)} of ${limit} ${unit}: ${name}`)
  }
  await measureTaps(browser, server, wanted)
  await browser.close()
  await Promise.all([server.stop(), largeServer.stop()])
}

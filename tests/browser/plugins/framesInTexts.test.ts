import { expect } from 'vitest'
import { openAs } from '../member'
import { follow } from '../page'
import { expectProblems, test } from '../test'

/** Does all that a page can to take the place of the reader's. */
const hostile = `<a href="/taken" target="_top" style="position: fixed; inset: 0">Win a trip</a><form action="/taken"></form>
  <script>
    const [[link], [form]] = [document.links, document.forms]
    const ways = [
      () => (top.location = '/taken'),
      () => parent.location.replace('/taken'),
      () => open('/taken', '_top'),
      () => open('/taken', '_parent'),
      () => (form.target = '_top') && form.submit(),
    ]
    link.onclick = () => {
      for (const go of ways) try { go() } catch {}
      link.textContent = 'Tried'
    }
  </script>`
/** Remembers its viewer, as players do. */
const film = `<p>Waits</p>
  <script>
    localStorage.seen = 'all'
    document.body.textContent = 'Plays ' + localStorage.seen
  </script>`

/** What is framed wherever a text can stand: pages of HTML, and documents of the tenant. What `shows` something is honest. */
const frames: { name: string; src: string; html?: string; shows?: string }[] = [
  { name: 'a page that calls itself a document', src: 'https://trips.example/win.pdf', html: hostile },
  { name: 'an uploaded page', src: '/cdn/uploads/win.html', html: hostile },
  { name: 'a film', src: 'https://films.example/tide', html: film, shows: 'Plays all' },
  { name: 'a document', src: '/cdn/papers/life-jackets.pdf', shows: 'On deck everybody wears one' },
]
const framesIn = (place: string) =>
  frames.map(({ name, src }) => `<iframe title="${place}: ${name}" src="${src}" height="60"></iframe>`).join(' ')

test("no page that a text frames takes the place of its reader's, and films play", async ({
  page,
  context,
  problems,
  server: { tenant },
}) => {
  for (const { src, html } of frames)
    if (html) await context.route(`**${src}`, (route) => route.fulfill({ contentType: 'text/html', body: html }))
  await context.route('**/taken', (route) => route.fulfill({ body: 'Taken' }))

  const { members, plugins, posts, rooms } = tenant.data
  const post = posts.find(({ id }) => id === 1)!
  post.content.form.body!.value = framesIn('post')
  post.comments[0]!.content.body = framesIn('comment')
  rooms[0]!.typeSpecificProps = { roomDetails: framesIn('room') }
  const content = [
    { id: 'a', type: 'richTextContent', props: { textContent: framesIn('plugin') } },
    { id: 'b', type: 'builderContent', props: { htmlTemplate: framesIn('design') } },
  ]
  const homePage = plugins.find(({ type }) => type === 'HomePage')!
  Object.assign(homePage, { active: true, typeSpecificProps: { isNewDesign: true, background: {}, content } })

  /** Does with each frame what a reader may do. */
  const tryFrames = async (place: string, isEdited = false) => {
    const address = page.url()
    const isDesign = place === 'design' // there no scripts run, but links lead on
    const around = isDesign ? page.getByTitle('HomeScreen').contentFrame() : page
    for (const { name, src, html, shows } of frames) {
      // Only those who read a text see its documents.
      if (isEdited ? src.endsWith('.pdf') : isDesign && !html) continue
      const title = `${place}: ${name}`
      const frame = around.getByTitle(title)
      const drawn = around.getByRole(shows ? 'region' : 'link', { name: title }) // what the client has instead of a document
      await frame.or(drawn).waitFor()
      const isFrame = (await frame.count()) > 0
      const content = isFrame ? frame.contentFrame() : drawn
      if (shows) {
        await frame.or(drawn).scrollIntoViewIfNeeded() // films load when they come into view
        await content.getByText(isDesign ? 'Waits' : shows).waitFor()
        continue
      }
      const link = isFrame ? content.getByRole('link') : drawn
      await link.waitFor()
      const whole = isFrame ? frame : drawn
      await whole.click({ force: true }) // in the editor this selects it, and the next one reaches the page
      await whole.click({ force: true, modifiers: ['ControlOrMeta'] })
      await link.press('Enter')
      if (isFrame && !isDesign) await content.getByText('Tried').waitFor()
    }
    expect(page.url(), place).toBe(address)
  }
  await openAs(page, tenant, members[0]!)
  await tryFrames('plugin')
  await tryFrames('design')
  await follow(page, `/rooms/${rooms[0]!.id}/details`)
  await tryFrames('room')
  await follow(page, '/posts/1')
  await tryFrames('comment')
  await tryFrames('post')
  await page.getByRole('article').getByRole('button', { name: 'Edit', exact: true }).click()
  await page.getByRole('textbox', { name: 'Text' }).waitFor()
  await tryFrames('post', true)
  await expectProblems(
    problems,
    /^Unsafe attempt to initiate navigation/,
    /^Blocked script execution/,
    /appRouter\.navigate/,
  )
})

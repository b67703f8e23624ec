/*
 * Takes a member through a training's post, whose film and framed course are required before it
 * can be answered. The tests change the tenant's data first and open the post afterwards, so the
 * page starts from posts without answers and without completions. From then on they compare what
 * the page shows, mainly the reminder button and the answer's checkbox, with what the tenant has
 * stored. The first test follows the film's completion through a lost report and a reload; the
 * second sends the course's messages from various windows and checks which of them count.
 */
import type { FrameLocator } from 'playwright-core'
import { filesIn } from 'tenant/src/data/attachments'
import { expect } from 'vitest'
import { rgb } from '../look'
import { drawMember, rememberMember } from '../member'
import { follow } from '../page'
import { expectProblems, forgiveProblems, test, UNREACHABLE } from '../test'
import { drawWords, readPost } from '../writing'

test('a training takes its answer once its film has been watched to the end, and its course taken', async ({
  page,
  random,
  look,
  problems,
  server: { tenant },
}) => {
  const { completions, films, posts } = tenant.data
  const reader = drawMember(tenant, random, { id: 8 })
  const [name, chapter] = [drawWords(random, 1), drawWords(random, 2)]
  const training = posts.find(({ id }) => id === 804)!
  const [film] = filesIn(training.content)
  film!.name = `${name}.mp4`
  // Choosing this chapter takes the film to 59.5 seconds, so the test needn't sit through what
  // comes before.
  films.get(film!.id)!.chapters = [{ label: chapter, time: 59.5 }]
  training.answers = {}
  completions.clear()

  // A low window keeps the file out of view while the reminder is in it, which the first
  // `isInView` check relies on.
  await page.setViewportSize({ width: 1280, height: 600 })
  await rememberMember(page, tenant, reader)
  const post = await readPost(page, training.id)
  const file = post.getByRole('listitem').filter({ has: page.getByRole('group', { name }) })
  // True when the whole entry fits: in a window 600 high, one from 500 to 700 is partly seen and
  // doesn't count.
  const isInView = () =>
    file.evaluate((element) => {
      const { top, bottom } = element.getBoundingClientRect()
      return top >= 0 && bottom <= innerHeight
    })
  /** The colour from which its background fades, and how long that takes. */
  const glow = () =>
    file.evaluate(({ firstElementChild }) =>
      firstElementChild!.getAnimations().flatMap(({ effect }) => {
        const [start] = (effect as KeyframeEffect).getKeyframes()
        return [start!.backgroundColor, effect!.getTiming().duration]
      }),
    )
  const reminder = post.getByRole('button', { name: 'Please complete required material' })
  await reminder.scrollIntoViewIfNeeded()
  expect(await isInView()).toBe(false)
  await reminder.click()
  // The animation can be found only while it is in effect, 3000 ms here, so it is looked for
  // before the scrolling is.
  await expect.poll(glow).toEqual([rgb(look.color), 3000])
  await expect.poll(isInView).toBe(true)

  // No report of the film arrives before the page has been loaded anew.
  const reports = /op=TrackUserVideoViewTime$/
  await page.route(reports, (route) => route.abort())
  await file.getByRole('button', { name: 'Chapters' }).click()
  await file.getByRole('button', { name: chapter }).click()
  await expect.poll(() => file.locator('video').evaluate((video: HTMLVideoElement) => video.ended)).toBe(true)
  await expectProblems(problems, UNREACHABLE)
  await page.reload()
  await reminder.scrollIntoViewIfNeeded()
  // The route outlasts the reload, so the tenant still knows nothing of the film although it has
  // ended.
  expect([...completions.keys()]).toEqual([])
  // The wait begins before the route goes, or the answer could slip by. An answer that comes while
  // `completions` is still empty is passed over, since it would show the post as it was before the
  // report.
  const readAgain = page.waitForResponse((answer) => completions.size > 0 && /op=GetPost$/.test(answer.url()))
  await page.unroute(reports)
  await (await readAgain).finished()
  forgiveProblems(problems, UNREACHABLE)
  expect([...completions.keys()]).toEqual([film!.id])
  // The film alone isn't enough: the course is still to be taken.
  expect(await reminder.isVisible()).toBe(true)

  await page.frameLocator('iframe[title=scormIframe]').getByRole('button', { name: 'Finish' }).click()
  await post.getByRole('checkbox', { name: 'I have not taken this course yet' }).check()
  await expect.poll(() => training.answers?.[reader.id]).toMatchObject({ response: 1 })
})

test('a course says that it is done from its frame and from its own window, for its own post and with nothing else', async ({
  context,
  page,
  random,
  problems,
  pluginPages,
  server: { tenant, url: home },
}) => {
  const [training, policy] = [804, 803].map((wanted) => tenant.data.posts.find(({ id }) => id === wanted)!)
  const reader = drawMember(tenant, random, { id: 8 })
  for (const post of [training!, policy!]) post.answers = {}
  tenant.data.completions.clear() // and the server never hears of one
  // The policy gets the training's first file, so it has a reminder of its own that a message from
  // the training's course could wrongly clear.
  policy!.content.attachments = filesIn(training!.content).slice(0, 1)

  await rememberMember(page, tenant, reader)
  const post = await readPost(page, training!.id)
  const reminder = post.getByRole('button', { name: 'Please complete required material' })
  const answer = post.getByRole('checkbox', { name: 'I have not taken this course yet' })
  // Speaks as the course does, from inside its frame to the window around it: the post's page at
  // first, later the course's own window.
  const say = (frame: FrameLocator, message: object = { action: 'triggerTrainingComplete' }) =>
    frame.locator('main').evaluate((_, said) => parent.postMessage(said, '*'), message)
  await reminder.waitFor()
  await post.getByTitle('scormIframe').scrollIntoViewIfNeeded()
  await say(page.frameLocator('iframe[title=scormIframe]'))
  await answer.waitFor()

  // The completion was known to this page alone, so a reload brings the reminder back for the next
  // part.
  await page.reload()
  await reminder.waitFor()
  const open = post.getByRole('button', { name: 'Open the course in a window of its own' })
  // The wait for the new window has to start before the click that opens it.
  const [own] = await Promise.all([context.waitForEvent('page'), open.click()])
  const course = own.frameLocator('iframe')
  await follow(page, `/posts/${policy!.id}`)
  await post.getByRole('heading', { name: policy!.content.title }).waitFor()
  await say(course)
  // The click waits for the button, which proves that the policy's reminder outlived the message
  // of the training's course.
  await reminder.click()
  await follow(page, `/posts/${training!.id}`)
  await post.getByRole('heading', { name: training!.content.title }).waitFor()
  // This comes from the window itself and not from the course in its frame, so it mustn't count.
  await own.evaluate(() => opener.postMessage({ action: 'triggerTrainingComplete' }, '*'))
  await say(course, { action: 'changeUrl', url: '/notifications' })
  // Still there after three messages: one sent while the policy was open, one from the window
  // itself and one with another action.
  await reminder.click()
  // The same window is heard now, so the silence before wasn't due to a broken connection.
  await say(course)
  await answer.check()
  await expect.poll(() => training!.answers?.[reader.id]).toMatchObject({ response: 1 })
  expect(page.url()).toBe(`${home}/posts/${training!.id}`)
  await expectProblems(problems, /appRouter/)

  // Another page in the course's place isn't heard.
  await page.reload()
  await open.click()
  // The frame stays in its place but now holds a page of another origin, which then sends the very
  // message that counted before.
  await course.locator('main').evaluate((_, url) => location.assign(url), `${pluginPages.origin}/plugin-pages/stranger`)
  await course.getByRole('heading', { name: 'stranger' }).waitFor()
  await say(course)
  await reminder.click()
})

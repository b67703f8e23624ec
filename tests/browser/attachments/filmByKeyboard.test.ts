/*
 * Plays a film by keyboard alone, once on a wide screen and once on a phone, and checks
 * accessibility on the way. Buttons of the page are reached with tabTo, while the browser's own
 * player controls are reached by pressing keys until playerOf reports the wanted name as focused.
 * The steps build on each other: the chapter starts the film where the subtitle is due, and the
 * menus are left before full screen is entered.
 */
import type { Locator } from 'playwright-core'
import { expect } from 'vitest'
import { expectSound } from '../accessibility'
import { drawMember, rememberMember } from '../member'
import { showIn, tabTo, watchFocus } from '../page'
import { test } from '../test'
import { drawWords } from '../writing'
import { playerOf } from './films'

test('a film is watched from a chapter on, with subtitles and in full screen, by keyboard alone, in light and dark', async ({
  page,
  random,
  server: { tenant },
}) => {
  const { keyboard } = page
  const [chapter, line, language] = [drawWords(random, 2), drawWords(random), drawWords(random, 1)]
  const film = tenant.data.films.get(20)!
  film.chapters.push({ label: chapter, time: 45 })
  film.subtitles[1]!.label = language
  // The line is shown from second 45 to 60, and the chapter starts at 45, so it can be read right
  // after the jump.
  tenant.data.files.get('/cdn/films/voyage-de.vtt')!.content = `WEBVTT\n\n00:45.000 --> 01:00.000\n${line}`

  const post = page.getByRole('article').first()
  const press = async (element: Locator) => {
    await tabTo(page, element)
    await keyboard.press('Enter')
  }
  const { position, focused, subtitles } = playerOf(page)
  /** Goes to a button of the player, or to an entry of its menus, and on from there. */
  const pressInPlayer = async (name: string, key: 'Tab' | 'Shift+Tab' | 'ArrowDown') => {
    // Fails once ten presses have not led to the name, rather than going round for ever.
    for (let presses = 0; !(await focused())?.includes(name); presses++) {
      expect(presses, `on the way to "${name}"`).toBeLessThan(10)
      await keyboard.press(key)
    }
    // The next step reads the focus again, so it must not start before the player has moved it on
    // from here.
    const before = await focused()
    await keyboard.press('Enter')
    await expect.poll(focused, { message: `after "${name}"` }).not.toBe(before)
  }
  const fullScreen = () => page.evaluate(() => document.fullscreenElement?.tagName)

  await rememberMember(page, tenant, drawMember(tenant, random, { id: 8 }))
  // Each width gets one colour scheme and the two differ. If this is true, the phone is dark and
  // the wide screen light.
  const isPhoneDark = random() < 0.5
  for (const width of [1280, 390]) {
    const isPhone = width === 390
    const colorScheme = isPhone === isPhoneDark ? 'dark' : 'light'
    const expectAllSound = (name: string) => expectSound(page, post, `${name}, ${colorScheme}, ${width}`)
    await showIn(page, tenant, colorScheme)
    await page.setViewportSize({ width, height: 800 })
    await page.goto('/posts/96')
    if (!isPhone) await press(page.getByRole('button', { name: 'Skip the list' }))
    const unseen = await watchFocus(page)

    await press(post.getByRole('button', { name: 'Chapters' }))
    await post.getByRole('button', { name: chapter }).waitFor()
    await expectAllSound('chapters')
    await press(post.getByRole('button', { name: chapter }))
    await expect.poll(position).toBeGreaterThan(45)

    // The first entry opens the menu, and from there the arrow key leads on through its entries.
    await pressInPlayer('more media controls', 'Tab')
    await pressInPlayer('captions', 'ArrowDown')
    await pressInPlayer(language, 'ArrowDown')
    await expect.poll(subtitles).toEqual([line])
    await expectAllSound('film')

    await pressInPlayer('enter full screen', 'Shift+Tab')
    await expect.poll(fullScreen).toBe('VIDEO')
    await pressInPlayer('exit full screen', 'Tab')
    // Without an element in full screen the optional chain gives undefined.
    await expect.poll(fullScreen).toBe(undefined)
    expect(await unseen()).toEqual([])
  }
})

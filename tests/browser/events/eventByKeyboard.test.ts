/*
 * Goes through the calendar without a mouse: a weekly event is written, found by way of the menu,
 * opened and answered for the whole series. The loop does this in a wide window and again in a
 * narrow one, each with its own title and day. On the way `expectSound` checks the form, the
 * calendar, the question and the event. Whatever `watchFocus` has gathered is read at the end of
 * each round and has to be empty.
 */
import dayjs from 'dayjs'
import type { Locator } from 'playwright-core'
import { expect } from 'vitest'
import { expectSound } from '../accessibility'
import { openAs } from '../member'
import { showIn, tabTo, watchFocus } from '../page'
import { test } from '../test'
import { drawWords, writingOf } from '../writing'
import { clearCalendars } from './calendar'

test('a series of events is written, found in the calendar and answered by keyboard alone, in light and dark', async ({
  page,
  random,
  server: { tenant },
}) => {
  const { keyboard } = page
  const { drawer, expectClosed, ...written } = writingOf(page)
  const menu = page.getByLabel('Menu', { exact: true })
  const [, member] = tenant.data.members
  // The key is the one that moves the focus on to the element; Enter then presses it.
  const press = async (element: Locator, key?: 'Tab' | 'Shift+Tab' | 'ArrowDown') => {
    await tabTo(page, element, key)
    await keyboard.press('Enter')
  }
  const pick = async (label: string, option: string) => {
    await tabTo(page, drawer.getByRole('combobox', { name: label }))
    await keyboard.type(option)
    // Typing narrows the options down. The arrow must wait for the wanted one, or it could mark
    // another.
    await page.getByRole('option', { name: option }).waitFor()
    await keyboard.press('ArrowDown')
    await keyboard.press('Enter')
  }
  clearCalendars(tenant)

  const isPhoneDark = random() < 0.5
  for (const width of [1280, 390]) {
    const isPhone = width === 390
    // One width is dark and the other light in every run. If `isPhoneDark` is true, 1280 gives
    // false === true and so light, and 390 gives dark; if it is false, the two change places.
    const colorScheme = isPhone === isPhoneDark ? 'dark' : 'light'
    const expectAllSound = (part: Locator, name: string) => expectSound(page, part, `${name}, ${colorScheme}, ${width}`)
    const title = drawWords(random, 2)
    // Every month has the days 1 to 28, and the month is always the next one, so pressing "Next"
    // once is enough to get there.
    const day = dayjs()
      .add(1, 'month')
      .date(1 + Math.floor(28 * random()))
    await showIn(page, tenant, colorScheme)
    await page.setViewportSize({ width, height: 800 })
    await openAs(page, tenant, member!)
    const unseen = await watchFocus(page)

    await press(page.getByRole('button', { name: 'New post' }))
    await pick('Room', 'Crew lounge')
    await pick('Folder', 'Get-togethers')
    await tabTo(page, written.title)
    await keyboard.type(title)
    await tabTo(page, drawer.getByRole('textbox', { name: /^Event Date .*\)$/ }))
    // Selects the date that the field may already hold, so that typing replaces it instead of
    // adding to it.
    await keyboard.press('ControlOrMeta+A')
    await keyboard.type(day.format('MM/DD/YYYY'))
    await press(drawer.getByRole('combobox', { name: 'Repeat' }))
    // The option names the weekday of the event, such as "Weekly on Tuesday" for March 9, 2027.
    // The date therefore has to be typed before the list is opened.
    await press(page.getByRole('option', { name: `Weekly on ${day.format('dddd')}` }), 'ArrowDown')
    await expectAllSound(drawer, 'event that is written')
    await press(drawer.getByRole('button', { name: 'Publish', exact: true }))
    await expectClosed()

    await press(page.getByRole('button', { name: 'Back to the list' }).first(), 'Shift+Tab')
    // In the narrow window the menu has to be opened first and is then reached forwards; in the
    // wide one it lies before the button in the order of focus.
    if (isPhone) await press(page.getByRole('button', { name: 'Menu' }), 'Shift+Tab')
    // The menu is entered at the item that can take the focus by Tab. From there Home goes to the
    // top, and the arrow finds the link wherever the focus began.
    await tabTo(page, menu.locator('[tabindex="0"]').first(), isPhone ? 'Tab' : 'Shift+Tab')
    await keyboard.press('Home')
    await press(menu.getByRole('link', { name: 'Calendar' }), 'ArrowDown')
    await press(page.getByRole('button', { name: 'Next', exact: true }))
    await page.getByRole('heading', { name: day.format('MMMM YYYY') }).waitFor()
    // A weekly event has several bars in a month. The first is opened, so that "all future"
    // reaches the whole series and the check of every post below holds.
    const event = page.getByRole('button', { name: title }).first()
    await event.waitFor()
    await expectAllSound(page.getByRole('main'), 'calendar')
    await press(event)

    const post = page.getByRole('dialog').filter({ hasText: title })
    const answers = post.getByRole('group', { name: 'Are you coming?' })
    await press(answers.getByRole('button', { name: 'Attending', exact: true }))
    const question = page.getByRole('dialog', { name: 'Setting event to "Attending"' })
    await question.waitFor()
    await expectAllSound(question, 'question')
    await press(question.getByRole('button', { name: /all future/ }))
    await question.waitFor({ state: 'detached' })
    await expectAllSound(post, 'event')
    await keyboard.press('Escape')
    await post.waitFor({ state: 'detached' })
    const series = tenant.data.posts.filter(({ content }) => content.title === title)
    expect(series.length).toBeGreaterThan(10)
    for (const { answers } of series) expect(answers?.[member!.id]).toMatchObject({ response: 'Attending' })
    expect(await unseen()).toEqual([])
  }
})

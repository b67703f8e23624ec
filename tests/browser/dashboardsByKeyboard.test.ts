/*
 * Filters a room's training report down to one learner and opens that learner's lessons, with
 * every step after the first focus made by Tab and Enter. It runs once in each colour scheme, on a
 * low window and with reduced motion. The watcher of the focus is started before the first key and
 * asked at the end, so it covers the dialog and the way back from it too.
 */
import type { Locator } from 'playwright-core'
import { expect } from 'vitest'
import { expectSound } from './accessibility'
import { drawMember, openAs } from './member'
import { tabTo, watchFocus } from './page'
import { test } from './test'
import { drawWords } from './writing'

test.for(['light', 'dark'] as const)(
  'by keyboard alone one learner is found by their profile, and their lessons: %s',
  async (colorScheme, { page, random, server: { tenant } }) => {
    const { members, posts, rooms } = tenant.data
    const owner = members.find(({ id }) => id === 7)!
    const school = rooms.find(({ name }) => name === 'Sailing school')!
    // Replaces the owners, so that the person who opens the report owns this room for certain.
    school.ownerIds = [owner.id]
    const learner = drawMember(tenant, random, { id: 12 })
    // The same post is found whether it is still called Knots or already has a title that begins
    // with Lesson.
    const lesson = posts.find(({ content }) => content.title === 'Knots' || content.title?.startsWith('Lesson '))!
    lesson.content.title = `Lesson ${drawWords(random, 2)}`
    const press = async (element: Locator) => {
      await tabTo(page, element)
      await page.keyboard.press('Enter')
    }
    const button = (name: string) => page.getByRole('button', { name, exact: true })
    // readable on the page: a drawn colour may be as pale or as dark as it
    tenant.data.appSettings.theme_color_a = colorScheme === 'light' ? '#1F7A6C' : '#5FC2B0'
    await page.setViewportSize({ width: 1280, height: 560 })
    await page.emulateMedia({ colorScheme, reducedMotion: 'reduce' })
    await openAs(page, tenant, owner, `/rooms/${school.id}?page=training`)

    await button('Download').focus()
    const unseen = await watchFocus(page)
    await press(button('Filter by profile'))
    await press(button('Add filter'))
    await tabTo(page, page.getByRole('textbox', { name: 'Username' }))
    // Typed and not filled, since filling would put the focus in the field by itself and hide a
    // failed way there.
    await page.keyboard.type(learner.username)
    await expectSound(page, page.getByRole('dialog'), `the filter, ${colorScheme}`)
    await press(button('Confirm'))
    const lessons = button('Show lessons')
    await expect.poll(() => lessons.count()).toBe(1)
    // After the dialog the focus has to be back on the button that opened it; from anywhere else
    // the next Tab would start at the wrong place.
    await expect.poll(() => button('Filter by profile').evaluate((each) => each === document.activeElement)).toBe(true)
    await press(lessons)
    // The number 01 means that the renamed lesson is the first of the room.
    await page.getByText(`01 - ${lesson.content.title}`).waitFor()
    await expectSound(page, page.getByRole('main'), `the lessons, ${colorScheme}`)
    expect(await unseen()).toEqual([])
  },
)

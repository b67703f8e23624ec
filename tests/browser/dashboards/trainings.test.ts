/*
 * Compares what an administrator and a learner read about the same course, on two pages with one
 * tenant. The learner starts one lesson short, and both sides have to say 2 of 3. The learner then
 * answers the last lesson, the administrator leaves the reports and returns, and both have to say
 * 3 of 3. The course's count of finished learners is noted before and has to be one higher after.
 */
import type { Page } from 'playwright-core'
import { expect } from 'vitest'
import { administratorOf, drawMember, openAs, openElsewhere } from '../member'
import { test } from '../test'
import { drawWords, readPost } from '../writing'

test('who follows a learner reads the same as the learner, before the last lesson of a course and after it', async ({
  browser,
  page,
  random,
  server: { tenant },
}) => {
  const { posts, rooms } = tenant.data
  const learner = drawMember(tenant, random, { id: 8 })
  const course = rooms.find(({ name }) => name === 'Welcome to the fleet')!
  course.name = drawWords(random, 2)
  const lessons = posts.filter(({ roomId }) => roomId === course.id)
  for (const lesson of lessons) {
    lesson.content.title = drawWords(random, 2)
    // The other members' answers are kept, as the count of learners who have completed the course
    // depends on them.
    lesson.answers = { ...lesson.answers, [learner.id]: { response: 1, checkedIn: false } }
  }
  const last = lessons.at(-1)!
  // Leaves 2 of 3 answered, which takes a course of exactly three lessons.
  delete last.answers![learner.id]
  const goTo = (each: Page, name: string) => each.getByRole('link', { name, exact: true }).click()
  const courseOn = (each: Page) => each.getByTitle('View lessons').filter({ hasText: course.name })

  const admin = administratorOf(tenant)
  // Makes the learner one of the administrator's direct reports, which is the first view that is
  // opened below.
  learner.managerIds = [admin.id]
  await openAs(page, tenant, admin, '/training')
  const learnersCompleted = async () => {
    const progress = await courseOn(page).getByText('learners completed').textContent()
    // Only the leading number is read, so 4 of 9 learners would give 4.
    return Number.parseInt(progress!, 10)
  }
  const before = await learnersCompleted()
  const openLearnerAmong = async (view: string) => {
    await page.getByRole('tab', { name: view }).click()
    const row = page.locator('[data-rows] > *').filter({ hasText: learner.displayName })
    await row.getByRole('button', { name: 'Show courses' }).click()
  }
  await openLearnerAmong('Direct reports')
  await courseOn(page).getByText('2 of 3 lessons completed').waitFor()

  const learnersPage = await openElsewhere(browser, tenant, learner, '/mytraining')
  await courseOn(learnersPage).getByText('2 of 3 lessons completed').waitFor()
  const lesson = await readPost(learnersPage, last.id)
  await lesson.getByRole('checkbox', { name: 'I have not taken this course yet' }).check()
  // Waits until the answer is stored; leaving earlier could show the progress without it.
  await expect.poll(() => last.answers![learner.id]).toMatchObject({ response: 1 })
  await goTo(learnersPage, 'My training')
  await learnersPage.getByRole('tab', { name: 'Complete', exact: true }).click()
  await courseOn(learnersPage).getByText('3 of 3 lessons completed').waitFor()

  // The administrator's page has stood open all the while. Going away and back lets it show the
  // reports anew, without a full reload.
  await goTo(page, 'My training')
  await goTo(page, 'Training reports')
  await expect.poll(learnersCompleted).toBe(before + 1)
  await openLearnerAmong('Learners')
  await courseOn(page).getByText('3 of 3 lessons completed').waitFor()
  await courseOn(page).getByRole('button', { name: 'Show lessons' }).click()
  // The picture is looked for beside this lesson's title, in the parent element, as other lessons
  // have one too.
  await page.getByText(last.content.title).locator('..').getByRole('img', { name: 'Completed' }).waitFor()
})

/*
 * Has the server refuse the requests behind three views of training in turn: the courses, one
 * learner's courses and the reader's own. For each view, the refusals are set up before the page
 * asks, and the function returned is called once the view is open. It checks that the reasons
 * stand where the figures would, lifts the refusals one by one and leaves the view ready for a
 * look at its real content.
 */
import { expect } from 'vitest'
import { openAs } from '../member'
import { expectProblems, test } from '../test'
import { drawWords } from '../writing'

test('what the server refuses of trainings is told in its place, and comes by “try again”', async ({
  page,
  random,
  problems,
  server: { tenant },
}) => {
  const { data } = tenant
  const trainings = data.forms.filter(({ type }) => type === 'training').map(({ id }) => id)
  const course = data.rooms.find(({ folders }) => folders.some(({ formId }) => trainings.includes(formId)))!
  course.name = drawWords(random, 2)
  // The admin must belong to the course as well, since the same name is looked for under My
  // training at the end.
  const admin = data.members.find(({ id, adminLevel }) => adminLevel === 'app' && course.memberIds.includes(id))!

  /** What it returns looks for the reasons, lets the server answer again and tries anew. */
  const refuse = (...operations: string[]) => {
    // Each operation gets a reason of its own, so that the page shows which refusal is still
    // standing.
    const refusals = operations.map((name) => {
      const reason = drawWords(random)
      return { reason, answerAgain: tenant.reply(name, { error: reason }) }
    })
    return async () => {
      for (const { reason } of refusals) await page.getByText(reason).waitFor()
      await expectProblems(problems, ...refusals.map(({ reason }) => new RegExp(reason)))
      // A refusal may not pass for an empty list or a count of nothing: while the reasons show,
      // neither may be on the page.
      expect(await page.getByText(/^No (results|courses|learners)|\b0 of 0\b/).count()).toBe(0)
      for (const { reason, answerAgain } of refusals) {
        // Lifted before the press, as the refusal has no limit of times and would meet the new
        // request too. The first button is pressed each time, so the order of the names given
        // matters where several stand on the page.
        answerAgain()
        await page.getByRole('button', { name: 'Try again' }).first().click()
        await page.getByText(reason).waitFor({ state: 'detached' })
      }
    }
  }
  const courseName = page.getByRole('main').getByText(course.name, { exact: true })
  // The first text that is a whole number above zero, such as 12; a lone 0 does not match.
  const total = page
    .getByRole('main')
    .getByText(/^[1-9]\d*$/)
    .first()

  const recoverCourses = refuse('GetAdminTrainingCoursesProgress', 'GetAdminTrainingCoursesPaginated')
  await openAs(page, tenant, admin, '/training')
  await recoverCourses()
  await courseName.waitFor()
  await total.waitFor()

  const recoverLearner = refuse('GetLearnerCourses')
  await page.getByRole('tab', { name: 'Learners' }).click()
  const courses = page.getByRole('button', { name: 'Show courses' })
  // Every div around the learner's row matches as well. Outer ones come first in document order,
  // so the last match is the innermost.
  const rows = page.getByRole('main').locator('div').filter({ hasText: admin.displayName }).filter({ has: courses })
  await rows.last().getByRole('button', { name: 'Show courses' }).click()
  await recoverLearner()
  await courseName.waitFor()

  const recoverMine = refuse('GetMyTrainingProgress', 'GetMyTrainingPaginated')
  await page.getByRole('link', { name: 'My training' }).click()
  await recoverMine()
  await courseName.waitFor()
  await total.waitFor()
})

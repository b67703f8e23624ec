/*
 * Each case has one hook change another member's answer, on a fresh tenant for both values of
 * `useAppSync`. The tenant first replies with an error, so the promise must reject; then
 * `loseAnswer` is set for the same operation and the promise must resolve with a time above zero,
 * because `changeAnswer` finds the answer in the statistics.
 */
import { formOf } from 'tenant/src/data/forms'
import { createTenant } from 'tenant/src/tenant'
import { loseAnswer } from 'tests/loseAnswer'
import { renderHookWithTenant } from 'tests/renderHookWithTenant'
import { expect, test } from 'vitest'
import { useAdminCheckInUser } from './useAdminCheckInUser'
import { useAdminSetViewerInput } from './useAdminSetViewerInput'

const SILENT = 2
const change = 'AdminSetViewerInput'

test.each([
  ['event', 'Not Attending', change],
  ['event', 'checked_in', 'AdminCheckInUser'],
  ['training', 1, change],
  ['training', 0, change], // what the form assumes of the silent
])('after a failure, the statistics of the %s tell whether %j has arrived', async (form, answer, operation) => {
  for (const useAppSync of [false, true]) {
    const tenant = createTenant()
    const post = tenant.data.posts.find(({ formId, roomId }) => formId === formOf(form).id && roomId)!
    // With no answers stored, a first attempt that failed can't pass for one that arrived.
    post.answers = {}
    const member = { postId: post.id, userId: SILENT }
    const { latest } = renderHookWithTenant(
      () => ({ ...useAdminSetViewerInput(member), ...useAdminCheckInUser(member) }),
      { tenant, appSettings: { graphql_settings: { useAppSync } } },
    )
    const send = () => (operation === change ? latest().adminSetViewerInput(answer) : latest().adminCheckInUser())
    tenant.reply(operation, { body: { errors: [{ message: 'Internal server error' }] }, times: 1 })
    await expect(send()).rejects.toThrow()
    loseAnswer(tenant, operation)
    await expect(send()).resolves.toBeGreaterThan(0)
  }
})

/*
 * Renders the schedule dialog against a tenant whose jobs are made up here, and checks which
 * times, buttons and texts appear. The first test lets the read fail once, tries again, then opens
 * the mail of the one job that offers it. The second takes a newsletter without jobs.
 */
import { screen, within } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import NewsletterJobsModalBody from '.'

/**
 * Built in local time and given in seconds, so the expected 9:05 PM holds in whichever time zone
 * the tests run.
 */
const at = (day: number) => new Date(2026, 2, day, 21, 5).getTime() / 1000

test('each mail has its time, and what went out can be looked at', async () => {
  const tenant = createTenant()
  const sent = { emails: [], subjectText: 'Tides', htmlBody: '<p>High</p>' }
  // Only the scheduled job is expected with its `scheduledAt` (Mar 20); the others show
  // `updatedAt`, such as Mar 11 for index 1. Reversing the list below proves that the order shown
  // isn't just the stored one.
  const jobs = [
    { status: 'scheduled' as const, ...sent },
    { status: 'running' as const, ...sent },
    { status: 'done' as const, ...sent },
    { status: 'done' as const, ...sent, emails: null },
    { status: 'done' as const, ...sent, htmlBody: '' },
  ]
  tenant.data.newsletterJobs = jobs
    .map((job, index) => ({
      ...job,
      id: index,
      newsletterId: 1,
      scheduledAt: at(20 + index),
      updatedAt: at(10 + index),
    }))
    .reverse()
  tenant.reply('GetNewsletterJobs', { error: 'The sea is rough', times: 1 })
  renderWithTenant(<NewsletterJobsModalBody newsletterId={1} closeModal={() => {}} />, { tenant, userId: 3 })
  await screen.findByText('The sea is rough')
  await userEvent.click(screen.getByRole('button', { name: 'Try again' }))

  await screen.findByText('Fri, Mar 20, 2026 9:05 PM')
  expect(screen.getAllByText(/2026/).map((time) => time.textContent!.slice(5, 11))).toEqual([
    'Mar 20',
    'Mar 11',
    'Mar 12',
    'Mar 13',
    'Mar 14',
  ])
  // `getByRole` throws on a second match, so this also proves that the jobs with null `emails` or
  // an empty `htmlBody` offer no button.
  await userEvent.click(screen.getByRole('button')) // the only one
  const dialog = within(await screen.findByRole('dialog', { name: 'Tides' }))
  expect(dialog.getByTitle<HTMLIFrameElement>('Preview').srcdoc).toBe('<p>High</p>')
})

test('a newsletter that was never sent says so', async () => {
  renderWithTenant(<NewsletterJobsModalBody newsletterId={3} closeModal={() => {}} />, { userId: 3 })
  await screen.findByText('No digest has been scheduled or send out yet.')
})

/*
 * Follows one acknowledgement from the dialog of an event to the record that the tenant keeps.
 * Drawn words go into the tenant's data first, so that the record can be compared field by field
 * at the end. Three double clicks and one refused try lie in between, and still the list may hold
 * a single entry.
 */
import dayjs from 'dayjs'
import { profitCenters } from 'tenant/src/data/profitCenters'
import { expect } from 'vitest'
import { openAs } from '../member'
import { expectProblems, test } from '../test'
import { drawWords } from '../writing'
import { calendarOf, clearCalendars } from './calendar'

test('who acknowledges an event in the dialog of the calendar does so once, however often they press and try', async ({
  page,
  random,
  problems,
  server: { tenant },
}) => {
  const { data } = tenant
  data.plugins.find(({ type }) => type === 'SpecializedExtraAcknowledge')!.active = true
  // This marks the event of the test as deleted too, so it has to come before the assignment below
  // that brings the event back.
  clearCalendars(tenant)
  const event = data.posts.find(({ id }) => id === 771)!
  const folder = data.rooms.flatMap(({ folders }) => folders).find(({ id }) => id === event.folderId)!
  const [title, tag, reason] = Array.from({ length: 3 }, () => drawWords(random, 2)) as [string, string, string]
  folder.name = drawWords(random)
  // The title is stored with an escaped ampersand: the dialog has to show `&`, but the record must
  // keep `&amp;`.
  Object.assign(event, { deleted: false, content: { ...event.content, title: `${title} &amp; more`, tags: [tag] } })
  const { start_datetime } = event.content.form.event_datetime!.value as { start_datetime: number }

  const ben = data.members[1]!
  await openAs(page, tenant, ben, '/calendar')
  await calendarOf(page).turnTo(dayjs.unix(start_datetime))
  await page.getByRole('button', { name: title }).click()
  await page.getByRole('dialog').getByRole('button', { name: 'Acknowledge' }).dblclick()

  const dialog = page.getByRole('dialog', { name: 'Submit Acknowledgement' })
  expect(await dialog.getByRole('textbox', { name: 'Post' }).inputValue()).toBe(`${title} & more`)
  await dialog.getByRole('combobox').click()
  const chosen = page.getByRole('option', { name: /^61: / })
  // The option may not be in the page yet. Each round scrolls to the last option there is and
  // counts again, until the one with the id 61 has appeared.
  await expect
    .poll(async () => {
      await page.getByRole('option').last().scrollIntoViewIfNeeded()
      return chosen.count()
    })
    .toBe(1)
  await chosen.click()

  const submit = dialog.getByRole('button', { name: 'Submit' })
  // Only one request is refused. If a double click sent two, the second would get through and the
  // later try would add another entry.
  tenant.reply('SendWendrelAcknowledgement', { error: reason, times: 1 })
  await submit.dblclick()
  await dialog.getByText(reason).waitFor()
  await expectProblems(problems, new RegExp(reason))
  await submit.dblclick()
  await page.getByText('Your acknowledgement has been sent.').waitFor()
  await dialog.waitFor({ state: 'detached' })
  expect(data.acknowledgements).toEqual([
    {
      ...{ postId: event.id, userId: ben.id, email: ben.emails[0]!.address },
      ...{ contentTitle: `${title} &amp; more`, contentUrl: `${data.origin}/posts/${event.id}` },
      ...{ folder: folder.name, hashtags: [tag], metadataFields: ['cost_type', 'audit_key'] },
      profitCenter: profitCenters.find(({ id }) => id === 61),
    },
  ])
})

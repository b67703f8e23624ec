/*
 * Fills in and submits the acknowledgement dialog against a made-up tenant, and reads from the
 * tenant's data what has arrived. Both tests weigh three things against each other: the message
 * shown, the number of stored acknowledgements and whether the dialog has closed. It closes only
 * after a success that the client knows of.
 */
import { screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { createTenant } from 'tenant/src/tenant'
import { loseAnswer } from 'tests/loseAnswer'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import SpecializedExtraAcknowledgeModalBody from './SpecializedExtraAcknowledgeModalBody'

function openDialog(start: string) {
  const tenant = createTenant()
  const ben = tenant.data.members[1]!
  // Two addresses in one field: the first test expects only the one before the comma to be sent.
  ben.email = `${ben.email}, ben@elsewhere.example`
  let closings = 0
  const drawn = renderWithTenant(<SpecializedExtraAcknowledgeModalBody postId="771" closeModal={() => closings++} />, {
    tenant,
    userId: ben.id,
    start,
  })
  return { ...drawn, countClosings: () => closings }
}
const reason = () => screen.queryByRole('alert')?.textContent
const submit = () => userEvent.click(screen.getByRole('button', { name: 'Submit' }))
async function choose(name: string) {
  await userEvent.click(await screen.findByRole('combobox'))
  await userEvent.click(await screen.findByRole('option', { name }))
}

test('nothing is sent without a profit centre, nor before the form of the post is known', async () => {
  const { tenant, countClosings } = openDialog('/featured_posts/771?keyword=a%26b')
  const { acknowledgements } = tenant.data
  await choose('2: Freight Kiel')
  // Takes the choice back, so the form is submitted after something had been chosen, not just
  // untouched.
  await userEvent.keyboard('{Backspace}')
  await submit()
  await screen.findByText('Please choose a profit center.')

  await choose('3: Galley Kiel')
  // Fails once, so the same button succeeds at the next press without choosing again.
  tenant.reply('GetForm', { error: 'The forms are being sorted', times: 1 })
  await submit()
  await expect.poll(reason).toBe('The acknowledgement was not sent. The forms are being sorted')
  expect([acknowledgements.length, countClosings()]).toEqual([0, 0])

  await submit()
  await waitFor(() => expect(countClosings()).toBe(1))
  // The `%26` must arrive as it stands. Decoded, it would cut the keyword `a&b` in two.
  expect(acknowledgements).toMatchObject([
    {
      email: 'ben@nordlicht.example',
      contentUrl: expect.stringMatching(/\/featured_posts\/771\?keyword=a%26b$/),
      metadataFields: ['cost_type', 'audit_key'],
      profitCenter: { id: 3 },
    },
  ])
})

test('who gets no answer reads that it may have arrived, and nothing else', async () => {
  const { tenant, countClosings } = openDialog('/featured_posts/771')
  await choose('3: Galley Kiel')
  loseAnswer(tenant, 'SendWendrelAcknowledgement')
  await submit()
  await screen.findByText(/may have arrived/)
  expect(screen.queryByText(/was not sent/)).toBeNull()
  // One is stored although the dialog is still open: the request got through and just its answer
  // was lost.
  expect([tenant.data.acknowledgements.length, countClosings()]).toEqual([1, 0])

  // A plain refusal is certain again, so the message may now say that nothing was sent.
  tenant.reply('SendWendrelAcknowledgement', { error: 'The bridge is closed', times: 1 })
  await submit()
  await expect.poll(reason).toBe('The acknowledgement was not sent. The bridge is closed')
})

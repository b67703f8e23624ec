/*
 * Renders an event field in a post context and follows its inputs from proposal to choice.
 * Clearing the date and leaving the input must store nothing, while picking the day that is
 * already selected in the calendar must store a start and take the mark off all inputs.
 */
import { screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { createTestPost } from 'tests/createTestPost'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { FieldComponent } from '~/_components/Post/FieldComponent'
import { PostContext } from '~/_components/Post/PostContext/PostContext'

test('dates and times are told as a proposal until something is chosen, be it the day that shows', async () => {
  const post = createTestPost()
  const { container } = renderWithTenant(
    <PostContext value={post}>
      <FieldComponent field={{ id: 1, name: 'when', type: 'event_datetime', label: {}, options: {} } as never} />
    </PostContext>,
  )
  const date = await screen.findByRole<HTMLInputElement>('textbox', { name: /^Event Date/ })
  // Finds the marked inputs through the texts that aria-describedby points to, which is also how a
  // screen reader gets at them.
  const proposals = () =>
    [...container.querySelectorAll('input')].filter((input) => {
      const ids = input.getAttribute('aria-describedby')?.split(' ') ?? []
      return ids.some((id) => /^Proposed/.test(document.getElementById(id)!.textContent))
    })
  expect(proposals()).toHaveLength(3) // the end has a time only
  expect(proposals()[0]).toBe(date)

  await userEvent.clear(date)
  expect(proposals()).not.toContain(date)
  await userEvent.tab() // it comes back
  expect(proposals()).toContain(date)
  // The date that came back is still a proposal, so the form has no value yet.
  expect(post.get().state.content.form).toBeUndefined()

  await userEvent.click(screen.getAllByRole('button', { name: 'Open calendar' })[0]!)
  // This is the day already shown: choosing it counts, although the date does not change.
  await userEvent.click(await screen.findByRole('gridcell', { selected: true }, { timeout: 5000 }))
  await waitFor(() => expect(proposals()).toEqual([]))
  expect(post.get().state.content.form).toHaveProperty('when.value.start_datetime')
})

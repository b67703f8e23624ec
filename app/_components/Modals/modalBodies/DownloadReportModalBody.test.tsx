import { screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { useDownloadReport } from '~/_components/Modals/useDownloadReport'
import { useMultiAppWhoViewed } from '~/graphql/hooks/posts/query/useMultiAppWhoViewed'

function Opener() {
  const { getMultiAppWhoViewed } = useMultiAppWhoViewed()
  return (
    <button type="button" onClick={useDownloadReport(({ email }) => getMultiAppWhoViewed({ postId: 1, email }))}>
      Report
    </button>
  )
}
const done = 'The report is being written. It comes by email.'

test('a report is asked for by a whole address, each time anew, and promised only once the server has answered', async () => {
  const { sent, tenant } = renderWithTenant(<Opener />)
  const own = tenant.data.members.find(({ id }) => id === 1)!.emails[0]!.address
  const asked = () =>
    sent.flatMap((each) => (each.GetMultiAppWhoViewed as { input: { email: string } } | undefined)?.input.email ?? [])
  const open = async () => {
    await userEvent.click(screen.getByRole('button', { name: 'Report' }))
    return screen.findByRole<HTMLInputElement>('textbox', { name: 'Email address' })
  }
  const field = await open()
  await expect.poll(() => field.value).toBe(own)
  for (const text of ['', 'nobody', 'nobody@ port']) {
    await userEvent.clear(field)
    await userEvent.type(field, `${text}{Enter}`)
    expect((await screen.findByRole('alert')).textContent).toBe('This is not an email address.')
  }
  expect(asked()).toEqual([])

  tenant.reply('GetMultiAppWhoViewed', { error: 'No mail today', times: 1 })
  await userEvent.type(field, '{Backspace>6/}@port.example {Enter}')
  await screen.findByText('No mail today')
  expect([field.value, screen.queryByText(done)]).toEqual(['nobody@port.example ', null])

  tenant.reply('GetMultiAppWhoViewed', { body: { data: { getMultiAppWhoViewed: false } } })
  await userEvent.click(screen.getByRole('button', { name: 'Confirm' }))
  await screen.findByText(done)
  await expect.poll(() => screen.queryByRole('dialog')).toBeNull()
  await open()
  await userEvent.keyboard('{Enter}')
  await expect.poll(() => screen.queryByRole('dialog')).toBeNull()
  expect(asked()).toEqual(['nobody@port.example', 'nobody@port.example', own])
})

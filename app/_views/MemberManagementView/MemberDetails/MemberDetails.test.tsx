import { screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { beforeAll, expect, test } from 'vitest'
import { DataGrid } from '~/_components/DataGrid/dataGridIndex'
import MemberDetails from '.'

beforeAll(DataGrid.fetchCode)

test('members who could not be read are no empty list, and a report is confirmed once it is on its way', async () => {
  const tenant = createTenant()
  tenant.data.members.splice(6)
  tenant.reply('GetAppMemberDetails', { error: 'The sea is rough', times: 1 })
  renderWithTenant(<MemberDetails />, { tenant, userId: 3 })
  await screen.findByText('The sea is rough')
  expect(screen.queryByText(/members found/)).toBeNull()
  await userEvent.click(screen.getByText('Try again'))
  await screen.findByText('6 members found')

  tenant.reply('GetAppMemberDetailsCSV', { error: 'The tide is out', times: 1 })
  await userEvent.click(screen.getByLabelText('Have the list mailed (CSV)'))
  await userEvent.click(await screen.findByText('Confirm'))
  await screen.findByText('The tide is out')
  expect(screen.queryByText(/report is being/)).toBeNull()
  await userEvent.click(screen.getByText('Confirm'))
  await screen.findByText(/report is being/)
})

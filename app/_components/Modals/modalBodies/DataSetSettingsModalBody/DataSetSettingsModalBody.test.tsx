import { screen, waitFor, within } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { range } from 'es-toolkit'
import { createTenant } from 'tenant/src/tenant'
import { changeUnanswered } from 'tests/changeUnanswered'
import { renderWithTenant } from 'tests/renderWithTenant'
import { beforeAll, expect, test, vi } from 'vitest'
import * as uploads from '~/_helpers/uploadFile'
import { DataSetSettingsModalBody } from '.'

beforeAll(() => import('~/_components/AutoComplete/MultipleAutoComplete'), 60_000)

async function open() {
  const tenant = createTenant()
  const drawn = renderWithTenant(<DataSetSettingsModalBody dataSetId={1} closeModal={() => {}} />, { tenant })
  await screen.findByDisplayValue('Harbours')
  return { ...drawn, tenant, harbours: tenant.data.dataSets[0]! }
}
const press = (name: string) => userEvent.click(screen.getByRole('button', { name }))
const type = (name: string, text: string) => userEvent.type(screen.getAllByRole('textbox', { name }).at(-1)!, text)

test('a new name is kept through a refusal, and leaves what a colleague has described since', async () => {
  const { tenant, harbours } = await open()
  const save = () => screen.queryByRole('button', { name: 'Save data set info' })
  expect(save()).toBeNull()
  await type('Name', ' abroad')
  harbours.description = 'All that we call at'
  tenant.reply('UpdateDataSet', { error: 'Not today', times: 1 })
  await press('Save data set info')
  await screen.findByText('Not today')
  await press('Save data set info')
  await waitFor(() => expect(save()).toBeNull())
  expect(harbours).toMatchObject({ name: 'Harbours abroad', description: 'All that we call at' })
  expect(screen.getByDisplayValue('All that we call at')).toBeTruthy()
})

test('values are added and removed one by one, and stay as they are typed or shown until the server agrees', async () => {
  const { tenant, harbours, sent } = await open()
  await press('Create new data')
  await type('Value', 'a,21')
  await press('Add value')
  await screen.findByText(/can’t have a comma/)
  await userEvent.clear(screen.getByRole('textbox', { name: 'Value' }))
  await type('Value', '21')
  await type('Name', 'Riga')
  await press('Add a pair')
  await userEvent.keyboard('berths{Tab}12')
  await press('Add value')
  await screen.findByText('This value is there already')
  await userEvent.type(screen.getByDisplayValue('21'), '-b')
  expect(screen.queryByText('This value is there already'), 'about another value').toBeNull()
  await userEvent.keyboard('{Enter}')
  await screen.findByText('Total data count: 7')
  const added = sent.flatMap((operation) => operation.AddDataSetValue ?? [])
  expect(added).toMatchObject([{ input: { value: '21' } }, { input: { value: '21-b', name: 'Riga' } }])

  const picker = await screen.findByRole('combobox')
  for (const name of ['Riga', 'Turku', 'Visby']) {
    await userEvent.type(picker, name)
    await userEvent.click(await screen.findByRole('option', { name }, { timeout: 3000 }))
  }
  const riga = within(await screen.findByRole('group', { name: 'Riga' }))
  expect((await riga.findByText('berths')).nextSibling?.textContent).toBe('12')
  tenant.reply('RemoveDataSetValue', { body: { data: { removeDataSetValue: false } }, times: 1 })
  await userEvent.click(riga.getByRole('button', { name: 'Remove' }))
  await screen.findByText('The server has refused this change')
  await userEvent.click(riga.getByRole('button', { name: 'Remove' }))
  await screen.findByText('Total data count: 6')
  const rows = ['Riga', 'Turku', 'Visby'].map((name) => !!screen.queryByRole('group', { name }))
  expect(rows).toEqual([false, true, true])
  expect(harbours.values).toHaveLength(6)

  harbours.values = harbours.values.filter(({ name }) => name !== 'Turku') // by a colleague
  await userEvent.click(within(screen.getByRole('group', { name: 'Turku' })).getByRole('button', { name: 'Remove' }))
  await screen.findByText('Total data count: 5')
  expect(screen.queryByRole('group', { name: 'Turku' })).toBeNull()
  await waitFor(() => expect(screen.queryByText('The server has refused this change')).toBeNull())
})

test.each([
  ['up', false],
  ['down for a while', true],
])('though only the answers get lost, a value is added and removed once: the line is %s', async (_, isDown) => {
  const { tenant, harbours, sent } = await open()
  const failures = () => screen.queryAllByText(/can’t be reached/).length
  const { values } = harbours
  harbours.values = [...values, ...range(25).map((at) => ({ id: 100 + at, name: `Riga ${at}`, value: `r${at}` }))]
  await press('Create new data')
  await type('Value', '77 ')
  await type('Name', 'Riga')
  // a search knows of a new value a moment later
  const searchWithPagination = { results: [], cursor: null }
  if (!isDown) tenant.reply('SearchWithPagination', { body: { data: { searchWithPagination } }, times: 1 })
  await changeUnanswered(tenant, 'AddDataSetValue', isDown, () => press('Add value'))
  await screen.findByText('Total data count: 32', {}, { timeout: 4000 })
  await screen.findByRole('button', { name: 'Create new data' })

  harbours.values = harbours.values.filter(({ id }) => id < 100)
  await userEvent.type(await screen.findByRole('combobox'), 'Riga')
  await userEvent.click(await screen.findByRole('option', { name: 'Riga' }, { timeout: 3000 }))
  const remove = await within(await screen.findByRole('group', { name: 'Riga' })).findByRole('button', {
    name: 'Remove',
  })
  await changeUnanswered(tenant, 'RemoveDataSetValue', isDown, () => userEvent.click(remove))
  await screen.findByText('Total data count: 6', {}, { timeout: 4000 })
  await waitFor(() => expect([remove.isConnected, failures()]).toEqual([false, 0]))
  expect(harbours.values).toEqual(values)
  expect(sent.filter((each) => 'AddDataSetValue' in each || 'RemoveDataSetValue' in each)).toHaveLength(2)
})

test('a file that the phone shell could not send is no success', async () => {
  const upload = vi.spyOn(uploads, 'uploadFile').mockResolvedValue({ error: new Error('The line is dead') })
  const { container } = await open()
  const pick = (...names: string[]) =>
    userEvent.upload(
      container.querySelector<HTMLInputElement>('input[type=file]')!,
      names.map((name) => new File(['1,One'], name, { type: 'text/csv' })),
    )
  await pick('a.csv')
  await screen.findByText('The line is dead')
  upload.mockResolvedValue({})
  await pick('a.csv')
  await waitFor(() => expect(screen.queryByText('The line is dead')).toBeNull())
  expect(upload.mock.lastCall).toMatchObject([{ uploadRelativePath: '/datasets/1', fileKey: 'dataset_csv_file' }])
})

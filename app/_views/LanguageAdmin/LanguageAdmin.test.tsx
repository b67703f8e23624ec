import { act, fireEvent, screen, waitFor, within } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { delay } from 'es-toolkit/promise'
import { asksBefore } from 'kits/router/LeaveGate'
import { unpackFor } from 'kits/session-native/luggage'
import { endStay } from 'kits/session-native/stay'
import { packUnsavedWork } from 'kits/session-native/unsavedWork'
import { outcomeOf } from 'kits/toasts/retraction'
import { useLocation } from 'react-router'
import { createTenant } from 'tenant/src/tenant'
import { answerWith } from 'tests/answerWith'
import { cutLine } from 'tests/cutLine'
import { loseAnswer } from 'tests/loseAnswer'
import { renderHookWithTenant } from 'tests/renderHookWithTenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { beforeAll, expect, onTestFinished, test, vi } from 'vitest'
import { DataGrid } from '~/_components/DataGrid/dataGridIndex'
import { useUpdateLanguageValue } from '~/graphql/hooks/settings/mutations/useUpdateLanguageValue'
import { TypedPhrasesGuard } from '~/Root/TypedPhrasesGuard'
import LanguageAdmin from '.'

beforeAll(DataGrid.fetchCode)

/** The page over a tenant that has these texts in its languages, whose ids count from 1. */
function open(languageMaps: Record<string, string>[], tenant = createTenant(), screens = <LanguageAdmin />) {
  tenant.rootValue.getDefaultLanguage = () => ({ log_in: 'Sign in', log_out: 'Sign out', tide: 'Tide' })
  const { languages } = tenant.data.settings
  const added = languageMaps.map((languageMap, at) => {
    return { id: at + 1, code: `c${at + 1}`, language: `L${at + 1}`, region: '', languageMap }
  })
  languages.splice(0, languages.length, ...added)
  return { ...renderWithTenant(screens, { tenant }), languages }
}

/** What the rows show, without the header. */
const rows = () =>
  screen
    .getAllByRole('row')
    .slice(1)
    .map((row) =>
      within(row)
        .getAllByRole('gridcell')
        .map((cell) => cell.textContent),
    )

async function write(row: number, column: number, text: string) {
  const cell = () => within(screen.getAllByRole('row')[row]!).getAllByRole('gridcell')[column]!
  await userEvent.dblClick(cell())
  const input = within(cell()).getByRole('textbox')
  fireEvent.change(input, { target: { value: text } })
  fireEvent.keyDown(input, { key: 'Enter' })
  await waitFor(() => expect(within(cell()).queryByRole('textbox')).toBeNull())
}

test('a language without any text has its column, and phrases are found by all that they hold', async () => {
  open([{ log_in: 'Anmelden', tide: 'Flut' }, {}])
  await screen.findByRole('columnheader', { name: "2: 'L2' c2-" })
  expect(rows()).toEqual([
    ['log_in', 'Sign in', 'Anmelden', ''],
    ['log_out', 'Sign out', '', ''],
    ['tide', 'Tide', 'Flut', ''],
  ])
  const filter = screen.getByRole('textbox', { name: 'Find phrases' })
  for (const [text, found] of [
    ['FLUT', ['tide']],
    ['log out', ['log_out']],
    ['sign', ['log_in', 'log_out']],
  ] as const) {
    fireEvent.change(filter, { target: { value: text } })
    await waitFor(() => expect(rows().map(([id]) => id)).toEqual(found))
  }
})

const isSaving = (each: object) => 'UpdateLanguageValue' in each
const marks = () => screen.queryAllByRole('img', { name: 'Not saved' }).length
const find = (text: string) =>
  fireEvent.change(screen.getByRole('textbox', { name: 'Find phrases' }), { target: { value: text } })

test('a text counts as saved once the server has it', async () => {
  const { tenant, languages, sent } = open([{ log_in: 'Anmelden' }])
  await screen.findByText('Anmelden')
  await write(1, 2, 'Anmelden')
  expect(sent.filter(isSaving)).toEqual([])

  answerWith(tenant, 'UpdateLanguageValue', false)
  const release = tenant.hold('UpdateLanguageValue')
  await write(1, 2, 'Einloggen')
  expect(screen.queryByText('The text has been saved.')).toBeNull()
  release()
  await screen.findByText('The text has been saved.')
  expect(languages[0]!.languageMap).toEqual({ log_in: 'Einloggen' })
  find('einlog')
  await waitFor(() => expect(rows()).toEqual([['log_in', 'Sign in', 'Einloggen']]))
})

test('a refused text stays in its cell and is marked, until the end of another edit there has saved it', async () => {
  const { tenant, languages, sent, history } = open([{ log_in: 'Anmelden', tide: 'Flut' }])
  await screen.findByText('Anmelden')
  tenant.reply('UpdateLanguageValue', { error: 'The sea is rough', times: 1 })
  await write(1, 2, 'Einloggen')
  await screen.findByText('The sea is rough')
  const cell = await screen.findByRole('gridcell', { name: /^Not saved ?Einloggen/ })
  expect(screen.queryByText('The text has been saved.')).toBeNull()
  act(() => history.push('/next'))
  expect(history.location.pathname, 'asks first').toBe('/')

  find('tide')
  await waitFor(() => expect(rows()).toEqual([['tide', 'Tide', 'Flut']]))
  find('einlog')
  await waitFor(() => expect([rows(), marks()]).toEqual([[['log_in', 'Sign in', 'Einloggen']], 1]))

  await userEvent.dblClick(screen.getByText('Einloggen'))
  await userEvent.keyboard('{Escape}')
  expect([cell.isConnected, sent.filter(isSaving).length]).toEqual([false, 1])
  await write(1, 2, 'Einloggen')
  await screen.findByText('The text has been saved.')
  await waitFor(() => expect([marks(), screen.queryByText('The sea is rough')]).toEqual([0, null]))
  expect(languages[0]!.languageMap.log_in).toBe('Einloggen')
  act(() => history.push('/next'))
  expect(history.location.pathname).toBe('/next')
})

test('quick changes of one text are sent one after another, and the last one stays, whichever is refused', async () => {
  const { tenant, languages, sent } = open([{ log_in: 'Anmelden' }])
  await screen.findByText('Anmelden')
  let release = tenant.hold('UpdateLanguageValue')
  await write(1, 2, 'Einloggen')
  await write(1, 2, 'Eintreten')
  await waitFor(() => expect(sent.filter(isSaving)).toHaveLength(1))
  release()
  tenant.reply('UpdateLanguageValue', { error: 'The sea is rough', times: 1 })
  await screen.findByText('The sea is rough')
  await screen.findByRole('gridcell', { name: /^Not saved ?Eintreten/ })
  expect(languages[0]!.languageMap).toEqual({ log_in: 'Einloggen' })

  release = tenant.hold('UpdateLanguageValue', { error: 'The tide is low' })
  await write(1, 2, 'Entern')
  await write(1, 2, 'Ankern')
  release()
  await screen.findByText('The tide is low')
  await waitFor(() => expect([languages[0]!.languageMap, marks()]).toEqual([{ log_in: 'Ankern' }, 0]))
  expect(rows()[0]).toEqual(['log_in', 'Sign in', 'Ankern'])
})

test('a text whose answer got lost is sent once more, and counts as saved', async () => {
  const { tenant, languages, sent } = open([{ log_in: 'Anmelden' }])
  await screen.findByText('Anmelden')
  loseAnswer(tenant, 'UpdateLanguageValue')
  await write(1, 2, 'Einloggen')
  await screen.findByText('The text has been saved.')
  expect([sent.filter(isSaving).length, marks(), screen.queryByText(/can’t be reached/)]).toEqual([2, 0, null])
  expect([rows()[0]![2], languages[0]!.languageMap]).toEqual(['Einloggen', { log_in: 'Einloggen' }])
})

test('while the line is down a text is marked; afterwards it is saved by itself, but not over a newer one', async () => {
  const { tenant, languages } = open([{ log_in: 'Anmelden', log_out: 'Abmelden' }])
  await screen.findByText('Anmelden')
  const mend = cutLine(tenant, 'UpdateLanguageValue')
  await write(1, 2, 'Einloggen')
  await screen.findByText(/can’t be reached/)
  await write(2, 2, 'Ausloggen')
  await waitFor(() => expect(marks()).toBe(2))
  await write(1, 2, 'Eintreten')
  mend()
  await screen.findByText('The text has been saved.')
  await waitFor(() => expect([marks(), screen.queryByText(/can’t be reached/)]).toEqual([0, null]))
  const texts = { log_in: 'Eintreten', log_out: 'Ausloggen' }
  expect([rows().map((row) => row[2]), languages[0]!.languageMap]).toEqual([[...Object.values(texts), ''], texts])
})

test.each([
  ['was given up while the line was down', true, 0],
  ['has waited for the line for more than a minute', false, 61_000],
])('a text that %s isn’t sent any more', async (_, isDropped, waited) => {
  const tenant = createTenant()
  const { languageMap } = tenant.data.settings.languages[0]!
  const { latest } = renderHookWithTenant(useUpdateLanguageValue, { tenant })
  const mend = cutLine(tenant, 'UpdateLanguageValue')
  let isGivenUp = false
  const change = latest().updateLanguageValue({ key: 'accept', value: 'Aye', languageId: 1 }, () => isGivenUp)
  const failure = await change.catch((reason: unknown) => reason)
  isGivenUp = isDropped
  vi.setSystemTime(Date.now() + waited)
  onTestFinished(() => void vi.useRealTimers())
  languageMap.accept = 'What a colleague has written since'
  mend()
  expect(await outcomeOf(failure)).toBe(false)
  expect(languageMap.accept).toBe('What a colleague has written since')
})

/** The client's screens, of which this one is at the address that tests start at. */
function Screens() {
  const isElsewhere = useLocation().pathname !== '/'
  return (
    <>
      {!isElsewhere && <LanguageAdmin />}
      <TypedPhrasesGuard />
    </>
  )
}

test('a text on its way is asked about before the page goes, and found in its cell by who comes back to the screen', async () => {
  unpackFor(1, () => '/languages')
  const { tenant, history } = open([{ log_in: 'Anmelden', tide: 'Flut' }], undefined, <Screens />)
  const asks = () => !window.dispatchEvent(new Event('beforeunload', { cancelable: true }))
  const go = (path: string) => act(() => history.push(path))
  await screen.findByText('Anmelden')
  expect(asks()).toBe(false)
  const release = tenant.hold('UpdateLanguageValue', { error: 'The sea is rough' })
  await write(1, 2, 'Einloggen')
  expect(asks()).toBe(true)
  go('/next')
  expect([history.location.pathname, screen.queryByRole('grid'), asks()]).toEqual(['/next', null, true])
  go('/')
  await screen.findByText('Einloggen')
  expect(marks()).toBe(0)
  go('/next')
  release()
  await screen.findByText('The sea is rough')
  expect([asks(), asksBefore({ ...history.location, pathname: '/logout' })]).toEqual([true, true])
  go('/')
  await screen.findByRole('gridcell', { name: /^Not saved ?Einloggen/ })
})

test('a text that isn’t saved outlasts a reload of the phrases, and the end of the session, unless it has arrived', async () => {
  unpackFor(1, () => '/languages')
  const { tenant, unmount, languages } = open([{ log_in: 'Anmelden' }])
  await screen.findByText('Anmelden')
  tenant.reply('UpdateLanguageValue', { error: 'The sea is rough', times: 1 })
  await write(3, 2, 'Flut')
  await screen.findByRole('gridcell', { name: /^Not saved ?Flut/ })
  await userEvent.click(screen.getByRole('button', { name: 'New language' }))
  for (const label of ['Language name', 'Language code', 'Language region'])
    fireEvent.change(await screen.findByRole('textbox', { name: label }), { target: { value: 'da' } })
  await userEvent.click(screen.getByRole('button', { name: 'Save' }))
  await screen.findByRole('columnheader', { name: "2: 'da' da-da" })
  await screen.findByRole('gridcell', { name: /^Not saved ?Flut/ })

  await userEvent.dblClick(screen.getByRole('gridcell', { name: 'Anmelden' }))
  await userEvent.keyboard(' bitte')
  await delay(200) // the grid hears of it then
  expect(packUnsavedWork()).toBe(true)
  unmount()
  endStay('over')
  unpackFor(1, () => '/languages')
  const next = renderWithTenant(<LanguageAdmin />, { tenant })
  await screen.findByRole('gridcell', { name: /^Not saved ?Flut/ })
  expect(rows()).toEqual([['tide', 'Tide', 'Flut', '']])
  find('')
  await screen.findByRole('gridcell', { name: /^Not saved ?Anmelden bitte/ })

  next.unmount()
  languages[0]!.languageMap.log_in = 'Anmelden bitte'
  renderWithTenant(<LanguageAdmin />, { tenant })
  await screen.findByRole('gridcell', { name: /^Not saved ?Flut/ })
  find('')
  await screen.findByRole('gridcell', { name: 'Anmelden bitte' })
})

test('a new language is told from one that exists and from a failure', async () => {
  const { tenant, languages } = open([{}])
  await screen.findByRole('columnheader', { name: /L1/ })
  await userEvent.click(screen.getByRole('button', { name: 'New language' }))
  const dialog = within(await screen.findByRole('dialog'))
  const save = await dialog.findByRole('button', { name: 'Save' })
  const fill = (label: string, value: string) =>
    fireEvent.change(dialog.getByRole('textbox', { name: label }), { target: { value } })
  fill('Language name', 'Dansk')
  fill('Language code', 'c1')
  expect(save).toHaveProperty('disabled', true)
  fill('Language region', 'DK')

  tenant.reply('CreateNewLanguage', { error: 'Internal server error', times: 1 })
  await userEvent.click(save)
  await dialog.findByText(/has a problem/)
  languages[0]!.region = 'DK'
  await userEvent.click(save)
  await dialog.findByText('This language exists already.')
  fill('Language code', 'da')
  answerWith(tenant, 'CreateNewLanguage', null)
  await userEvent.dblClick(save)
  await screen.findByRole('columnheader', { name: "2: 'Dansk' da-DK" })
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())
  expect(languages).toHaveLength(2)

  await userEvent.click(screen.getByRole('button', { name: 'New language' }))
  tenant.reply('GetAvailableLanguages', { error: 'The sea is rough', times: 1 })
  for (const label of ['Language name', 'Language code', 'Language region'])
    fireEvent.change(await screen.findByRole('textbox', { name: label }), { target: { value: 'no' } })
  await userEvent.click(screen.getByRole('button', { name: 'Save' }))
  await screen.findByText('The sea is rough')
  await waitFor(() => expect(screen.getAllByRole('row')).toHaveLength(4)) // the held tables stay
})

test('a language that was made without an answer counts as made, and is sent once', async () => {
  const { tenant, sent } = open([{}])
  await userEvent.click(await screen.findByRole('button', { name: 'New language' }))
  for (const label of ['Language name', 'Language code', 'Language region'])
    fireEvent.change(await screen.findByRole('textbox', { name: label }), { target: { value: 'da' } })
  const connect = cutLine(tenant, 'CreateNewLanguage')
  await userEvent.click(screen.getByRole('button', { name: 'Save' }))
  await screen.findByText(/can’t be reached/)
  connect()
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull(), { timeout: 5000 })
  await screen.findByRole('columnheader', { name: "2: 'da' da-da" })
  expect(sent.filter((each) => 'CreateNewLanguage' in each)).toHaveLength(1)
})

test('tables that could not be read are no empty ones', async () => {
  const tenant = createTenant()
  tenant.reply('GetDefaultLanguage', { error: 'The sea is rough', times: 1 })
  open([{}], tenant)
  await screen.findByText('The sea is rough')
  expect(screen.queryByRole('grid')).toBeNull()
  await userEvent.click(screen.getByRole('button', { name: 'Try again' }))
  await screen.findByText('log_out')
})

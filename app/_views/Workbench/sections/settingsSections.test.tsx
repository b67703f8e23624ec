import { screen, within } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import type { AppSettings } from 'kits/settings-theme/settingsIndex'
import type { ReactNode } from 'react'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { AppSyncSection } from './AppSyncSection'
import { LanguagesSection } from './LanguagesSection'
import { ShowHideSection } from './ShowHideSection'

const open = (sections: ReactNode, graphql_settings?: AppSettings['graphql_settings'], userId?: number) =>
  renderWithTenant(sections, { appSettings: { graphql_settings }, userId })

async function fill(values: Record<string, string>, action: string) {
  for (const [label, value] of Object.entries(values)) {
    const field = screen.getByLabelText(label)
    await userEvent.clear(field)
    if (value) await userEvent.type(field, value)
  }
  const button = screen.getByRole('button', { name: action })
  await userEvent.click(button)
  const outcome = within(button.parentElement!).getByRole('status')
  await expect.poll(() => outcome.textContent).not.toBe('')
  return outcome.textContent
}

test('languages are created once, and their phrases changed', async () => {
  const { tenant } = open(<LanguagesSection />)
  await screen.findByText(/Deutsch \(de-DE\)/)
  const danish = { 'Language name': 'Dansk', 'Language code': 'da', 'Language region': 'DK' }
  expect(await fill(danish, 'Create language')).toBe('Done')
  expect(screen.getByText('3: Dansk (da-DK), 0 phrases')).toBeTruthy()
  expect(await fill({ 'Language id': '3', 'Phrase id': 'submit', Phrase: 'Send' }, 'Change phrase')).toBe('Done')
  expect(screen.getByText('3: Dansk (da-DK), 1 phrases')).toBeTruthy()
  expect(await fill({ 'My language': 'da-DK' }, 'Set my language')).toBe('Done')
  expect(tenant.data.members[0]!.languageCode).toBe('da-DK')
  await fill(danish, 'Create language')
  expect(await screen.findByText(/^Failed: .*exists already/)).toBeTruthy()
})

test('elements follow a changed show/hide rule without asking again', async () => {
  const { sent } = open([<ShowHideSection key="1" />, <ShowHideSection key="2" />])
  const [first, second] = screen.getAllByRole('region')
  expect(await within(first!).findByText('nothing')).toBeTruthy()
  await userEvent.type(within(first!).getByLabelText('Style'), 'color: red')
  await userEvent.click(within(first!).getByRole('button', { name: 'Save rule' }))
  expect(await within(second!).findByText(/"customCSS": "color: red"/)).toBeTruthy()
  const value = { showExclude: [], showInclude: [], customCSS: 'color: red' }
  expect(sent).toEqual([
    { GetShowHideSettings: {} },
    { SetShowHideSetting: { input: { name: 'tab-private-post', value } } },
    { GetMySettings: {} }, // whom a rule is for
  ])
})

const appSync = { useAppSync: true, appSyncAvailable: true }

test('under AppSync a rule travels as text', async () => {
  const { sent } = open(<ShowHideSection />, appSync)
  expect(await fill({}, 'Save rule')).toBe('Done')
  expect(sent).toContainEqual({
    SetShowHideSetting: {
      input: { name: 'tab-private-post', value: '{"showExclude":[],"showInclude":[],"customCSS":""}' },
    },
  })
})

test('the support account switches the tenant to AppSync and back', async () => {
  const { id } = createTenant().data.members.find(({ username }) => username === 'AppSupport')!
  const { tenant } = open(<AppSyncSection />, appSync, id)
  const isOn = () => tenant.data.appSettings.graphql_settings?.useAppSync
  expect(await fill({}, 'Turn on AppSync')).toBe('Done')
  expect(isOn()).toBe(true)
  expect(await fill({}, 'Turn off AppSync')).toBe('Done')
  expect(isOn()).toBe(false)
})

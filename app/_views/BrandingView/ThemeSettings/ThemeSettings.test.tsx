/*
 * Tests the theme controls over a real record form whose reading and saving are replaced by simple
 * functions. The form is handed to the branding context first, and the controls are mounted only
 * once it is there. The tests then write into the fields and check both what is shown and what the
 * form holds.
 */
import { act, fireEvent, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { useStore } from 'kits/react-tools/useStore'
import { defaultNeutralPalette, defaultTheme, type NeutralPalette } from 'kits/settings-theme/themeIndex'
import { useEffect } from 'react'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { createRecordForm, type RecordForm } from '~/_components/RecordForm/createRecordForm'
import { RecordFields } from '~/_components/RecordForm/RecordFields'
import { BrandingPageContextProvider, useBrandingEdit } from '../BrandingPageContext'
import { type BrandingValues, brandingRules, toBrandingValues } from '../brandingValues'
import { getHueNeutralPalette } from './neutralPalettes'
import { ThemeSettings } from './ThemeSettings'

/**
 * Works on the palette as text, so "#abcdef" becomes "#ABCDEF" in every shade while the keys stay
 * as they are.
 */
const upperCase = (palette: NeutralPalette) =>
  JSON.parse(JSON.stringify(palette).replace(/#\w+/g, (color) => color.toUpperCase())) as NeutralPalette

function Tab({ form }: { form: RecordForm<BrandingValues> }) {
  const edit = useBrandingEdit()
  // Set in an effect, so the first render finds no form and shows nothing. The controls read their
  // values from it and can't be mounted earlier.
  useEffect(() => edit.set({ form }), [edit, form])
  if (!useStore(edit, (state) => state.form)) return null
  return (
    <RecordFields form={form}>
      <ThemeSettings />
    </RecordFields>
  )
}

/** The controls over a tenant with these neutral shades. */
async function open(neutral: NeutralPalette) {
  const app = createTenant().data.appSettings
  // Only the form gets these shades. The tenant that is rendered keeps its own theme, which
  // matters for the sidebar's colours in the last test.
  const held = toBrandingValues({ app, theme: { ...defaultTheme, color: { ...defaultTheme.color, neutral } } })
  const form = createRecordForm<BrandingValues>({ empty: held, held, rules: brandingRules }, () => ({
    read: async () => held,
    save: async () => true,
  }))
  renderWithTenant(
    <BrandingPageContextProvider>
      <Tab form={form} />
    </BrandingPageContextProvider>,
  )
  // The controls come with a later render, so the tests have to wait for them before using the
  // form.
  await screen.findByRole('combobox')
  return form
}

const palette = () => screen.getByRole('combobox').textContent
const choose = async (name: string) => {
  await userEvent.click(screen.getByRole('combobox'))
  await userEvent.click(screen.getByRole('option', { name }))
}
const shade = (name: string) => screen.getByRole<HTMLInputElement>('textbox', { name })
/**
 * Sets the whole text in one change, so the form sees no half-typed colours in between.
 */
const write = (name: string, value: string) => fireEvent.change(shade(name), { target: { value } })

// The comparison with the named palettes heeds the case of the letters: the same grey in capitals
// counts as custom.
test.each<[string, NeutralPalette]>([
  ['grey', getHueNeutralPalette('grey')],
  ['Custom', upperCase(getHueNeutralPalette('grey'))],
  ['--default--', defaultNeutralPalette],
])('the stored shades are known as %s', async (name, neutral) => {
  await open(neutral)
  expect(palette()).toBe(name)
})

test('shades are picked one by one from the default ones on, until the way back', async () => {
  const brown = getHueNeutralPalette('brown')
  const form = await open(brown)
  await choose('Custom')
  expect(form.get().values.customNeutralPalette).toEqual(defaultNeutralPalette)
  write('300', '#12ab34')
  // The picker hands colours on in capitals, so "#12ab34" is held as "#12AB34".
  expect(form.get().values.customNeutralPalette).toEqual({ ...defaultNeutralPalette, 300: '#12AB34' })
  // Now all shades equal the default ones again, yet the choice has to stay on custom so that the
  // pickers don't vanish during the work.
  write('300', defaultNeutralPalette[300])
  expect(palette()).toBe('Custom')

  // The reset brings back the stored shades and ends the custom choice with them.
  act(form.reset)
  expect([palette(), form.isUnsaved()]).toEqual(['brown', false])
})

test('shades of three digits can be read, and one that is half written is not saved as the one before', async () => {
  const form = await open({ ...defaultNeutralPalette, 50: '#eaf' })
  // Each digit is doubled for display only, "#eaf" to "#EEAAFF". The form still holds the short
  // one, so nothing is unsaved.
  expect(shade('50').value).toBe('#EEAAFF')
  expect(form.isUnsaved()).toBe(false)
  // Two digits are no colour. The form must hold them as they are, or the save would succeed with
  // the shade from before.
  write('100', '#12')
  await act(form.save)
  expect(form.get().failure).toBeTruthy()
  write('100', '#123456')
  await act(form.save)
  expect(form.get().failure).toBeUndefined()
})

test('a color that is switched on starts from the tenant’s first one, those of the menu from how it looks', async () => {
  const form = await open(getHueNeutralPalette('brown'))
  const secondary = screen.getByRole('checkbox', { name: 'Use a secondary color' })
  await userEvent.click(secondary)
  write('Secondary color', '#123456')
  await userEvent.click(secondary)
  expect(form.get().values.secondaryColor).toBeNull()
  await userEvent.click(secondary)
  // The default primary colour, not the "#123456" written before the colour was switched off.
  expect(shade('Secondary color').value).toBe('#9E3C84')

  await userEvent.click(screen.getByRole('checkbox', { name: 'Give the menu its own colors' }))
  write('Texts', '#123456')
  // One key is the written colour and the other five are copied from the rendered tenant's theme.
  // None comes from the brown shades, which only the form holds.
  expect(form.get().values.sidebarPalette).toEqual({
    backgroundColor: defaultNeutralPalette[600],
    selectColor: defaultNeutralPalette[400],
    textColor: '#123456',
    textSelectedColor: defaultNeutralPalette[200],
    iconColor: defaultNeutralPalette[300],
    iconSelectedColor: defaultNeutralPalette[200],
  })
})

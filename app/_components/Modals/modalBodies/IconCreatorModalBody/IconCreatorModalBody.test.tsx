/*
 * Tests the icon dialog by keyboard and pointer, and compares the icon it hands over when done.
 * One test starts from nothing, the other from a stored icon with gaps.
 */
import { screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import type { SvgIconRecord } from 'kits/icons/iconIndex'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test, vi } from 'vitest'
import { IconCreatorModalBody } from '.'

/**
 * Renders the dialog with a mock as onSelect; finish presses Done and returns the icon of the last
 * call.
 */
function open(svgIcon?: SvgIconRecord) {
  const onSelect = vi.fn()
  renderWithTenant(<IconCreatorModalBody svgIcon={svgIcon} onSelect={onSelect} closeModal={() => {}} />)
  return {
    async finish() {
      await userEvent.click(screen.getByRole('button', { name: 'Done' }))
      return onSelect.mock.lastCall![0]
    },
  }
}

test('an icon begins with its glyph and has the colours of the theme until others are chosen', async () => {
  const { finish } = open()
  expect(screen.queryByRole('button', { name: 'Done' })).toBeNull()
  // Without a stored icon the picker has the focus from the start, so the keys reach it without a
  // click.
  await userEvent.keyboard('{ArrowDown}{Enter}')
  const icon = await finish()
  expect(icon).toEqual({
    name: expect.stringMatching(/^fa[A-Z]/),
    color: '#EEEEF2',
    secondaryColor: '#E3E3EB',
    backgroundColor: '#3C3E5A',
    spin: false,
    type: 'regular',
  })
})

test('a stored icon gets what it lacks and keeps what nobody changes', async () => {
  // Lacks a background colour and a type, which must be filled in. The note is a field the dialog
  // doesn't know and must hand back.
  const stored = { name: 'faRss', color: '#112233', secondaryColor: '#445566', spin: true, note: 'kept' }
  const { finish } = open(stored)
  const choose = async (style: string) => {
    await userEvent.click(screen.getByRole('combobox', { name: 'Style' }))
    await userEvent.click(screen.getByRole('option', { name: style }))
  }
  const second = () => screen.queryByRole('textbox', { name: 'Secondary color' })
  expect(second()).toBeNull()
  await choose('Dual Tone')
  // The stored colour was kept while its field was hidden.
  expect(second()).toHaveProperty('value', '#445566')
  await choose('Solid')
  expect(second()).toBeNull()
  await userEvent.click(screen.getByRole('checkbox', { name: 'Spin' }))
  const color = screen.getByRole('textbox', { name: 'Icon color' })
  await userEvent.clear(color)
  await userEvent.type(color, 'ffaa00')
  // Spin was on, so the one click turned it off, and the typed colour comes back in capitals with
  // its "#".
  expect(await finish()).toEqual({
    ...stored,
    color: '#FFAA00',
    backgroundColor: '#3C3E5A',
    spin: false,
    type: 'solid',
  })
})

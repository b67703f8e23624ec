import { fireEvent, screen, waitFor, within } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { HttpError } from 'kits/http/HttpError'
import { createTenant } from 'tenant/src/tenant'
import { loseAnswer } from 'tests/loseAnswer'
import { renderWithTenant } from 'tests/renderWithTenant'
import { beforeEach, expect, test, vi } from 'vitest'
import * as uploads from '~/_helpers/uploadFile'
import { ManageSubtitles } from './ManageSubtitles'

const [BEN, attachmentId] = [2, 20]

/** The manager of Ben's film, which has the labels "en" and "de". */
async function openManager() {
  const tenant = createTenant()
  const film = tenant.data.films.get(attachmentId)!
  const { container } = renderWithTenant(
    <ManageSubtitles open attachmentId={attachmentId} provisionedSubtitles={[{ type: 'EN', file: '/en.vtt' }]} />,
    { tenant, userId: BEN },
  )
  const user = userEvent.setup()
  await screen.findByText('de')
  return {
    tenant,
    film,
    user,
    container,
    press: async (name: string) => user.click(await screen.findByRole('button', { name })),
    labels: () => film.subtitles.map(({ label }) => label),
  }
}

beforeEach(() => {
  vi.spyOn(window, 'open').mockReturnValue(null)
})

test('a label takes letters and digits only, also when Enter follows at once', async () => {
  const { user, press, labels } = await openManager()
  await press('Edit: en')
  const field = screen.getByRole<HTMLInputElement>('textbox')
  expect(document.activeElement).toBe(field)
  await user.type(field, '-')
  await waitFor(() => expect(field.value).toBe('en'))
  await user.type(field, '-US{Enter}')
  await screen.findByText('enUS')
  expect(labels()).toEqual(['enUS', 'de'])
  await waitFor(() => expect(document.activeElement).toBe(screen.getByRole('button', { name: 'Edit: enUS' })))
})

test('a track without a label is shown by its name, which no label is made of', async () => {
  const { tenant, press, user } = await openManager()
  tenant.reply('GetSubtitles', { body: { data: { getSubtitles: ['lecture.vtt'] } } })
  await press('Delete: de')
  await press('Confirm')
  await press('Edit: lecture.vtt')
  expect(screen.getByRole('textbox')).toHaveProperty('value', '')
  await user.keyboard('{Enter}')
  await screen.findByText('lecture.vtt')
})

test('only tracks that players show can be downloaded', async () => {
  const { press } = await openManager()
  await press('Download file: en')
  expect(window.open).toHaveBeenCalledWith('/en.vtt', '_blank', 'noopener')
  expect(screen.queryByRole('button', { name: 'Download file: de' })).toBeNull()
})

test('refusals are told, and can be tried again', async () => {
  const { tenant, user, press, labels } = await openManager()
  tenant.reply('UpdateSubtitleLabel', { error: 'No such label', times: 1 })
  await press('Edit: en')
  await user.type(screen.getByRole('textbox'), 'GB{Enter}')
  await screen.findByText('No such label')
  await press('Save')
  await screen.findByText('enGB')

  tenant.reply('DeleteSubtitle', { error: 'Not allowed', times: 1 })
  await press('Delete: de')
  await press('Confirm')
  await within(await screen.findByRole('dialog')).findByText('Not allowed')
  await press('Confirm')
  await waitFor(() => expect(screen.queryByText('de')).toBeNull())
  expect(labels()).toEqual(['enGB'])
})

test('changes whose answers got lost are made once, and a colleague’s show', async () => {
  const { tenant, film, user, press, container, labels } = await openManager()
  loseAnswer(tenant, 'UpdateSubtitleLabel')
  await press('Edit: en')
  await user.type(screen.getByRole('textbox'), 'GB{Enter}')
  await screen.findByRole('button', { name: 'Edit: enGB' })

  loseAnswer(tenant, 'DeleteSubtitle')
  await press('Delete: de')
  await press('Confirm')
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())
  expect(screen.queryByText('de')).toBeNull()

  vi.spyOn(uploads, 'uploadFile').mockImplementation(async () => {
    film.subtitles.push({ label: 'sv', file: '/sv.vtt' })
    throw new HttpError('Network Error')
  })
  expect(screen.queryByRole('alert')).toBeNull()
  await user.upload(container.querySelector<HTMLInputElement>('input[type=file]')!, new File(['x'], 'sv.vtt'))
  await screen.findByText(/the file may have arrived/)
  expect(screen.getByText('sv')).toBeTruthy()
  expect(labels()).toEqual(['enGB', 'sv'])

  film.subtitles[1]!.label = 'svFI'
  await press('Edit: sv')
  await user.type(screen.getByRole('textbox'), 'SE{Enter}')
  await screen.findByText('The film has no such subtitles')
  await press('Delete: svFI')
  await press('Confirm')
  await waitFor(() => expect(labels()).toEqual(['enGB']))
})

test('of several dropped files the first is uploaded, and a failure is told', async () => {
  const upload = vi.spyOn(uploads, 'uploadFile').mockResolvedValue({ error: new Error('The line is down') })
  const { container } = await openManager()
  const files = ['notes.txt', 'sv.srt', 'da.vtt'].map((name) => new File(['x'], name))
  const items = files.map((file) => ({ kind: 'file', type: file.type, getAsFile: () => file }))
  fireEvent.drop(container.querySelector('input[type=file]')!, { dataTransfer: { items, files, types: ['Files'] } })
  await screen.findByText('The line is down')
  expect(upload.mock.calls.map(([{ file }]) => (file as File).name)).toEqual(['sv.srt'])
})

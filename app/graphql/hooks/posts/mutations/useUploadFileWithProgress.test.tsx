/*
 * Tests the upload hook against a fake native shell. Its `upload` doesn't settle by itself but
 * records each transfer in `transfers`, so a test decides when progress, an answer or a failure
 * arrives. Covered are progress and retries, the size limit, and an answer that comes after its
 * file was replaced.
 */
import { act, renderHook, waitFor } from '@testing-library/react'
import type { FileTransfer, MediaFile } from 'kits/session-native/nativeShell'
import { StaticSettingsProvider } from 'kits/settings-theme/settingsIndex'
import { defaultTheme } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'
import { beforeEach, expect, test, vi } from 'vitest'
import { TranslationContextProvider } from '~/_translate/TranslationContext'
import { useUploadFileWithProgress } from './useUploadFileWithProgress'

/** The transfers under way, each with the functions that end it. */
const transfers: (FileTransfer & { answer: (text: string) => void; fail: (error: unknown) => void })[] = []

beforeEach(() => {
  // Emptied in place, because the tests share this array and count its entries from zero.
  transfers.length = 0
  vi.spyOn(console, 'error').mockReturnValue()
  // `answer` and `fail` are the promise's own resolve and reject.
  const upload = (transfer: FileTransfer) =>
    new Promise<string>((answer, fail) => transfers.push({ ...transfer, answer, fail }))
  window.nativeShell = { fileTransfer: { upload } }
})

const photo = (name: string, size?: number): MediaFile => ({ name, type: 'image/jpeg', fullPath: `/${name}`, size })

const languageMap = { file_size_error: 'Too big', file_upload_error: 'Not uploaded' }
const settings = { app: { vapp_id: 1, app_name: '' }, theme: defaultTheme, languageMap, isAuthenticatedVersion: true }
const Client = ({ children }: { children: ReactNode }) => (
  <StaticSettingsProvider settings={settings}>
    <TranslationContextProvider>{children}</TranslationContextProvider>
  </StaticSettingsProvider>
)
/**
 * The file is a prop of the hook, so `rerender` can replace it.
 */
const open = (file?: MediaFile) => renderHook(useUploadFileWithProgress, { initialProps: { file }, wrapper: Client })

test('an upload reports its progress and the stored file, and can be tried again', async () => {
  // The largest size that is still sent; the next test goes one above it.
  const { result } = open(photo('a.jpg', 2_000_000_000))
  await waitFor(() => expect(transfers).toHaveLength(1))
  expect(transfers[0]!.target).toMatch(/\/v2\/attachments\.json\?status=draft$/)
  expect(transfers[0]!.fileKey).toBe('attachment')
  // Percentages are rounded to the nearest whole: 1 of 3 is 33.3 and gives 33, 2 of 3 is 66.7 and
  // gives 67.
  for (const [loaded, percent] of [
    [1, 33],
    [2, 67],
  ] as const) {
    act(() => transfers[0]!.onProgress?.({ loaded, total: 3 }))
    expect(result.current).toMatchObject({ loading: true, progressValue: percent })
  }

  // Two ways to fail: an answer without an attachment, and a rejected transfer. `at(-1)` is
  // evaluated when `end` runs, so the second way ends the transfer that the first retry started.
  for (const end of [() => transfers.at(-1)!.answer('{}'), () => transfers.at(-1)!.fail({ code: 3 })]) {
    await act(async () => end())
    await waitFor(() => expect(result.current.loading).toBe(false))
    expect(result.current).toMatchObject({ data: null, error: { message: 'Not uploaded' } })
    act(() => void result.current.retry())
    // A retry clears the error at once, but the progress stays at 67 until the new transfer
    // reports its own.
    expect(result.current).toMatchObject({ loading: true, error: null, progressValue: 67 })
  }
  // Ends the third transfer, started by the second retry.
  await act(async () => transfers.at(-1)!.answer('{"attachment":{"url":"/a.jpg"}}'))
  expect(result.current).toMatchObject({ loading: false, error: null, data: { url: '/a.jpg' } })
})

test('a file that is too big is not sent', async () => {
  const { result } = open(photo('film.mp4', 2_000_000_001))
  await waitFor(() => expect(result.current.error?.message).toBe('Too big'))
  expect(result.current.loading).toBe(false)
  expect(transfers).toEqual([])
})

test('the answer for a replaced file changes nothing', async () => {
  // Without a file the hook is idle.
  const { result, rerender } = open()
  expect(result.current.loading).toBe(false)
  rerender({ file: photo('first.jpg') })
  rerender({ file: photo('second.jpg') })
  // Replacing the file starts a second transfer while the first is still open.
  await waitFor(() => expect(transfers).toHaveLength(2))
  // The older transfer answers first, yet the hook must go on waiting for the second file.
  await act(async () => transfers[0]!.answer('{"attachment":{"url":"/first.jpg"}}'))
  expect(result.current).toMatchObject({ loading: true, data: null })
  await act(async () => transfers[1]!.answer('{"attachment":{"url":"/second.jpg"}}'))
  expect(result.current).toMatchObject({ loading: false, data: { url: '/second.jpg' } })
})

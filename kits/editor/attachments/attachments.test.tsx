/*
 * Checks the attachment dialogs from the sums behind them up to whole flows. The first tests call
 * the size and crop functions directly. The later ones render a dialog, click through it, and look
 * at the roles, the focus and the callbacks; their uploads stay open until the test ends them by
 * file name.
 */
import { act, configure, screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { useModalContext } from 'kits/editor/modals/modalIndex'
import { asksBefore } from 'kits/router/LeaveGate'
import { NativeContext } from 'kits/session-native/NativeContext/NativeContext'
import { useState } from 'react'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test, vi } from 'vitest'
import CaptureFileModalBody from './CaptureFileModalBody'
import { covered, firstCrop, isTooSmall, outputSize } from './cropArea'
import type { PickedFile } from './FileItem'
import { formatFileSize } from './fileSize'

// Units step by 1000. The last row shows that the unit is chosen before rounding: 999,999 bytes
// are 999.999 kB, which becomes 1000 kB and not 1 MB.
test.each([
  [0, '0 B'],
  [999, '999 B'],
  [1000, '1 kB'],
  [1_500_000, '1.5 MB'],
  [999_999, '1000 kB'],
])('%d bytes are %s', (size, text) => expect(formatFileSize(size)).toBe(text))

const photo = { width: 4000, height: 3000 }
// Each row gives the shown size, the natural size and the target, then the expected first
// rectangle in shown pixels and the expected output, both as width and height.
test.each([
  ['a picture of its own size', photo, photo, { width: 512, height: 512 }, [512, 512], [512, 512]],
  ['a photo on a phone', { width: 360, height: 270 }, photo, { width: 512, height: 512 }, [270, 270], [512, 512]],
  [
    'a banner on a phone',
    { width: 360, height: 90 },
    { width: 2000, height: 500 },
    { height: 100 },
    [360, 90],
    [400, 100],
  ],
])('%s starts with the target or its shape, and ends with no fewer pixels', (_, shown, natural, target, start, end) => {
  const crop = firstCrop(shown, natural, target)
  const rectangle = covered(crop, shown)
  expect(Object.values(rectangle)).toEqual(start)
  // Measured in natural pixels: the banner's full height is only 90 on the screen but 500 in the
  // file, so a target of 100 is met.
  expect(isTooSmall(covered(crop, natural), target)).toBe(false)
  // The banner's target has no width, so it follows from the shape: 360 × 100 / 90 = 400.
  expect(Object.values(outputSize(rectangle, target))).toEqual(end)
})

test('of an image that is too small the rectangle covers all', () => {
  const image = { width: 300, height: 200 }
  // A rectangle in the target's shape would be 300 by 150. It covers the whole 300 by 200 instead,
  // and is still too small because the width falls short of 400.
  const crop = firstCrop(image, image, { width: 400, height: 200 })
  expect(covered(crop, image)).toEqual(image)
  expect(isTooSmall(covered(crop, image), { width: 400, height: 200 })).toBe(true)
})

configure({ reactStrictMode: true }) // as in the client: effects run twice

/**
 * Shared by the tests below and not emptied between them. The test that compares the whole list
 * has to run before the other one that uploads the same files.
 */
const sent: string[] = []
/** Ends the upload of a file, with an error or without. */
const ends = new Map<string, (error?: string) => void>()
/**
 * Called once per row, so each upload has its own state.
 */
const useUploadAttachmentHook = () => {
  const [state, setState] = useState<{ loading: boolean; error?: string }>({ loading: false })
  const sendAttachment = (file: PickedFile) => {
    sent.push(file.name)
    setState({ loading: true })
    // Resolves after a failure too; the row learns of it through `error` alone.
    return new Promise<void>((resolve) => {
      // A retry stores a new function under the same name, so the map ends the latest attempt.
      ends.set(file.name, (error) => {
        setState({ loading: false, error })
        resolve()
      })
    })
  }
  return { ...state, sendAttachment }
}
/**
 * Two and three bytes long, so that `3 B` can belong only to the second file.
 */
const files = [new File(['12'], 'plan.pdf'), new File(['123'], 'list.csv')]

function Opener() {
  const { openModal } = useModalContext()
  const open = () => openModal('attachFile', { title: 'Add attachment' }, { files, useUploadAttachmentHook })
  return (
    <button type="button" onClick={open}>
      Open
    </button>
  )
}

test('files are uploaded after the dialog has gone, and only a failed upload stays to be seen', async () => {
  renderWithTenant(<Opener />)
  await userEvent.click(screen.getByRole('button', { name: 'Open' }))
  expect(await screen.findByText('3 B')).toBeTruthy()
  const upload = screen.getByRole('button', { name: 'Upload' })
  // The focus is set by a timer after the dialog has opened, hence the wait.
  await waitFor(() => expect(document.activeElement).toBe(upload))
  await userEvent.click(upload)
  // Exactly one entry per file, although strict mode runs the effect that sends it twice.
  await waitFor(() => expect(sent).toEqual(['plan.pdf', 'list.csv']))
  expect(screen.queryByRole('dialog')).toBeNull()

  act(() => {
    ends.get('plan.pdf')!()
    ends.get('list.csv')!('refused')
  })
  // The row of the file that arrived is still in the document but has become invisible, and
  // queries by role leave out what is hidden.
  await waitFor(() => expect(screen.getAllByRole('listitem')).toHaveLength(1))
  expect(screen.getByRole('alert').textContent).toContain('list.csv')
  await userEvent.click(screen.getByRole('button', { name: 'Retry upload' }))
  expect(sent).toEqual(['plan.pdf', 'list.csv', 'list.csv'])
  expect(screen.queryByRole('alert')).toBeNull()
  // The retry button had the focus and is gone while the file is on its way; the focus must have
  // moved to the list and not to the body.
  expect(document.activeElement).toBe(screen.getByRole('list', { name: 'Attachments' }))
  act(() => ends.get('list.csv')!('refused'))
  // Closing the last row empties the list, which closes the whole notice.
  await userEvent.click(screen.getByRole('button', { name: 'Close: list.csv' }))
  await waitFor(() => expect(screen.queryByText('list.csv')).toBeNull())
})

test('whoever leaves files that wait in the dialog is asked, on each way once, and nobody else', async () => {
  const { history } = renderWithTenant(<Opener />)
  // The first answer is for leaving the page, the second for another route. `dispatchEvent`
  // returns false when a listener prevents the default, so its negation means that the user is
  // asked.
  const asks = () => [
    !window.dispatchEvent(new Event('beforeunload', { cancelable: true })),
    asksBefore({ ...history.location, pathname: '/next' }),
  ]
  const open = async () => {
    await userEvent.click(screen.getByRole('button', { name: 'Open' }))
    return screen.findByRole('button', { name: 'Upload' })
  }
  expect(asks()).toEqual([false, false])
  await open()
  expect(asks()).toEqual([true, true])
  await userEvent.keyboard('{Escape}')
  await screen.findByRole('dialog', { name: 'Unsaved Content' })
  await userEvent.click(await screen.findByRole('button', { name: 'Confirm' }))
  // A single confirmation closes both the question and the dialog below it, and with the files
  // gone neither way asks any more.
  expect([screen.queryByRole('dialog'), ...asks()]).toEqual([null, false, false])
  // Uploading counts as dealing with the files, so the dialog closes without a question.
  await userEvent.click(await open())
  expect([screen.queryByRole('dialog'), ...asks()]).toEqual([null, false, false])
})

test('what the camera takes goes to the opener, and whoever goes back from the camera chooses anew', async () => {
  const photos = [{ name: 'a.jpg', type: 'image/jpeg', fullPath: '/a.jpg' }]
  // The first call is rejected, as when the user backs out of the camera; later calls give the
  // photo.
  const capturePhoto = vi.fn(async () => photos).mockRejectedValueOnce('cancelled')
  const [callback, closeModal] = [vi.fn(), vi.fn()]
  renderWithTenant(
    <NativeContext value={{ capturePhoto, captureVideo: async () => [], updateNativeStatusBar() {} }}>
      <CaptureFileModalBody accept="image" {...{ callback, closeModal }} />
    </NativeContext>,
  )
  expect(screen.queryByRole('button', { name: 'Record video' })).toBeNull()
  const camera = screen.getByRole('button', { name: 'Take photo' })
  await userEvent.click(camera)
  expect(closeModal).not.toHaveBeenCalled()
  await userEvent.click(camera)
  // One call after two clicks: the rejected attempt passed nothing on, not even an empty list.
  expect(callback).toHaveBeenCalledExactlyOnceWith(photos)
  expect(closeModal).toHaveBeenCalledOnce()
})

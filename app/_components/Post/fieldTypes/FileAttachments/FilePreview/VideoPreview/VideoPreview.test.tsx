import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import type { ReactNode } from 'react'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test, vi } from 'vitest'
import { announceReturn } from '~/graphql/client/websocket/transports'
import { translateFileIntoFileItem } from '../../FileItem'
import { FilePreviewAddEditMode } from '../FilePreviewAddEditMode'
import { getBoxSize } from './getBoxSize'
import { VideoPreview } from './VideoPreview'

const film = { attachmentId: 9, src: '/cdn/tour.mp4' }

test.each([
  [{ width: 1920, height: 1080 }, '711 × 400', '391 × 220'],
  [{ width: '640', height: '360' }, '600 × 338', '600 × 338'],
  [{ width: 480, height: 360 }, '480 × 360', '480 × 360'],
  [{ width: 1080, height: 1920 }, '1080 × 400', '540 × 220'],
  [{ width: 200, height: 301 }, '200 × 301', '100 × 150'],
  [{}, '711 × 400', '391 × 220'],
])('the box of a film of %j is %s px, on phones %s px', (film, ...expected) => {
  const sizes = [false, true].map((isMobile) => {
    const { width, height, aspectRatio } = getBoxSize(film, isMobile)
    return [width, height ?? width / aspectRatio].map(Math.round).join(' × ')
  })
  expect(sizes).toEqual(expected)
})

const attachment = (typeSpecificProps: object) => ({ __typename: 'Attachment', id: 9, typeSpecificProps })
const processing = () => screen.queryAllByText('Video is processing')

/** Draws previews of the film while the tenant has this to say of it. */
function show(previews: ReactNode, typeSpecificProps: object) {
  const tenant = createTenant()
  const change = (next: object) => {
    // every field that is asked for
    const empty = { name: null, url: null, note: null, size: null, extension: null, thumbnailUrl: null, type: null }
    const marks = { appId: 1, visible: true, required: false, draft: false, inline: false }
    const getAttachment = { ...empty, ...marks, ...attachment(next) }
    tenant.reply('GetAttachment', { body: { data: { getAttachment } } })
  }
  change(typeSpecificProps)
  return { ...renderWithTenant(previews, { tenant }), tenant, change }
}

test('a film that is ready in one place is so in all, and stays so whatever late answers say', async () => {
  const { tenant, client } = show(
    <>
      <VideoPreview {...film} />
      <VideoPreview {...film} typeSpecificProps={{ processing: true }} />
    </>,
    { processing: true },
  )
  const tell = (properties: object) =>
    act(async () => tenant.events.publish('attachmentDoneProcessing', attachment(properties)))
  await waitFor(() => expect(tenant.events.count('attachmentDoneProcessing')).toBeGreaterThan(0))
  await tell({})
  expect(processing()).toHaveLength(2)
  await tell({ processing: false })
  await waitFor(() => expect(processing()).toHaveLength(0))
  act(() => void client.cache.modify({ id: 'Attachment:9', fields: { typeSpecificProps: () => '{"processing":1}' } }))
  await act(() => new Promise((done) => setTimeout(done)))
  expect(processing()).toHaveLength(0)
})

test('a film is shown although the notice came before anybody listened, or while the connection was gone', async () => {
  const ready = { processing: null, thumbnails: null }
  const early = show(<VideoPreview {...film} typeSpecificProps={{ processing: true }} />, ready)
  expect(processing()).toHaveLength(1)
  await waitFor(() => expect(processing()).toHaveLength(0))
  early.unmount()

  const { sent, change } = show(<VideoPreview {...film} />, { processing: true })
  const reads = () => sent.filter((operation) => 'GetAttachment' in operation).length
  await waitFor(() => expect(reads()).toBe(1))
  change({ processing: false })
  announceReturn()
  announceReturn.flush()
  expect(reads()).toBe(2)
  await waitFor(() => expect(processing()).toHaveLength(0))
})

const thumbnails = ['/1.jpg', '/2.jpg', '/3.jpg']
test('an author chooses another picture, and the cover follows; without a choice the focus comes back as well', async () => {
  const onChange = vi.fn()
  const onMakeCover = vi.fn()
  const onEscape = vi.fn()
  const properties = { processing: false, thumbnails }
  const file = { id: 9, name: 'tour.mp4', url: '/cdn/tour.mp4', thumbnailUrl: '/2.jpg', typeSpecificProps: properties }
  const nothing = () => {}
  show(
    // biome-ignore lint/a11y/noStaticElementInteractions: stands for a dialog around
    <div onKeyDown={onEscape}>
      <FilePreviewAddEditMode
        fileItem={translateFileIntoFileItem([file])[0]!}
        {...{ onChange, onMakeCover, onRemove: nothing, onMoveUp: nothing, onMoveDown: nothing }}
        isCover
        isFirst
        isLast
      />
    </div>,
    {},
  )
  const open = async () => userEvent.click(await screen.findByRole('button', { name: 'Pick thumbnail' }))
  const isBack = () => expect(document.activeElement?.textContent).toBe('Pick thumbnail')
  await open()
  expect(document.activeElement).toBe(screen.getByRole('button', { pressed: true, name: 'Picture 2' }))
  await userEvent.keyboard('{Escape}')
  isBack()
  expect(onEscape).not.toHaveBeenCalled()

  await open()
  await userEvent.click(screen.getByRole('button', { name: 'Picture 3' }))
  isBack()
  expect(onChange.mock.calls).toEqual([[9, { thumbnailUrl: '/3.jpg' }]])
  expect(onMakeCover.mock.calls).toEqual([[{ checked: true, id: 9 }]])

  await open()
  for (const picture of screen.getByRole('dialog').querySelectorAll('img')) fireEvent.error(picture)
  screen.getByText('The pictures could not be loaded.')
  await userEvent.keyboard('{Escape}')
  isBack()
})

import { screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { setCookie } from 'kits/session-native/keyStore'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { afterEach, expect, test, vi } from 'vitest'
import type { Attachment } from '~/graphql/hooks/posts/mutations/startUpload'
import { getFileKind, getMimeType } from './fileKinds'
import { PdfPreviewButton } from './PdfPreviewButton'
import { ScormPreviewViewMode } from './ScormPreviewViewMode'

afterEach(() => {
  window.nativeShell = undefined
})

test.each([
  [{ extension: 'docx' }, 'file-word', undefined],
  [{ extension: '', name: 'old.plan.XLS' }, 'file-excel', undefined],
  [{ name: 'talk.ppt' }, 'file-powerpoint', undefined],
  [{ name: 'README' }, 'file', undefined],
  [{ extension: 'jpg' }, 'file-image', 'image'],
  [{ extension: 'svg' }, 'file', undefined],
  [{ extension: 'mov' }, 'file-video', 'video'],
])('%j has the icon %s', (file, iconName, preview) => {
  expect(getFileKind(getMimeType(file))).toMatchObject({ icon: { iconName }, preview })
})

test('a course opens in a window whose address holds no session keys', async () => {
  setCookie('session_key', 'my&key')
  const tenant = createTenant()
  tenant.data.members[0]!.displayName = 'Ada & Co'
  const page = {
    document: document.implementation.createHTMLDocument(),
    focus: vi.fn(),
  }
  const open = vi.spyOn(window, 'open').mockReturnValue(page as unknown as Window)
  const course = { id: 7, name: 'Safety', typeSpecificProps: { scormFolderUrl: '/c 1/' } } as Attachment
  const { rerender } = renderWithTenant(<ScormPreviewViewMode fileItem={course} />, { tenant })
  await userEvent.click(await screen.findByRole('button'))
  expect(open).toHaveBeenCalledWith('', 'BRV_scormWindow7', expect.any(String))

  const frames = [screen.getByTitle<HTMLIFrameElement>('scormIframe'), page.document.querySelector('iframe')!]
  for (const frame of frames) {
    expect(frame.src).toMatch(
      /\/views\?scorm_frame=1&courseId=7&studentName=Ada%20%26%20Co&studentId=1&courseDirectory=%2Fc%201%2F&/,
    )
    expect(frame.src).toMatch(/&session_key=my%26key$/)
    expect(frame.getAttribute('referrerpolicy') ?? frame.referrerPolicy).toBe('no-referrer')
  }
  open.mockReturnValue(null)
  await userEvent.click(screen.getByRole('button'))
  await screen.findByText(/has held the new window back/)

  rerender(<ScormPreviewViewMode fileItem={{ ...course, typeSpecificProps: { scormProcessing: true } }} />)
  screen.getByText('Scorm processing')
  expect(screen.queryByRole('button', { name: /course/ })).toBeNull()
})

test('the phone shell opens courses and documents outside the client', async () => {
  const open = vi.fn()
  window.nativeShell = { browser: { open } }
  renderWithTenant(
    <>
      <ScormPreviewViewMode fileItem={{ id: 7 } as Attachment} />
      <PdfPreviewButton url="/plan.pdf" />
    </>,
  )
  await userEvent.click(await screen.findByRole('button', { name: /course/ }))
  await userEvent.click(screen.getByRole('button', { name: 'Preview' }))
  expect(open.mock.calls).toEqual([
    [expect.stringContaining('scorm_frame=1'), '_system'],
    ['/plan.pdf', '_system'],
  ])
  expect(screen.queryByTitle('scormIframe')).toBeNull()
})

test("a document that isn't the tenant's opens outside the client", async () => {
  const open = vi.spyOn(window, 'open').mockReturnValue(null)
  renderWithTenant(<PdfPreviewButton url="https://elsewhere.example/plan.pdf" />)
  await userEvent.click(await screen.findByRole('button', { name: 'Preview' }))
  expect(open).toHaveBeenCalledExactlyOnceWith('https://elsewhere.example/plan.pdf', '_blank', 'noopener')
})

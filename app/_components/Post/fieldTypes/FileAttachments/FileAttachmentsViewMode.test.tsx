/*
 * Renders the readers' list of files as a whole and checks what a reader sees and can do: the
 * buttons for each kind of file, the counts, downloads and the reminder of required files. The
 * list is loaded lazily, so the tests first wait for something of it before they query it
 * directly. Browser functions such as `window.open`, `fetch` and the click on a link are replaced,
 * so that a download is seen as a recorded call. One test checks the text of the embed code
 * without rendering.
 */
import { screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { setCookie } from 'kits/session-native/keyStore'
import type { ComponentProps } from 'react'
import { renderWithTenant } from 'tests/renderWithTenant'
import { afterEach, expect, test, vi } from 'vitest'
import {
  RequiredFieldsContextProvider,
  useRequiredFieldsContext,
} from '~/_components/Post/PostContext/RequiredFieldsContext'
import type { Attachment } from '~/graphql/hooks/posts/mutations/startUpload'
import { FileAttachmentsViewMode } from './FileAttachmentsViewMode'
import { getEmbedCode } from './FilePreview/EmbedCode'

/**
 * The id is the length of the name, so names in one list must differ in length or bring an id in
 * `rest`. 'a.csv' gets 5 and 'bb.csv' 6.
 */
const file = (name: string, rest: object = {}) =>
  ({ id: name.length, name, extension: name.split('.')[1], url: `/cdn/${name}`, ...rest }) as Attachment
const show = (fileItems: Attachment[], options: Partial<ComponentProps<typeof FileAttachmentsViewMode>> = {}) =>
  renderWithTenant(<FileAttachmentsViewMode fileItems={fileItems} {...options} />)
/**
 * Gives null for a button without an aria-label, and an empty list rather than an error while
 * there are no buttons yet.
 */
const actions = () => screen.queryAllByRole('button').map((button) => button.getAttribute('aria-label'))

// The test of members' downloads sets a shell on `window`; left there, it would change how later
// tests download.
afterEach(() => {
  window.nativeShell = undefined
})

test.each([
  ['plan.pdf', {}, true, ['Preview', 'Embed code', 'Download file']],
  ['plan.docx', { typeSpecificProps: { pdfPreviewUrl: '/a.pdf' } }, true, ['Preview', 'Embed code', 'Download file']],
  ['plan.docx', {}, true, ['Embed code', 'Download file']],
  ['tour.mp4', {}, false, ['Embed code', 'Download video statistics', 'Download original video']],
  ['quay.webp', {}, true, ['Embed code', 'Download image']],
  // its picture is a button that has no more than the picture's name
  ['quay.png', { typeSpecificProps: { pdfPreviewUrl: '/a.pdf' } }, false, [null, 'Embed code', 'Download image']],
])('%s %j is named: %s, and offers %j', async (name, rest, isNamed, offered) => {
  show([file(name, rest)], { showEmbed: true, showViewReport: true })
  // Retries until the lazy list is there, with the buttons in exactly this order; the direct query
  // for the name below relies on that.
  await waitFor(() => expect(actions()).toEqual(offered))
  expect(!!screen.queryByText(name)).toBe(isNamed)
})

test('images of a text are counted and shown on demand, drafts never', async () => {
  const files = [
    file('plan.csv'),
    file('pier.png', { id: 2, inline: true }),
    file('draft.csv', { id: 3, draft: true }),
    file('course.zip', { id: 4, typeSpecificProps: { scormManifestLocation: 'a.xml', scormProcessing: true } }),
  ]
  const { container } = show(files, { showTopSummary: true })
  // A function, since the rows must be read anew after the switch is clicked.
  const rows = () => [...container.querySelectorAll('li')].map(({ textContent }) => textContent)
  // plan.csv and course.zip make 2: the draft is left out, and pier.png waits for the switch.
  await screen.findByText('2 Attachments')
  expect(rows()).toEqual(['plan.csv', 'Scorm processing'])
  await userEvent.click(screen.getByRole('checkbox', { name: 'Show inline attachments' }))
  screen.getByText('3 Attachments (including inline)')
  // The inline image appears at its own place between the two others, not at the end.
  expect(rows()).toEqual(['plan.csv', '(Inline attachment)', 'Scorm processing'])
})

test('a file is downloaded from its own address, if it has one, and an empty one is told of', async () => {
  const open = vi.spyOn(window, 'open').mockReturnValue(null)
  show([
    file('a.csv'),
    file('bb.csv', { typeSpecificProps: { dlUrl: '/get/bb' } }),
    file('ccc.csv', { typeSpecificProps: { dlUrl: '' } }),
  ])
  for (const button of await screen.findAllByRole('button')) await userEvent.click(button)
  // Three buttons are clicked but two addresses opened: the third click ends in the message
  // instead.
  expect(open.mock.calls.map(([address]) => address)).toEqual(['/cdn/a.csv', '/get/bb'])
  await screen.findByText('Download not available for this attachment')
})

test('what members alone get is fetched without a key in the address, and a failure is told of', async () => {
  setCookie('session_key', 'secret')
  setCookie('shared_key', 'shared')
  const fetch = vi.fn(async (_address: string, _request: RequestInit) => new Response('PK'))
  vi.stubGlobal('fetch', fetch)
  Object.assign(URL, { createObjectURL: () => 'blob:all', revokeObjectURL() {} })
  // Saving ends in a click on a link, so counting these clicks tells when both downloads are
  // through, and nothing is really navigated to.
  const save = vi.spyOn(HTMLAnchorElement.prototype, 'click').mockReturnValue()
  const options = { showTopSummary: true, attachmentDownloadUrl: '/zip/5/atoms.json', showViewReport: true }
  show([file('a.csv'), file('tour.mp4')], options)
  const button = await screen.findByRole('button', { name: 'Download all attachments' })
  await userEvent.click(button)
  await userEvent.click(screen.getByRole('button', { name: 'Download video statistics' }))
  await waitFor(() => expect(save).toHaveBeenCalledTimes(2))
  // The base lets relative addresses be parsed as well; the host is then dropped and the path
  // alone compared.
  const addresses = fetch.mock.calls.map(([address]) => new URL(address, 'https://a.example').pathname)
  // The 8 is the id of 'tour.mp4', from the length of its name.
  expect(addresses).toEqual(['/zip/5/atoms.json', '/csv_of_analytics/0/videos/8'])
  // Looks for the session key among the values, whichever header carries it.
  for (const [, { headers }] of fetch.mock.calls) expect([...new Headers(headers).values()]).toContain('secret')

  vi.spyOn(console, 'error').mockReturnValue()
  // With a shell in place the same button now takes the device's way of saving, whose rejection
  // must reach the reader as a message.
  window.nativeShell = { files: { openFileSystem: () => Promise.reject(new Error('The device is full')) } }
  await userEvent.click(button)
  await screen.findByText('Download not available for these attachments')
})

/**
 * Has to be rendered inside the provider: the `!` takes the context for granted.
 */
const Reminder = () => (
  <button type="button" onClick={useRequiredFieldsContext()!.notifyRequiredFields}>
    Remind
  </button>
)
test('what is required comes into view when readers are reminded of it', async () => {
  const scrolled: string[] = []
  // A plain function, not an arrow, because `this` must be the element that is scrolled to; its
  // text tells which one it was.
  Element.prototype.scrollIntoView = function () {
    scrolled.push(this.textContent)
  }
  renderWithTenant(
    <RequiredFieldsContextProvider>
      <FileAttachmentsViewMode fileItems={[file('a.csv'), file('bb.csv', { required: true })]} showDownload={0} />
      <Reminder />
    </RequiredFieldsContextProvider>,
  )
  // `getByRole` fails on more than one match, so this needs `showDownload={0}` to keep the files'
  // own download buttons away.
  await userEvent.click(screen.getByRole('button'))
  expect(scrolled).toEqual(['bb.csvrequired *'])
})

test('nothing in the embed code ends an attribute early', () => {
  // Two layers are at work: in the id, & and " become %26 and %22 as part of the address, while
  // the quote and brackets in the domain become HTML entities.
  expect(getEmbedCode('a.example"><script>', '7&"')).toBe(
    '<iframe width="720" height="480" src="https://a.example&quot;&gt;&lt;script&gt;/views?embedVideoPlayer=7%26%22" frameborder="0" allowfullscreen scrolling="no"></iframe>',
  )
})

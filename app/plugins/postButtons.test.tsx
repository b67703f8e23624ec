import { screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { createPlugin } from 'tenant/src/data/plugins'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { afterEach, expect, test, vi } from 'vitest'
import { translateFileIntoFileItem } from '~/_components/Post/fieldTypes/FileAttachments/FileItem'
import { InFlightAttachmentsContextProvider } from '~/_components/Post/InFlightAttachments/InFlightAttachmentsContext'
import { PostContextProvider } from '~/_components/Post/PostContext/PostContextProvider'
import { ModeTypes, type SavedPost } from '~/_components/Post/PostContext/types'
import { PostFileAttachmentsAddEditMode } from '~/_components/Post/PostFileAttachments/PostFileAttachmentsAddEditMode'
import type { Attachment } from '~/graphql/hooks/posts/mutations/startUpload'
import { PostShareButton } from './PostShareButton/PostShareButton'
import { SalesBoostPostView } from './SalesBoost/salesBoostIndex'
import { ShowApproval } from './ShowApproval/ShowApproval'
import { WhoViewedDownloader } from './WhoViewedDownloader/WhoViewedDownloader'

const post = {
  id: 1,
  room: { id: 12 },
  form: { id: 5, type: 'property_sales' },
  content: { title: 'R&amp;D & more' },
  shareable: true,
  shareUrl: 'https://port.example/?a=1&b=2',
}

const buttons = (
  <>
    <PostShareButton />
    <ShowApproval />
    <WhoViewedDownloader shouldShow />
    <SalesBoostPostView postId={post.id} />
  </>
)

/** Its plugins are those named, with their options. */
function open(plugins: Record<string, object>, changes: object = {}, elements = buttons) {
  const tenant = createTenant()
  tenant.data.plugins = Object.entries(plugins).map(([type, options], index) =>
    Object.assign(createPlugin(index + 1, type), { active: true, typeSpecificProps: options }),
  )
  const savedPost = { ...post, ...changes } as unknown as SavedPost
  const rendered = renderWithTenant(
    <PostContextProvider mode={ModeTypes.view} savedPost={savedPost}>
      {elements}
    </PostContextProvider>,
    { tenant },
  )
  const names = () => screen.queryAllByRole('button').map((button) => button.ariaLabel ?? button.textContent)
  return { ...rendered, names }
}

afterEach(() => {
  delete window.desktopShell
  delete window.nativeShell
})

const sales = ['Preview', 'Send presentation', 'Figures']
const [mail, approve, viewers] = ['Email to client', 'Approve', 'Have the list mailed (CSV)']

// The first case fetches the code of all, so that the others see at once what is not shown.
test.each([
  [
    'for all',
    { PostShareButton: {}, ShowApproval: { roomIds: [12], formIds: [5] }, WhoViewedDownloader: {} },
    {},
    [mail, approve, viewers, ...sales],
  ],
  [
    'for others, or by texts where numbers count',
    {
      PostShareButton: { roomId: '12' },
      ShowApproval: { roomIds: [12], formIds: ['5'] },
      WhoViewedDownloader: { showOnPost: 'roomId', roomId: '12a' },
    },
    {},
    sales,
  ],
  [
    'for this room',
    {
      PostShareButton: { roomId: 12 },
      ShowApproval: { roomIds: [12] },
      WhoViewedDownloader: { showOnPost: 'roomId', roomId: '12', modalLabel: 'Who was here?' },
    },
    {},
    [mail, 'Who was here?', ...sales],
  ],
  ['for posts that nobody shares', { PostShareButton: {} }, { shareable: false }, sales],
  ['for sales, where nothing is sold', { PostShareButton: {} }, { form: { id: 5, type: 'custom' } }, [mail]],
] as const)('plugins %s', async (_, plugins, changes, shown) => {
  const { names } = open({ SalesBoost: {}, ...plugins }, changes)
  await expect.poll(names, { timeout: 10_000 }).toEqual(shown)
})

test('pictures of a listing ask for headers', async () => {
  const files = (
    <InFlightAttachmentsContextProvider mode="edit">
      <PostFileAttachmentsAddEditMode fileItems={translateFileIntoFileItem([{ id: 1, name: 'Bow' } as Attachment])} />
    </InFlightAttachmentsContextProvider>
  )
  open({ SalesBoost: {} }, {}, files)
  await screen.findByPlaceholderText('Add a header', undefined, { timeout: 10_000 })
})

test('a mail to a client has the title as members read it', async () => {
  const openWindow = vi.spyOn(window, 'open').mockReturnValue(null)
  open({ PostShareButton: {} })
  await userEvent.click(await screen.findByRole('button', { name: mail }))
  const [address] = openWindow.mock.calls[0]!
  expect(`${address}`).toBe('mailto:?subject=R%26D%20%26%20more&body=https%3A%2F%2Fport.example%2F%3Fa%3D1%26b%3D2')
})

test('a refused report of viewers tells why, and the next try is about the post of the button', async () => {
  const { tenant } = open({ WhoViewedDownloader: {} })
  const { emails } = tenant.data.members[0]!
  tenant.reply('GetMultiAppWhoViewed', { error: 'No mail today', times: 1 })
  await userEvent.click(await screen.findByRole('button', { name: viewers }))
  const confirm = async () => userEvent.click(await screen.findByRole('button', { name: 'Confirm' }))
  await confirm()
  await screen.findByText('No mail today')
  expect(screen.queryByText(/^The report is being written/)).toBeNull()
  await confirm()
  await screen.findByText(/^The report is being written/)
  expect(tenant.data.viewersReports).toEqual([{ postId: post.id, email: emails[0]!.address }])
})

test('an approval that no post answers has failed, and a late one leaves the member where they are', async () => {
  const { tenant, history, sent, unmount } = open({ ShowApproval: { roomIds: [12], formIds: [5] } })
  const press = async () => userEvent.click(await screen.findByRole('button', { name: approve }))
  tenant.reply('ApprovePost', { body: { data: { approvePost: null } }, times: 1 })
  await press()
  await screen.findByText('The server has refused this change')
  const release = tenant.hold('ApprovePost')
  await press()
  expect(sent.filter((each) => 'ApprovePost' in each)).toHaveLength(2)
  const { pathname } = history.location
  unmount()
  release()
  await new Promise((done) => setTimeout(done, 50))
  expect(history.location.pathname).toBe(pathname)
})

test('shells open the pages of sales themselves, and a window that is held back is missed', async () => {
  localStorage.setItem('shared_key', 'my&key')
  vi.spyOn(window, 'open').mockReturnValue(null)
  const { container } = open({ SalesBoost: {} })
  const press = async () => userEvent.click(await screen.findByRole('button', { name: 'Figures' }))
  await press()
  await screen.findByText('Your browser has held the new window back. Try again.')
  expect(container.ownerDocument.querySelector('iframe')).toBeNull()

  const address = expect.stringMatching(
    /\/plugincore\/index\.php\/plugins\/vap_drive\/pd_test_control\?shared_key=my%26key&post_id=1&tab=Stats$/,
  )
  const send = vi.fn()
  window.desktopShell = { send }
  const device = vi.spyOn(navigator, 'userAgent', 'get').mockReturnValue('Electron/40')
  await press()
  expect(send).toHaveBeenCalledWith('download-btn', { url: address })
  device.mockRestore()
  const openPage = vi.fn()
  window.nativeShell = { browser: { open: openPage } }
  await press()
  expect(openPage).toHaveBeenCalledWith(address, '_system', 'location=yes')
  expect(window.open).toHaveBeenCalledOnce()
})

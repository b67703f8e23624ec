import { inflateRawSync } from 'node:zlib'
import { screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { fakeMedia } from 'kits/settings-theme/fakeMedia'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, it, vi } from 'vitest'
import type { MemberProfile } from '~/graphql/hooks/user/query/useMemberProfile'
import { DownloadProfileReportButton } from './DownloadProfileReportButton'

/** The files of an archive that was written in one go, by their names. */
function unzip(archive: Buffer) {
  const files: Record<string, string> = {}
  // Walks from one local file header to the next, and ends at the first record with another
  // signature.
  for (let at = 0; archive.readUInt32LE(at) === 0x04034b50; ) {
    // In a local header the compression method stands at offset 8 and the compressed size at 18.
    // The size has to be filled in there, as the walk has no other way to find the end of the
    // data.
    const [method, size] = [archive.readUInt16LE(at + 8), archive.readUInt32LE(at + 18)]
    // The fixed part of the header is 30 bytes long, followed by the name and an extra field. A
    // header at 0 for xl/workbook.xml, 15 bytes, without extra field puts the data at 45.
    const start = at + 30 + archive.readUInt16LE(at + 26) + archive.readUInt16LE(at + 28)
    // Method 8 is raw deflate, the only form inflateRawSync can read.
    expect(method).toBe(8) // compressed
    files[archive.toString('utf8', at + 30, at + 30 + archive.readUInt16LE(at + 26))] = String(
      inflateRawSync(archive.subarray(start, start + size)),
    )
    at = start + size
  }
  return files
}

/** The sheets by their names, each cell as text with its address. */
function readSheets(files: Record<string, string>) {
  const parse = (name: string) => new DOMParser().parseFromString(files[name]!, 'text/xml')
  // Texts are stored once for the whole workbook; a cell of type s holds an index into this list.
  const texts = [...parse('xl/sharedStrings.xml').querySelectorAll('si')].map(({ textContent }) => textContent)
  // Relies on the files being numbered in the workbook's order: the first sheet is read from
  // sheet1.xml.
  return [...parse('xl/workbook.xml').querySelectorAll('sheet')].map((sheet, index) => {
    const cells = [...parse(`xl/worksheets/sheet${index + 1}.xml`).querySelectorAll('c')].map((cell) => {
      const value = cell.querySelector('v')?.textContent
      // With type s and value 0 the cell is the first shared text; otherwise the value is a
      // number, which keeps 3 and '4' apart below.
      return [cell.getAttribute('r'), cell.getAttribute('t') === 's' ? texts[Number(value)] : Number(value)]
    })
    return [sheet.getAttribute('name'), Object.fromEntries(cells)]
  })
}

const open = () => renderWithTenant(<DownloadProfileReportButton user={{ id: 2 } as MemberProfile} />)

it('saves what a member takes part in as a spreadsheet, and tells when that fails', async () => {
  const { tenant } = open()
  const press = async () => userEvent.click(await screen.findByRole('button', { name: /report/i }))
  const saved: { name: string; file: Blob }[] = []
  let file: Blob
  Object.assign(URL, {
    createObjectURL(blob: Blob) {
      file = blob
      return 'blob:report'
    },
  })
  // An ordinary function and not an arrow, because this has to be the link that was clicked.
  vi.spyOn(HTMLAnchorElement.prototype, 'click').mockImplementation(function (this: HTMLAnchorElement) {
    saved.push({ name: this.download, file })
  })

  tenant.reply('GetProfileReport', { error: 'The archive is closed' })
  await press()
  await screen.findByText('The archive is closed')
  expect(saved).toEqual([])

  // Months count from 0, so 2 is March; the date is given in seconds and expected as 03/05/2024.
  const noon = new Date(2024, 2, 5, 12).getTime() / 1000
  const event = {
    title: 'Tea &amp; talk',
    start_datetime: noon,
    post_id: 8,
    loop_id: 3,
    loop_name: 'Deck',
    alt_post_id: 'A8',
  }
  // The first room shows that name wins over loop_name, and the second that loop_name fills in. An
  // event with only a title leaves its other cells out, and a list that is null still gets a sheet
  // with its heads.
  const getProfileReport = {
    sharedRooms: [
      { loop_id: 3, name: 'Deck', loop_name: 'Old' },
      { loop_id: '4', loop_name: 'Galley' },
    ],
    attendedEvents: [event, { title: 'Undated' }],
    completedCourses: null,
  }
  tenant.reply('GetProfileReport', { body: { data: { getProfileReport } } })
  await press()
  await waitFor(() => expect(saved).toHaveLength(1), { timeout: 5000 })
  // The message of the failed attempt has to go once a later one succeeds.
  await waitFor(() => expect(screen.queryByText('The archive is closed')).toBeNull())
  expect(saved[0]!.name).toBe('Profile_Report.xlsx')
  expect(readSheets(unzip(Buffer.from(await saved[0]!.file.arrayBuffer())))).toEqual([
    ['Shared Rooms', { A1: 'RoomID', B1: 'Room Name', A2: 3, B2: 'Deck', A3: '4', B3: 'Galley' }],
    [
      'Attended Events',
      {
        ...{ A1: 'Event Name', B1: 'Event Date', C1: 'PostID', D1: 'RoomID', E1: 'RoomName', F1: 'UniqueID' },
        ...{ A2: 'Tea & talk', B2: '03/05/2024', C2: 8, D2: 3, E2: 'Deck', F2: 'A8' },
        A3: 'Undated',
      },
    ],
    ['Completed Courses', { A1: 'RoomID', B1: 'Room Name' }],
  ])
})

it('offers no spreadsheet on a phone', () => {
  fakeMedia({ width: 390 })
  open()
  expect(screen.queryByRole('button')).toBeNull()
})

import type { Page, Request } from 'playwright-core'
import type { Room } from 'tenant/src/data/rooms'
import type { Tenant } from 'tenant/src/tenant'
import { rememberMember } from '../browser/member'
import { lengthen, type Measure, paragraph, type Server, typeAndErase, watchHeldFrames } from './measuring'

const MEMBERS = 8000
const FORM_FIELDS = 60

/** Has everybody of a large organisation in its first room, and long forms. */
export function enlarge({ data }: Tenant) {
  const { members, rooms, forms } = data
  for (let id = members.length + 1; members.length < MEMBERS; id++)
    members.push({ ...members[2]!, id, username: `member${id}`, displayName: `${paragraph(1, id)} ${id}` })
  rooms[0]!.memberIds = members.map(({ id }) => id)
  for (const form of forms) lengthen(form, FORM_FIELDS)
}

/** Opens a screen for the first member, and waits until it is at rest. */
async function open(page: Page, { tenant, url }: Server, path: string) {
  await rememberMember(page, tenant, tenant.data.members[0]!)
  await page.goto(url + path)
  await page.getByRole('banner').locator('[aria-haspopup=menu]').waitFor()
  await page.waitForLoadState('networkidle')
}

/** Goes to another screen as a link does. */
const follow = (page: Page, path: string) =>
  page.evaluate((path) => {
    history.pushState({}, '', path)
    dispatchEvent(new PopStateEvent('popstate'))
  }, path)

/** How much the server answers while something is done, and until nothing has been asked for a second, in kB. */
async function sizeOfAnswers(page: Page, act: () => Promise<unknown>) {
  const texts: Promise<Buffer>[] = []
  const noteRequest = async (request: Request) => {
    if (request.resourceType() === 'fetch') texts.push(request.response().then((answer) => answer!.body()))
  }
  page.on('request', noteRequest)
  await act()
  for (let count = -1; count < texts.length; await page.waitForTimeout(1000)) {
    count = texts.length
    await Promise.all(texts)
  }
  page.off('request', noteRequest)
  return (await Promise.all(texts)).reduce((sum, { length }) => sum + length / 1000, 0)
}

const pathOf = (room?: Room) => `/rooms/${room!.id}`

/** How long the processor works until a room stands that has so many members, in ms. */
async function workFor(page: Page, server: Server, count: number) {
  const [room] = server.tenant.data.rooms
  const all = room!.memberIds
  room!.memberIds = all.slice(0, count)
  await open(page, server, '/')
  const session = await page.context().newCDPSession(page)
  await session.send('Performance.enable', { timeDomain: 'threadTicks' }) // without what the machine does beside
  const read = async () => {
    const { metrics } = await session.send('Performance.getMetrics')
    return 1000 * metrics.find(({ name }) => name === 'TaskDuration')!.value
  }
  await session.send('HeapProfiler.collectGarbage') // of the pages before
  const before = await read()
  await follow(page, pathOf(room))
  await page.waitForTimeout(2500)
  const after = await read()
  await session.detach()
  room!.memberIds = all
  return after - before
}

const inAnswers = (name: string, act: (page: Page, server: Server) => Promise<() => Promise<unknown>>): Measure => ({
  name: `answers while ${name}`,
  limit: 100,
  unit: 'kB',
  run: async (page, server) => sizeOfAnswers(page, await act(page, server)),
})

export const largeMeasures: Measure[] = [
  inAnswers(`a room of ${MEMBERS} members opens`, async (page, server) => {
    await open(page, server, '/')
    return () => follow(page, pathOf(server.tenant.data.rooms[0]))
  }),
  inAnswers(`a room of ${MEMBERS} members is open and somebody renames another`, async (page, server) => {
    const { data, execute } = server.tenant
    await open(page, server, pathOf(data.rooms[0]))
    const { id: roomId, name } = data.rooms[1]!
    return () =>
      execute(
        { query: `mutation { editRoom(input: { roomId: ${roomId}, name: "${name} 2" }) { id } }` },
        data.members[2]!.id,
      )
  }),
  inAnswers('search opens in a large tenant', async (page, server) => {
    await open(page, server, '/')
    return () => follow(page, '/search')
  }),
  inAnswers('the settings of a room open in a large tenant', async (page, server) => {
    await open(page, server, pathOf(server.tenant.data.rooms[1]))
    return () => page.getByRole('button', { name: 'Room settings' }).click()
  }),
  inAnswers('the list of forms opens in a large tenant', async (page, server) => {
    await open(page, server, '/')
    return () => follow(page, '/forms')
  }),
  {
    name: `the processor's time for opening a room of ${MEMBERS} members, beside one of 100`,
    limit: 130,
    unit: '%',
    async run(page, server) {
      await workFor(page, server, 100) // the browser has read the code from then on
      const work = { small: 0, large: 0 }
      for (const size of ['small', 'large', 'large', 'small'] as const)
        work[size] += await workFor(page, server, size === 'small' ? 100 : MEMBERS)
      return (100 * work.large) / work.small
    },
  },
  {
    name: `the longest frame while ${MEMBERS} members are searched in their table`,
    limit: 100,
    async run(page, server) {
      await open(page, server, '/membermanagement')
      await page.getByRole('row').nth(20).waitFor()
      await page.waitForTimeout(1000) // until the page is at rest
      const longestFrame = await watchHeldFrames(page)
      await page.getByRole('textbox', { name: 'Search members' }).click()
      await typeAndErase(page, 700)
      return longestFrame()
    },
  },
]

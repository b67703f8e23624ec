/*
 * Tries the whole tenant, first through a real HTTP server and websockets, then by running
 * operations directly. The tests with post, fetch or signIn share one tenant and its server, so
 * what they change, such as a room made private or a session revoked, stays for the tests after
 * them. Tests that count posts or unread messages take a tenant of their own from asMember, which
 * calls execute without any transport.
 */
import { createServer, type Server } from 'node:http'
import type { AddressInfo } from 'node:net'
import { createClient } from 'graphql-ws'
import { publishPost } from 'tests/publishPost'
import { afterAll, beforeAll, expect, test } from 'vitest'
import { refusalFor } from './data/refusals'
import { schemaNow } from './schema'
import { createTenant } from './tenant'

const tenant = createTenant()
let server: Server
let url: string

beforeAll(async () => {
  // The tenant returns false for paths that belong to the client's own files; the word "client"
  // stands in for those here.
  server = createServer(async (req, res) => {
    if (!(await tenant.handle(req, res))) res.end('client')
  })
  tenant.attach(server)
  // Port 0 lets the system choose a free one, so the address can be read only once the server
  // listens.
  await new Promise<void>((done) => server.listen(0, 'localhost', done))
  url = `http://localhost:${(server.address() as AddressInfo).port}`
})
afterAll(() => server.close())

/**
 * Later headers win, so uploads can replace the JSON content type by their multipart one.
 */
const post = (path: string, body: string, headers = {}) =>
  fetch(url + path, { method: 'POST', body, headers: { 'content-type': 'application/json', ...headers } })

// The requests go one after the other, so each answer also shows that the one before has not
// brought the server down.
test('answers odd requests and goes on', async () => {
  const answers = [
    await post('/login.json', '{"username":'),
    await post('/login.json', 'null'),
    await post('/graphql', '[]'),
    await post('/v2/attachments.json', 'no form', { 'content-type': 'multipart/form-data' }),
    await post('/nowhere', '{}'),
    await fetch(`${url}/cdn/%E0%A4%A.png`),
    await fetch(`${url}//`),
  ]
  // In the order of the requests: JSON cut short and null are refused, an empty array to GraphQL
  // still gets 200, a multipart body without a boundary is refused, and an unknown path and a
  // broken percent escape are not found.
  expect(answers.map(({ status }) => status)).toEqual([400, 400, 200, 400, 404, 404, 200])
  // Without this header on refusals too, a client from another origin could not read why it was
  // refused.
  expect(answers[0]?.headers.get('access-control-allow-origin')).toBe('*')
})

test('takes a session for valid only with both of its keys', async () => {
  const signIn = await post('/login.json', JSON.stringify({ username: 'eva', password: 'eva' }))
  const { session_key, shared_key } = (await signIn.json()).auth_info
  expect(shared_key).toMatch(/:localhost$/)
  // Reads the settings with the given shared key and the session key of Eva, and picks what shows
  // whom the tenant takes the reader for: id, language and one translated word.
  const settings = async (shared: string) => {
    const headers = { 'x-vexlo-session-key': session_key, 'x-vexlo-shared-key': shared }
    const { user_settings, user_combined_code, language_map } = await (
      await fetch(`${url}/app_settings.json`, { headers })
    ).json()
    return [user_settings?.id, user_combined_code, language_map.log_in]
  }
  expect(await settings(shared_key)).toEqual([5, 'de-DE', 'Anmelden'])
  // A wrong shared key is no error here: the settings come as for somebody who is not signed in.
  expect(await settings('another')).toEqual([undefined, 'default', 'Sign in'])
})

/**
 * Members of the sample data have their name as password. Returns both keys as headers, ready for
 * post and fetch; a refused sign-in has no auth_info and throws here.
 */
async function signIn(name: string) {
  const answer = await post('/login.json', JSON.stringify({ username: name, password: name }))
  const { session_key, shared_key } = (await answer.json()).auth_info
  return { 'x-vexlo-session-key': session_key, 'x-vexlo-shared-key': shared_key }
}

test('whoever is signed out acts as nobody else, and reads no further message', async () => {
  const [ada, ben, chiara] = [1, 2, 3]
  // The chat needs both: Ada writes into it, and Chiara listens.
  const { id: roomId } = tenant.data.chats.find(
    ({ memberIds }) => memberIds.includes(ada) && memberIds.includes(chiara),
  )!
  const own = await signIn('chiara')
  // Chiara opens a session as Ben with her own keys, which gives a second pair of keys.
  const actAs = await fetch(`${url}/su/${ben}/sessions/0.json`, { headers: own })
  const { session_key, shared_key } = await actAs.json()
  const asBen = { 'x-vexlo-session-key': session_key, 'x-vexlo-shared-key': shared_key }
  expect(tenant.sessions.userOf(asBen)).toBe(ben)

  // A websocket opened by this client carries no headers of its own choosing, so the keys go along
  // as connection parameters.
  const client = createClient({ url: `${url.replace('http', 'ws')}/graphql`, connectionParams: own })
  const news = client.iterate({ query: `subscription { chatMessageSent(roomId: ${roomId}) { content } }` })
  // Sends one message as Ada and returns what Chiara's subscription makes of it. It waits until
  // the tenant counts one subscriber, since a message sent earlier would have no listener. The
  // resolver is called directly, with Ada's id as its context.
  const tell = async (content: string) => {
    const told = news.next()
    await expect.poll(() => tenant.events.count('chatMessageSent')).toBe(1)
    tenant.rootValue.sendChatMessage({ input: { roomId, uuid: content, content } }, { userId: ada })
    return (await told).value.data.chatMessageSent
  }
  expect(await tell('Ahoy')).toEqual({ content: 'Ahoy' })
  tenant.sessions.revoke(chiara)
  // The subscription stays open after signing out, and the poll in tell still finds it; the event
  // arrives, but with null in place of the message.
  expect(await tell('Secret')).toBeNull()
  // The session as Ben was opened from Chiara's and ends with hers.
  expect(tenant.sessions.userOf(asBen)).toBeUndefined()
  await client.dispose()
})

test('calendar files name the days of their author, and those of private rooms are for members', async () => {
  const event = tenant.data.posts.find(({ id }) => id === 801)!
  const room = tenant.data.rooms.find(({ id }) => id === event.roomId)!
  // A day of 25 hours.
  const times = { start_datetime: Date.parse('2027-11-07T04:00Z') / 1000, creator_timezone: 'America/New_York' }
  // Midnight in New York is 04:00 UTC on that day, and clocks go back in the night. 24 hours later
  // it is 23:00 on the same 7 November, so an end reckoned in hours would name the wrong day.
  event.content.form.event_datetime = { name: 'event_datetime', value: { ...times, allDayChecked: true } }
  // Gives the DTSTART and DTEND lines that carry parameters, or the status if the file is refused.
  const read = async (path: string, headers = {}) => {
    const answer = await fetch(url + path, { headers })
    return answer.ok ? (await answer.text()).match(/DT(START|END);.*/g)?.map((line) => line.trim()) : answer.status
  }
  const ofPost = '/ics_for_post/801/events.json?cal=google'
  // The end of an all-day event is exclusive, so one day ends on the date after it.
  const day = ['DTSTART;VALUE=DATE:20271107', 'DTEND;VALUE=DATE:20271108']
  expect([await read(ofPost), await read('/loops/16/calendars.ics')]).toEqual([day, day])
  room.isPrivate = true
  // Without keys a private room is answered with 404, not with a refusal that would admit that it
  // exists.
  expect([await read(ofPost), await read('/loops/16/calendars.ics')]).toEqual([404, 404])
  // Eva belongs to the room, the other member does not and gets the same 404.
  expect([await read(ofPost, await signIn('eva')), await read(ofPost, await signIn('dina.berg'))]).toEqual([day, 404])
})

test('an uploaded file is a draft with all that posts need of it, and comes back in their archive', async () => {
  const headers = await signIn('ada')
  // Writes the multipart body by hand, with x as its boundary. Returns the attachment, or the
  // status when there is none.
  async function upload(name: string, type: string, content: string) {
    const part = `content-disposition: form-data; name="attachment"; filename="${name}"\r\ncontent-type: ${type}`
    const answer = await post('/v2/attachments.json?status=draft', `--x\r\n${part}\r\n\r\n${content}\r\n--x--`, {
      ...headers,
      'content-type': 'multipart/form-data; boundary=x',
    })
    return answer.ok ? (await answer.json()).attachment : answer.status
  }
  // Requests for this name wait until release is called, so the upload below must not be awaited
  // before that.
  const release = tenant.hold('slow.txt')
  // Lets one request through, fails the next and then stops: the three uploads below give a file,
  // 500 and a file.
  tenant.reply('broken.txt', { status: 500, after: 1, times: 1 })
  const slow = upload('slow.txt', 'text/plain', 'late')
  // The size has to be read from the markup whatever the order of its attributes, and the
  // extension is put in lower case.
  const image = await upload('Plan.SVG', 'image/svg+xml', '<svg height="30" width="40.5"><script/></svg>')
  expect(image).toMatchObject({
    type: 'image',
    extension: 'svg',
    thumbnailUrl: image.url,
    draft: true,
    typeSpecificProps: { width: 40.5, height: 30 },
  })
  const answers = []
  for (let times = 0; times < 3; times++) answers.push(await upload('broken.txt', 'text/plain', 'twice'))
  const text = { type: 'file', extension: 'txt', thumbnailUrl: null, size: 5 }
  expect(answers).toEqual([expect.objectContaining(text), 500, expect.objectContaining(text)])
  // Requests count when they arrive, so the one still held and the one that failed are among them.
  expect(['slow.txt', 'broken.txt'].map((name) => tenant.received(name).length)).toEqual([1, 3])
  release()
  // The held upload arrived first but gets the higher id, so ids are given when a file is stored,
  // not when its request comes in.
  expect((await slow).id).toBeGreaterThan(answers[2].id)

  // Addresses of files name the tenant's own origin, while this server listens on another port.
  const served = await fetch(image.url.replace(tenant.data.origin, url))
  // Opened by itself, an SVG can run scripts; a sandbox without exceptions keeps the one in this
  // image from running.
  expect(served.headers.get('content-security-policy')).toBe('sandbox')
  const { id, content } = await publishPost(tenant, { title: 'Plans' })
  content.attachments = [image, answers[2]]
  const zip = (keys = {}) => fetch(`${url}/zip/${id}/atoms.json`, { headers: keys })
  expect((await zip()).status).toBe(401)
  // With comment_id the archive holds the files of that comment.
  const ofComment = await fetch(`${url}/zip/51/atoms.json?comment_id=5168`, { headers })
  // Zip files begin with PK. The s flag lets the dots run over line breaks in the binary text.
  expect(await ofComment.text()).toMatch(/^PK.*1 summer\.jpg.*2 checklist\.csvpart,state/s)
  // Each file is kept as it is, behind its name.
  expect(await (await zip(headers)).text()).toMatch(/^PK.*1 Plan\.SVG<svg.*2 broken\.txttwice/s)
})

test('a file fills a data set, if all of its lines are a value and a name', async () => {
  // The test holds on to this array and looks into it again after the upload, so it relies on the
  // upload changing it in place.
  const { values } = tenant.data.dataSets.find(({ id }) => id === 3)!
  const part =
    'content-disposition: form-data; name="dataset_csv_file"; filename="routes.csv"\r\ncontent-type: text/csv'
  async function upload(name: string, text: string, dataSetId = 3) {
    const headers = { ...(await signIn(name)), 'content-type': 'multipart/form-data; boundary=x' }
    return (await post(`/datasets/${dataSetId}`, `--x\r\n${part}\r\n\r\n${text}\r\n--x--`, headers)).status
  }
  // A copy, because the comparison below would otherwise hold the array against itself.
  const before = structuredClone(values)
  // An empty file, a line without a name, a good line followed by one of three columns, and an
  // empty name.
  const refused = ['', 'VBY-KEL', 'VBY-KEL,Visby - Kiel\n{"a":1,"b":2,"c":3}', 'VBY-KEL,'].map((text) =>
    upload('ada', text),
  )
  // The last two are a data set that does not exist and a member who may not change one.
  expect(await Promise.all([...refused, upload('ada', 'a,b', 99), upload('ben', 'a,b')])).toEqual([
    400, 400, 400, 400, 404, 403,
  ])
  // One bad line refuses the whole file: the good first line of the third try is not stored
  // either.
  expect(values).toEqual(before)
  expect(await upload('ada', 'KEL-OSL,By night\r\nVBY-KEL,Visby - Kiel\r\n')).toBe(200)
  // Names that the file does not mention are still there, so a file adds to the set and does not
  // replace it. Windows line ends and a last line break are accepted.
  expect(values.map(({ name }) => name)).toEqual(['By night', 'Turku - Tallinn', 'Gothenburg - Visby', 'Visby - Kiel'])
})

test('a portrait is changed by its member and by administrators', async () => {
  const headers = await signIn('ben')
  const part = 'content-disposition: form-data; name="user_avatar_src"; filename="me.png"\r\ncontent-type: image/png'
  const upload = async (memberId: number) => {
    const form = { ...headers, 'content-type': 'multipart/form-data; boundary=x' }
    return (await post(`/members/${memberId}.json`, `--x\r\n${part}\r\n\r\nme\r\n--x--`, form)).status
  }
  expect([await upload(2), await upload(5)]).toEqual([200, 403])
  // Index 1 is Ben, the first whose portrait comes from an upload; Ada before him has kept hers.
  expect(tenant.data.members.map(({ avatarSrc }) => avatarSrc.includes('/uploads/')).indexOf(true)).toBe(1)
})

test('answers every operation of the contract', () => {
  const schema = schemaNow()
  const types = [schema.getQueryType(), schema.getMutationType(), schema.getSubscriptionType()]
  const fields = types.flatMap((type) => Object.keys(type!.getFields()))
  // GraphQL looks up top-level fields as properties of the root value, so an operation missing
  // there would have nothing to answer it.
  expect(fields.filter((field) => !(field in tenant.rootValue))).toEqual([])
})

/**
 * Only the parts of answers that the tests below read.
 */
interface Answers {
  getPostList: { postList: { id: number }[]; cursor: { page: number; lastId: number } }
  getAllMyUnreadNotifications: Record<string, number>
  searchWithPagination: { results: { label: string }[] }
}

/** What a member is told, over a tenant of its own. */
function asMember(userId: number) {
  const own = createTenant()
  // Fails at once on any error, so the callers can read the data without checking.
  async function ask(query: string, variables: Record<string, unknown> = {}) {
    const answer = (await own.execute({ query, variables }, userId)) as { data: Answers; errors?: unknown }
    expect(answer.errors).toBeUndefined()
    return answer.data
  }
  async function list(input: object) {
    const query =
      'query ($input: GetListInput!) { getPostList(input: $input) { postList { id } cursor { page lastId } } }'
    const { postList, cursor } = (await ask(query, { input })).getPostList
    return { ids: postList.map(({ id }) => id), cursor }
  }
  const counts = async () => (await ask('{ getAllMyUnreadNotifications }')).getAllMyUnreadNotifications
  return { own, ask, list, counts }
}

test('a list goes on where it was, although posts came in between', async () => {
  const { own, list } = asMember(1)
  const home = { type: 'home', pageSize: 30 }
  const whole = await list({ ...home, pageSize: 60 })
  const first = await list(home)
  const { id } = await publishPost(own, { title: 'New' })
  const second = await list({ ...home, cursor: first.cursor })
  // The 60 posts were listed before the new one came. Going on by position alone would repeat the
  // thirtieth at the start of the second page.
  expect([...first.ids, ...second.ids]).toEqual(whole.ids)
  // The page in a cursor counts posts, not pages: 30 and 30.
  expect(second.cursor.page).toBe(60)
  expect((await list(home)).ids[0]).toBe(id)
})

test('a folder is found by its whole number, also inside another', async () => {
  const { own, list } = asMember(1)
  // Sorted by number, since only the set of posts matters here; the page size is large enough to
  // get them all at once.
  const idsIn = async (folderValue: string) =>
    (await list({ type: 'rooms', id: 4, pageSize: 999, filters: { folderValue } })).ids.toSorted((a, b) => a - b)
  const stored = (folderId: number) =>
    own.data.posts
      .filter((post) => post.folderId === folderId && !post.archived)
      .map(({ id }) => id)
      .toSorted((a, b) => a - b)
  expect(await idsIn('3-7')).toEqual(stored(7))
  expect(await idsIn('7')).toEqual(stored(7))
  // Folder 71 begins with the digit of folder 7, so a comparison of text by its beginning would
  // mix the two.
  expect(await idsIn('3-71')).toEqual(stored(71))
  expect((await idsIn('all')).length).toBeGreaterThan(90)
})

test('publishing and reading a post change the counts of those whom it concerns, once', async () => {
  const { own, ask, counts } = asMember(1)
  expect(await counts()).toMatchObject({ l1: 3, l2: 1, vh: 4 })
  const told: unknown[] = []
  // Subscribed before anything is published, so the first event is not missed.
  const events = own.events.subscribe('unreadPostCountUpdate')({ userId: 1 })
  // Not awaited, because the loop goes on for as long as the subscription does; it collects while
  // the test continues.
  void (async () => {
    for await (const event of events) told.push(event.unreadPostCountUpdate)
  })()
  const { id } = await publishPost(own, { title: 'New', roomId: 1 })
  expect(await counts()).toMatchObject({ l1: 4, vh: 5 })
  // Read twice, to show below that the second time lowers no count.
  for (let times = 0; times < 2; times++) await ask(`{ getPost(postId: ${id}) { id } }`)
  expect(await counts()).toMatchObject({ l1: 3, vh: 4 })
  await ask('mutation { markAllRead(input: { type: "home" }) }')
  expect(await counts()).toMatchObject({ vh: 0 })
  const heard = ['new', 'read', 'read', 'read'].map((action) => expect.objectContaining({ action, userId: 1 }))
  // Events arrive a little after the calls that cause them, hence the poll. The whole list is
  // compared, so a further event for the repeated reading would show.
  await expect.poll(() => told).toEqual(heard)
})

// Each row holds the input, labels that must be found and labels that must not. Other results are
// allowed.
test.each<[object, string[], string[]]>([
  [
    { type: 'room', typeSpecificFilters: { roomsICanPostIn: 1 } },
    ['Dockyard', 'Purchasing'],
    ['From the board', 'Galley'],
  ],
  [{ type: 'room', typeSpecificFilters: { roomsICanPostIn: 1, eventRooms: 1 } }, ['Meeting room'], ['Dockyard']],
  [{ type: 'dataSet', typeSpecificFilters: { data_set_id_i: 1 } }, ['Kiel', 'Oslo'], []],
  [{ type: 'dataSet', typeSpecificFilters: { data_set_id_i: 2 } }, [], ['Kiel']],
  [{ type: 'altPostId' }, ['course-1'], ['']],
  [{ type: 'roomOwnerOf' }, ['Crew lounge'], ['Harbour news']],
  [{ type: 'room', typeSpecificFilters: { roomType: 'Training' } }, ['Sailing school'], ['Crew lounge']],
  [{ type: 'post', typeSpecificFilters: { formType: 'event' } }, ['A day on the water'], ['Knots']],
])('pickers find for %o what can be chosen', async (input, found, missing) => {
  const query = 'query ($input: SearchByTypeInput!) { searchWithPagination(input: $input) { results { label } } }'
  const { searchWithPagination } = await asMember(1).ask(query, { input })
  const labels = searchWithPagination.results.map(({ label }) => label)
  expect(labels).toEqual(expect.arrayContaining(found))
  expect(labels.filter((label) => missing.includes(label))).toEqual([])
})

test('whoever reads German is refused in German', async () => {
  const headers = await signIn('eva')
  const ask = async (query: string) =>
    (await (await post('/graphql', JSON.stringify({ query }), headers)).json()).errors
  expect(await ask('{ getPost(postId: 999999) { id } }')).toMatchObject([{ message: 'Diesen Beitrag gibt es nicht' }])
  // The name at the start of the message is kept, and only the words around it are translated.
  expect(refusalFor('de-DE', 'Destination is required')).toBe('Destination fehlt')
  const known = 'Room Not found or unauthorized'
  expect(refusalFor('de-DE', known), 'clients look for these words').toBe(known)
})

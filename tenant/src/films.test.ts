/*
 * Checks how the tenant serves films over real HTTP and through GraphQL: upload, streaming,
 * chapters, subtitles, watch times and the embedded player. One server and one tenant are started
 * for the whole run, so what a test changes is still there for the tests after it. Requests to
 * addresses go through `fetch` with session headers or keys in the query, while GraphQL goes
 * straight to `tenant.execute` with a user's number. Where an event is awaited, the subscription
 * is opened before the step that causes it, because `publish` reaches just those listening at that
 * moment.
 */
import { readFileSync } from 'node:fs'
import { createServer, type Server } from 'node:http'
import type { AddressInfo } from 'node:net'
import { afterAll, beforeAll, expect, test } from 'vitest'
import { createTenant, type Tenant } from './tenant'

const [BEN, EVA] = [2, 5]
/**
 * The path is relative, so the tests must be run from the directory that contains `tenant`.
 */
const film = readFileSync('tenant/films/voyage.mp4')

interface Film {
  typeSpecificProps: { hlsUrl: string; hlsFiles: string[][] }
}

let tenant: Tenant
let server: Server
// The tenant needs its own origin, and the port is known once the server listens: port 0 lets the
// system choose a free one. The handler may therefore name `tenant` before it is assigned, as it
// reads the variable when a request comes.
beforeAll(async () => {
  server = createServer((req, res) => void tenant.handle(req, res))
  await new Promise<void>((done) => server.listen(0, 'localhost', done))
  tenant = createTenant(`http://localhost:${(server.address() as AddressInfo).port}`)
})
afterAll(() => server.close())

function headersOf(userId: number) {
  const { session_key, shared_key } = tenant.sessions.open(userId)
  return { 'x-vexlo-session-key': session_key, 'x-vexlo-shared-key': shared_key }
}
/**
 * The multipart body is put together by hand. The header names the boundary `----film`, and in the
 * body two more dashes go before it, with two behind the last one. Text and bytes both become
 * buffers, so that a film isn't damaged by being turned into a string.
 */
async function upload(path: string, part: string, name: string, content: string | Uint8Array, userId = BEN) {
  const type = name.endsWith('mp4') ? 'video/mp4' : 'application/octet-stream'
  const head = `content-disposition: form-data; name="${part}"; filename="${name}"\r\ncontent-type: ${type}`
  return fetch(tenant.data.origin + path, {
    method: 'POST',
    headers: { ...headersOf(userId), 'content-type': 'multipart/form-data; boundary=----film' },
    body: Buffer.concat(
      [`------film\r\n${head}\r\n\r\n`, content, '\r\n------film--'].map((each) => Buffer.from(each)),
    ),
  })
}
/**
 * A query must give its field the alias `answer`, since that is what is returned. Errors are
 * thrown with the first message, which lets tests use `rejects.toThrow`.
 */
async function ask(query: string, userId = BEN) {
  const { data, errors } = (await tenant.execute({ query }, userId)) as {
    // biome-ignore lint/suspicious/noExplicitAny: whatever was asked for
    data: any
    errors?: { message: string }[]
  }
  if (errors) throw new Error(errors[0]!.message)
  return data.answer
}
const read = (id: number, userId = BEN) =>
  ask(`{ answer: getAttachment(attachmentId: ${id}) { draft thumbnailUrl typeSpecificProps } }`, userId)

test('a film is played from its fragments, by addresses that expire', async () => {
  // Processing is held back before the upload starts. The subscription needs the id from the
  // upload's answer, and an event published before anybody listens would be lost, so `release`
  // comes after `next()`.
  const release = tenant.hold('attachmentDoneProcessing')
  const answer = await upload('/v2/attachments.json', 'attachment', 'voyage.mp4', film)
  const { id, url, typeSpecificProps } = (await answer.json()).attachment
  expect(typeSpecificProps).toEqual({ processing: true })
  const notice = tenant.events.subscribe('attachmentDoneProcessing')({ id }).next()
  release()
  const told = (await notice).value.attachmentDoneProcessing as Film
  expect(told.typeSpecificProps).toMatchObject({ processing: false, width: 640, height: 360, subtitles: [] })
  expect(await read(id, EVA)).toBeNull()

  // Gives the bytes, or the status number if the request fails, so that one list can hold both
  // expected contents and expected refusals.
  const load = async (address: string, headers = {}) => {
    const file = await fetch(address, { headers })
    return file.ok ? Buffer.from(await file.arrayBuffer()) : file.status
  }
  const { hlsUrl, hlsFiles } = told.typeSpecificProps
  // The first address is the playlist, and the others are the parts in playing order. The next
  // check relies on this: the names in the playlist must be the same, in the same order.
  const [playlist, ...parts] = await Promise.all(hlsFiles.flat().map((address) => load(address)))
  expect(`${playlist}`.match(/\w+\.m\w+/g)).toEqual(
    hlsFiles
      .flat()
      .slice(1)
      .map((address) => /\w+\.m\w+/.exec(address)![0]),
  )
  // Behind the last fragment the file has an index, which streams don't need.
  const whole = Buffer.concat(parts as Buffer[])
  // The `&&` gives `false` if the joined parts aren't the beginning of the film, and otherwise the
  // number of bytes left over, so one expectation checks both.
  expect(whole.equals(film.subarray(0, whole.length)) && film.length - whole.length).toBe(333)
  // Both ends of a range count, so 4-7 are four bytes: the place where an MP4 file names its first
  // box.
  expect(await load(url, { range: 'bytes=4-7' })).toEqual(Buffer.from('ftyp'))

  const draft = `{ attachments: [{ id: ${id} }], coverAttachmentId: ${id} }`
  const post = await ask(`mutation { answer: createPostDraft(input: { content: ${draft} }) { content { coverUrl } } }`)
  expect(post.content.coverUrl).toBe(`${tenant.data.origin}/cdn/films/voyage-1.jpg`)

  // Reading the attachment again gives a fresh address while the first one still works. After
  // `expireStreams` both are refused with 403, and an address read after that works.
  const fresh = (await read(id)).typeSpecificProps.hlsFiles[0][0]
  expect([await load(hlsUrl), await load(hlsFiles[0]![0]!), await load(fresh)]).toEqual([403, playlist, playlist])
  tenant.expireStreams()
  const latest = (await read(id)).typeSpecificProps.hlsFiles[0][0]
  expect([await load(hlsFiles[0]![0]!), await load(fresh), await load(latest)]).toEqual([403, 403, playlist])
})

/** The film in Ben's post, and the training with a film and a course. */
const [VOYAGE, TRAINING, KNOTS, COURSE] = [20, 804, 22, 23]

test('who may edit the post gives its film chapters and subtitles, and readers find them there', async () => {
  const input = `attachmentId: ${VOYAGE}`
  const chapters = (time: string, userId?: number) =>
    ask(
      `mutation { answer: updateChapters(input: { ${input}, chapters: [{ label: "Fog", time: "${time}" }] }) }`,
      userId,
    )
  // `label` is sent with each operation, and stays empty for deleting.
  const change = (operation: string, track: string, label = '') => {
    const wanted = `{ ${input}, subtitleTrack: "${track}", label: "${label}" }`
    return ask(`mutation { answer: ${operation}(input: ${wanted}) }`)
  }
  const tracks = () => ask(`{ answer: getSubtitles(${input}) }`, EVA)
  const addSubtitles = async (name: string, userId?: number) =>
    (
      await upload(
        `/subtitles/0/videos/${VOYAGE}`,
        'file',
        name,
        '1\r\n00:00:01,000 --> 00:00:02,500\r\nOne, two',
        userId,
      )
    ).status

  await chapters('12.5')
  await expect(chapters('soon')).rejects.toThrow('no time')
  await expect(chapters('1', EVA)).rejects.toThrow('may not change')
  expect(await ask(`{ answer: getChapters(${input}) { chapters { label time } type } }`, EVA)).toEqual({
    chapters: [{ label: 'Fog', time: 12.5 }],
    type: null,
  })

  // Eva may not edit the post, hence 403; Ben may, but `.doc` is no kind of subtitles that is
  // taken, hence 400.
  expect([await addSubtitles('sea-sv.srt', EVA), await addSubtitles('sv.doc')]).toEqual([403, 400])
  expect([await addSubtitles('sea-sv.srt'), await addSubtitles('de.srt')]).toEqual([200, 200])
  // The language comes from the end of the file name, so `sea-sv.srt` becomes `sv`. As `de` is
  // taken already, `de.srt` becomes `de2` instead of replacing it.
  expect(await tracks()).toEqual(['en', 'de', 'sv', 'de2'].map((label) => `voyage-${label}.vtt`))
  await change('deleteSubtitle', 'voyage-de.vtt')
  await expect(change('updateSubtitleLabel', 'voyage-sv.vtt', 'en')).rejects.toThrow('already')
  await change('updateSubtitleLabel', 'voyage-sv.vtt', 'Svenska')

  const post = await ask('{ answer: getPost(postId: 96) { content { form } } }', EVA)
  const { subtitles } = post.content.form.film.value[0].typeSpecificProps
  // The label shows up as `type`. `de2` keeps its name although `de` is gone by now.
  expect(subtitles.map(({ type }: { type: string }) => type)).toEqual(['en', 'Svenska', 'de2'])
  const file = await fetch(subtitles[1].file, { headers: { origin: 'https://elsewhere.example' } })
  expect(file.headers.get('access-control-allow-origin')).toBe('https://elsewhere.example')
  // Commas become points in the times but not in the text, where "One, two" stays as it was.
  expect(await file.text()).toBe('WEBVTT\n\n1\r\n00:00:01.000 --> 00:00:02.500\r\nOne, two')
})

test('a training waits until its film was watched to the end, and its course taken', async () => {
  const isOpen = async (userId = EVA) =>
    (await ask(`{ answer: getPost(postId: ${TRAINING}) { requirementsMet } }`, userId)).requirementsMet
  // Without a position the field is left out altogether, which reports a start.
  const report = (position?: number) => {
    const input = `atomId: ${KNOTS}${position === undefined ? '' : `, secondsWatched: ${position}`}`
    return ask(`mutation { answer: trackUserVideoViewTime(input: { ${input} }) }`, EVA)
  }
  // The dot doesn't match line breaks, so this is Eva's row alone, or undefined if she has none.
  const statistics = async () => {
    const answer = await fetch(`${tenant.data.origin}/csv_of_analytics/0/videos/${KNOTS}`, { headers: headersOf(BEN) })
    return /.*Eva.*/.exec(await answer.text())?.[0]
  }
  const { session_key, shared_key } = tenant.sessions.open(EVA)
  const query = new URLSearchParams({ scorm_frame: '1', courseId: `${COURSE}`, session_key, shared_key })
  const coursePage = async (method: string) => (await fetch(`${tenant.data.origin}/views?${query}`, { method })).text()

  // Started twice, and left in between.
  for (const position of [undefined, 5, 40.2, undefined]) await report(position)
  expect(await coursePage('GET')).toContain('<button>')
  // Subscribed before the POST that completes the course, as the event would otherwise be missed.
  const notice = tenant.events.subscribe('scormCompleted')({ postId: TRAINING }).next()
  expect(await coursePage('POST')).not.toContain('<button>')
  expect((await notice).value.scormCompleted).toMatchObject({ postId: TRAINING })
  // The course is taken, but the film was seen up to 40.2, which is told as 40. Starting again
  // afterwards hasn't set this back to zero.
  expect([await isOpen(), await statistics()]).toEqual([false, '"Eva Brandt",40,no'])

  for (const position of [55.1, undefined]) await report(position)
  // Position 55.1 followed by another start counts as the whole film, told as 60. Ben's training
  // stays closed, since the requirements are met by each person separately.
  expect([await isOpen(), await isOpen(BEN), await statistics()]).toEqual([true, false, '"Eva Brandt",60,yes'])
})

test('other sites show the films of public rooms', async () => {
  const page = async () => (await fetch(`${tenant.data.origin}/views?embedVideoPlayer=${VOYAGE}`)).status
  expect(await page()).toBe(200)
  const { roomId } = tenant.data.posts.find(({ id }) => id === 96)!
  // Written straight into the shared data and not undone, so tests that read this room as a public
  // one belong before this test.
  tenant.data.rooms.find(({ id }) => id === roomId)!.isPrivate = true
  expect(await page()).toBe(404)
})

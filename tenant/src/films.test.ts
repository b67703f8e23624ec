import { readFileSync } from 'node:fs'
import { createServer, type Server } from 'node:http'
import type { AddressInfo } from 'node:net'
import { afterAll, beforeAll, expect, test } from 'vitest'
import { createTenant, type Tenant } from './tenant'

const [BEN, EVA] = [2, 5]
const film = readFileSync('tenant/films/voyage.mp4')

interface Film {
  typeSpecificProps: { hlsUrl: string; hlsFiles: string[][] }
}

let tenant: Tenant
let server: Server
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
  const release = tenant.hold('attachmentDoneProcessing')
  const answer = await upload('/v2/attachments.json', 'attachment', 'voyage.mp4', film)
  const { id, url, typeSpecificProps } = (await answer.json()).attachment
  expect(typeSpecificProps).toEqual({ processing: true })
  const notice = tenant.events.subscribe('attachmentDoneProcessing')({ id }).next()
  release()
  const told = (await notice).value.attachmentDoneProcessing as Film
  expect(told.typeSpecificProps).toMatchObject({ processing: false, width: 640, height: 360, subtitles: [] })
  expect(await read(id, EVA)).toBeNull()

  const load = async (address: string, headers = {}) => {
    const file = await fetch(address, { headers })
    return file.ok ? Buffer.from(await file.arrayBuffer()) : file.status
  }
  const { hlsUrl, hlsFiles } = told.typeSpecificProps
  const [playlist, ...parts] = await Promise.all(hlsFiles.flat().map((address) => load(address)))
  expect(`${playlist}`.match(/\w+\.m\w+/g)).toEqual(
    hlsFiles
      .flat()
      .slice(1)
      .map((address) => /\w+\.m\w+/.exec(address)![0]),
  )
  // Behind the last fragment the file has an index, which streams don't need.
  const whole = Buffer.concat(parts as Buffer[])
  expect(whole.equals(film.subarray(0, whole.length)) && film.length - whole.length).toBe(333)
  expect(await load(url, { range: 'bytes=4-7' })).toEqual(Buffer.from('ftyp'))

  const fresh = (await read(id)).typeSpecificProps.hlsFiles[0][0]
  expect([await load(hlsUrl), await load(hlsFiles[0]![0]!), await load(fresh)]).toEqual([403, playlist, playlist])
  tenant.expireStreams()
  const latest = (await read(id)).typeSpecificProps.hlsFiles[0][0]
  expect([await load(hlsFiles[0]![0]!), await load(fresh), await load(latest)]).toEqual([403, 403, playlist])
})

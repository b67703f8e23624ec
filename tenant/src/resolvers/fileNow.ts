import { randomUUID } from 'node:crypto'
import { mapValues, range } from 'es-toolkit'
import { type Attachment, isAttachment } from '../data/attachments.ts'
import type { Data } from '../data/data.ts'
import type { Film } from '../data/films.ts'
import type { Post } from '../data/posts.ts'

const HOUR = 3_600_000

/** Each reader gets addresses of their own, which expire. The film's playlist names its files without a token. */
function streamOf(origin: string, id: number, { stream, tokens }: Film) {
  if (!stream.size) return {}
  const token = randomUUID()
  tokens.set(token, Date.now() + HOUR)
  const addresses = [...stream.keys()].map((name) => `${origin}/streams/${id}/${name}`)
  const [playlist, ...files] = addresses.map((address) => `${address}?token=${token}`)
  return { hlsUrl: addresses[0], hlsFiles: [[playlist], files] }
}

/** A file with what there is to say of it at this moment: posts hold copies, which are as old as their last edit. */
export function fileNow(data: Data, file: Attachment): Attachment {
  const film = data.films.get(file.id)
  if (!film) return file
  const { width, height, processing, subtitles } = film
  if (processing) return { ...file, typeSpecificProps: { processing } }
  const thumbnails = range(1, 5).map((number) => `${data.origin}/cdn/films/voyage-${number}.jpg`)
  return {
    ...file,
    thumbnailUrl: file.thumbnailUrl ?? thumbnails[0],
    typeSpecificProps: {
      processing,
      width,
      height,
      thumbnails,
      subtitles: subtitles.map(({ label, file }) => ({ type: label, file })),
      ...streamOf(data.origin, file.id, film),
    },
  }
}

export const valueNow = (data: Data, value: unknown) =>
  Array.isArray(value) ? value.map((each) => (isAttachment(each) ? fileNow(data, each) : each)) : value

/** All files of a post as they are now. */
export const filesNow = (data: Data, { attachments, form }: Pick<Post['content'], 'attachments' | 'form'>) => ({
  attachments: attachments.map((file) => fileNow(data, file)),
  form: mapValues(form, ({ name, value }) => ({ name, value: valueNow(data, value) })),
})

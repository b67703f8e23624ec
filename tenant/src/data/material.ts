import { courseIn } from '../courseIn.ts'
import { zipOf } from '../zipOf.ts'
import type { Attachment } from './attachments.ts'
import type { StoredFile } from './files.ts'
import { createFilm, type Film } from './films.ts'
import type { Post } from './posts.ts'

const BEN = 2

/** Puts films and a course into some of the crew's posts; all of them are Ben's. */
export function addFilms(posts: Post[], files: Map<string, StoredFile>, origin: string) {
  /** By the ids of their attachments. */
  const films = new Map<number, Film>()
  /** Who has watched a film to its end, or taken a course, by the id of the attachment. */
  const completions = new Map<number, Set<number>>()

  const file = (id: number, path: string, more: Partial<Attachment>): Attachment => ({
    id,
    url: origin + path,
    size: files.get(path)!.content.length,
    visible: true,
    inline: false,
    typeSpecificProps: {},
    ...more,
  })
  function film(id: number, path: string, name: string, note: string, more?: Partial<Film>) {
    const { content } = files.get(path)!
    films.set(id, createFilm(BEN, name, content as Uint8Array, more))
    return file(id, path, { name, note, extension: 'mp4', type: 'video' })
  }
  const postWith = (wanted: number) => posts.find(({ id }) => id === wanted)!

  const voyage = postWith(96)
  const subtitles = ['en', 'de'].map((label) => ({ label, file: `${origin}/cdn/films/voyage-${label}.vtt` }))
  const day = film(20, '/cdn/films/voyage.mp4', 'voyage.mp4', 'From sunrise to moonlight', {
    subtitles,
    chapters: [
      { label: 'Sunrise', time: 0 },
      { label: 'The lighthouse', time: 7 },
      { label: 'Noon', time: 20 },
      { label: 'Evening', time: 38 },
    ],
  })
  voyage.userId = BEN
  Object.assign(voyage.content, {
    title: 'One day at sea, in 60 seconds',
    coverUrl: `${origin}/cdn/films/voyage-1.jpg`,
    form: {
      film: { name: 'film', value: [day] },
      body: { name: 'body', value: '<p>No time for a cruise? Then sail along for a minute.</p>' },
    },
  })

  // Its file has no fragments, so there is no stream.
  const trip = film(21, '/cdn/films/crossing.mp4', 'island trip.mp4', 'Last summer, on the way out', {
    chapters: [
      { label: 'Casting off', time: 0 },
      { label: 'Past the lighthouse', time: 7 },
      { label: 'Open sea', time: 15 },
    ],
  })
  postWith(801).content.attachments = [trip]

  const archive = zipOf([{ name: 'imsmanifest.xml', content: '<manifest />' }])
  const path = '/cdn/courses/knots.zip'
  files.set(path, { type: 'application/zip', content: archive })
  const knots = postWith(804)
  const required = [
    film(22, '/cdn/films/voyage.mp4', 'knots on board.mp4', 'Where a good knot matters'),
    file(23, path, {
      name: 'knots.zip',
      note: 'Tie them yourself',
      extension: 'zip',
      type: 'file',
      typeSpecificProps: courseIn(archive, origin + path),
    }),
  ]
  knots.content.form.material = { name: 'material', value: required.map((each) => ({ ...each, required: true })) }
  // Whoever has ticked the training has done all of it; others have begun.
  const { length, positions } = films.get(22)!
  const answers = Object.entries(knots.answers!).map(([id, { response }]) => ({
    id: Number(id),
    isDone: response === 1,
  }))
  for (const { id, isDone } of answers) positions.set(id, [isDone ? length : 25])
  const done = answers.filter(({ isDone }) => isDone).map(({ id }) => id)
  for (const { id } of required) completions.set(id, new Set(done))

  return { films, completions }
}

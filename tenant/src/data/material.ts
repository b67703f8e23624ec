import { courseIn } from '../courseIn.ts'
import type { Attachment } from './attachments.ts'
import type { StoredFile } from './files.ts'
import { createFilm, type Film } from './films.ts'
import type { Post } from './posts.ts'

const BEN = 2

/** Puts films, a course and a paper into some of the crew's posts; all of them are Ben's. */
export function addMaterial(posts: Post[], files: Map<string, StoredFile>, origin: string) {
  /** By the ids of their attachments. */
  const films = new Map<number, Film>()
  /** Who has watched a film to its end, or taken a course, by the id of the attachment. */
  const completions = new Map<number, Set<number>>()

  function file(id: number, path: string, name: string, note: string, film?: Partial<Film>): Attachment {
    const content = files.get(path)!.content as Buffer
    if (film) films.set(id, createFilm(BEN, name, content, film))
    return {
      id,
      name,
      note,
      url: origin + path,
      size: content.length,
      extension: path.split('.').at(-1),
      type: film ? 'video' : 'file',
      typeSpecificProps: courseIn(content, origin + path),
      visible: true,
      inline: false,
    }
  }
  const postWith = (wanted: number) => posts.find(({ id }) => id === wanted)!

  const day = postWith(96)
  const voyage = file(20, '/cdn/films/voyage.mp4', 'voyage.mp4', 'From sunrise to moonlight', {
    subtitles: ['en', 'de'].map((label) => ({ label, file: `${origin}/cdn/films/voyage-${label}.vtt` })),
    chapters: [
      { label: 'Sunrise', time: 0 },
      { label: 'The lighthouse', time: 7 },
      { label: 'Noon', time: 20 },
      { label: 'Evening', time: 38 },
    ],
  })
  day.content.coverUrl = `${origin}/cdn/films/voyage-1.jpg`
  day.content.form.film = { name: 'film', value: [voyage] }

  // This file has no fragments, so there is no stream.
  const trip = file(21, '/cdn/films/crossing.mp4', 'island trip.mp4', 'Last summer, on the way out', {
    chapters: [
      { label: 'Casting off', time: 0 },
      { label: 'Past the lighthouse', time: 7 },
      { label: 'Open sea', time: 15 },
    ],
  })
  postWith(801).content.attachments = [trip]
  postWith(803).content.attachments = [
    file(24, '/cdn/papers/life-jackets.pdf', 'Life jackets.pdf', 'For the notice board'),
  ]

  const knots = postWith(804)
  const required = [
    file(22, '/cdn/films/voyage.mp4', 'knots on board.mp4', 'Where a good knot matters', {}),
    file(23, '/cdn/courses/knots.zip', 'Knots.zip', 'Tie them yourself'),
  ]
  knots.content.form.material = { name: 'material', value: required.map((each) => ({ ...each, required: true })) }
  // Whoever has ticked the training has done all of it; others have begun.
  const { length, positions } = films.get(22)!
  const done = new Set<number>()
  for (const [id, { response }] of Object.entries(knots.answers!)) {
    positions.set(Number(id), [response ? length : 25])
    if (response) done.add(Number(id))
  }
  for (const { id } of required) completions.set(id, done)

  return { films, completions }
}

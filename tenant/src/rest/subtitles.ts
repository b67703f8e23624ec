/*
 * Adds subtitles to a film for those who may change it. The file name provides the label, the text
 * is turned into WebVTT if it is not that already, and the film then gets an entry with the label
 * and the stored file's address.
 */
import type { TenantContext } from '../context.ts'
import { json } from '../http.ts'
import { findOwnFilm } from '../resolvers/attachments/fileAccess.ts'
import { store } from './files.ts'
import type { Route } from './routes.ts'

/** Players want a heading, and points in the times, where .srt files have commas. */
const toVtt = (text: string) =>
  text.startsWith('WEBVTT') ? text : `WEBVTT\n\n${text.replace(/^.*-->.*$/gm, (times) => times.replaceAll(',', '.'))}`

export const subtitles = ({ data }: TenantContext): Route[] => [
  {
    method: 'POST',
    path: /^\/subtitles\/0\/videos\/\d+$/,
    async answer({ res, url, body: { file }, userId }) {
      const film = userId && findOwnFilm(data, Number(url.pathname.split('/').at(-1)), userId)
      if (!film) return json(res, { error: 'You may not change this film' }, 403)
      // `voyage-en.srt` brings the label "en".
      const [, wanted] = /([a-z\d]+)[^a-z\d]*\.(?:vtt|srt)$/i.exec(file?.name ?? '') ?? []
      // A missing file ends here too, as its name counts as empty.
      if (!wanted) return json(res, { error: 'These are no subtitles' }, 400)
      const isTaken = (name: string) => film.subtitles.some((each) => each.label === name)
      let label = wanted
      // With "en" and "en2" taken, a further `voyage-en.srt` gets "en3".
      for (let number = 2; isTaken(label); number++) label = wanted + number
      // In .srt text `00:00:01,500 --> 00:00:03,000` gets points, while commas in spoken lines
      // stay.
      const address = store(data, { type: 'text/vtt; charset=utf-8', content: toVtt(await file.text()) }, '.vtt')
      film.subtitles.push({ label, file: address })
      json(res, {})
    },
  },
]

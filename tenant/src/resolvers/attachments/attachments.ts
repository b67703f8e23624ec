/*
 * Serves files to their viewers, along with the chapters and subtitles of films, and records how
 * far members have watched. Reading goes by what the caller may see and yields nothing otherwise,
 * whereas changes throw unless the caller has uploaded the film or may edit a post with it. Films
 * are changed in place, so a change holds for every post that has the film.
 */
import { GraphQLError } from 'graphql'
import type { Caller, TenantContext } from '../../context.ts'
import type { Film } from '../../data/films.ts'
import { fileNow } from '../fileNow.ts'
import { findFile, findFilm, findOwnFilm } from './fileAccess.ts'
import { complete } from './requirements.ts'

type FileArguments = { attachmentId: number }
type Input<Fields> = { input: Fields }
interface Chapters extends FileArguments {
  chapters: { label: string; time: string }[]
  type?: string | null
}
interface Track extends FileArguments {
  subtitleTrack: string
  label?: string | null
}

/** Players tell every five seconds where they are; at double speed that may be ten seconds before the end. */
const NEAR_END = 11

/**
 * Clients address subtitles by this name, which is put together anew each time: `intro` and `en`
 * give `intro-en.vtt`. A new label therefore changes the address as well.
 */
const trackOf = ({ name }: Film, label: string) => `${name}-${label}.vtt`

export const attachments = ({ data }: TenantContext) => {
  // A film that doesn't exist and one that belongs to others end in the same error.
  function findToChange(attachmentId: number, userId: number) {
    const film = findOwnFilm(data, attachmentId, userId)
    if (!film) throw new GraphQLError('You may not change this film')
    return film
  }
  function findTrack({ attachmentId, subtitleTrack }: Track, userId: number) {
    const film = findToChange(attachmentId, userId)
    const track = film.subtitles.find(({ label }) => trackOf(film, label) === subtitleTrack)
    if (!track) throw new GraphQLError('The film has no such subtitles')
    return { film, track }
  }
  function setChapters({ input: { attachmentId, chapters, type } }: Input<Chapters>, { userId }: Caller) {
    const film = findToChange(attachmentId, userId)
    const next = chapters.map(({ label, time }) => ({ label, time: Number(time) }))
    // Checked before anything is stored, so one bad time leaves the old chapters whole. "12.5"
    // passes, "1:30" doesn't, and an empty text counts as 0.
    if (next.some(({ time }) => !Number.isFinite(time))) throw new GraphQLError('A chapter has no time')
    // Replaces the whole list, and the type with it: without a type, the former one is cleared.
    // Deleting relies on both.
    Object.assign(film, { chapters: next, chapterType: type })
    return true
  }

  return {
    getAttachment({ attachmentId }: FileArguments, { userId }: Caller) {
      const file = findFile(data, attachmentId, userId)
      return file && fileNow(data, file)
    },
    getChapters({ attachmentId }: FileArguments, { userId }: Caller) {
      const film = findFilm(data, attachmentId, userId)
      return film && { chapters: film.chapters, type: film.chapterType }
    },
    addChapters: setChapters,
    updateChapters: setChapters,
    deleteChapters: ({ attachmentId }: FileArguments, caller: Caller) =>
      setChapters({ input: { attachmentId, chapters: [] } }, caller),

    getSubtitles({ attachmentId }: FileArguments, { userId }: Caller) {
      const film = findFilm(data, attachmentId, userId)
      return film?.subtitles.map(({ label }) => trackOf(film, label))
    },
    updateSubtitleLabel({ input }: Input<Track>, { userId }: Caller) {
      const { film, track } = findTrack(input, userId)
      const { label } = input
      if (!label || !/^[a-z\d]+$/i.test(label)) throw new GraphQLError('Labels have letters and digits only')
      // The track itself is left out, so that its present label can be sent again. Two equal
      // labels would give equal names, and `findTrack` would reach only the first. Case matters
      // here: `en` and `EN` may stand side by side.
      if (film.subtitles.some((other) => other !== track && other.label === label))
        throw new GraphQLError('The film has such subtitles already')
      track.label = label
      return true
    },
    deleteSubtitle({ input }: Input<Track>, { userId }: Caller) {
      const { film, track } = findTrack(input, userId)
      film.subtitles = film.subtitles.filter((other) => other !== track)
      return true
    },

    /** A report without a position comes at the start of a film, and at its end, which the one before it tells. */
    trackUserVideoViewTime({ input }: Input<{ atomId: number; secondsWatched?: number | null }>, { userId }: Caller) {
      const film = findFilm(data, input.atomId, userId)
      if (!film) return false
      const before = film.positions.get(userId) ?? []
      // Without an earlier position the comparison is with NaN and fails, so a first report is a
      // start. In a film of 120 seconds, a last position of 110 reaches 109 and makes this the
      // end; after 100 it is a new start, stored as 0.
      const isEnd = !input.secondsWatched && (before.at(-1) ?? Number.NaN) >= film.length - NEAR_END
      // This is what `meetsRequirements` looks up for a film that is required.
      if (isEnd) complete(data, input.atomId, userId)
      film.positions.set(userId, [...before, input.secondsWatched || (isEnd ? film.length : 0)])
      return true
    },
  }
}

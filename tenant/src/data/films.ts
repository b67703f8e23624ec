import { readFilm } from '../readFilm.ts'

/** What the tenant keeps of a film beside its file and the posts that hold it. */
export interface Film extends ReturnType<typeof readFilm> {
  /** Its file's, without the ending. Those of its subtitles begin with it. */
  name: string
  /** Who has uploaded it. */
  userId: number
  /** The tenant is still at work on it. */
  processing: boolean
  /** With these its stream is open, until the time given in milliseconds. */
  tokens: Map<string, number>
  /** As they were sent last. */
  chapters: { label: string; time: number }[]
  /** How players show the chapters. */
  chapterType?: string | null
  /** The files that players show, and the labels by which members choose them. */
  subtitles: { label: string; file: string }[]
  /** Where members were whenever their players told, in seconds: the latest comes last. */
  positions: Map<number, number[]>
}

export const createFilm = (userId: number, fileName: string, content: Buffer, more?: Partial<Film>): Film => ({
  ...readFilm(content),
  name: fileName.replace(/\.\w+$/, ''),
  userId,
  processing: false,
  tokens: new Map(),
  chapters: [],
  subtitles: [],
  positions: new Map(),
  ...more,
})

/*
 * Describes files as posts and chat messages carry them, and gathers those that belong to one
 * post. The builders take the tenant's origin, since the URLs they make are absolute.
 */
import { dimensionsOf } from '../dimensionsOf.ts'
import { stored } from './files.ts'

export interface Attachment {
  id: number
  url: string
  /** Stands in the text, as `INLINE_IMAGE:<id>`. */
  inline: boolean
  /** Belongs to no published post yet. */
  draft?: boolean
  uploaderId?: number
  note?: string | null
  thumbnailUrl?: string | null
  required?: boolean
  /**
   * Lets the builders add details such as `name`, `size` or `typeSpecificProps`; readers get them
   * as `unknown` and have to narrow them.
   */
  [field: string]: unknown
}

/**
 * The null check is needed because `typeof null` is 'object' too, and `in` would throw on it.
 */
export const isAttachment = (value: unknown): value is Attachment =>
  typeof value === 'object' && value !== null && 'id' in value && 'url' in value

/** All files of a post: its own, and those of its fields. */
export const filesIn = ({
  attachments,
  form,
}: {
  /**
   * A form value may be one file, a list of files or something else: `flatMap` opens lists by one
   * level, and the filter drops what is no file.
   */
  attachments: Attachment[]
  form: Record<string, { value: unknown }>
}) => [
  ...attachments,
  ...Object.values(form)
    .flatMap(({ value }) => value)
    .filter(isAttachment),
]

export const picture = (origin: string): Attachment => ({
  id: 1,
  name: 'logo.svg',
  url: `${origin}/cdn/logo.svg`,
  thumbnailUrl: `${origin}/cdn/logo.svg`,
  extension: 'svg',
  type: 'image',
  typeSpecificProps: { width: 440, height: 120 },
  visible: true,
  inline: true,
})

/** One of the pictures that the crew has taken. */
export function photo(origin: string, name: string, id: number): Attachment {
  // The name must be that of a stored photo, without its ending; for another one the destructuring
  // throws.
  const { path, content } = stored.find((file) => file.path === `/cdn/photos/${name}.jpg`)!
  const url = origin + path
  return {
    id,
    name: `${name}.jpg`,
    url,
    thumbnailUrl: url,
    size: content.length,
    extension: 'jpg',
    type: 'image',
    typeSpecificProps: dimensionsOf(content),
    visible: true,
    inline: false,
  }
}

export const checklist = (origin: string): Attachment => ({
  id: 4,
  name: 'checklist.csv',
  url: `${origin}/cdn/checklist.csv`,
  note: 'All that was looked at',
  size: 58,
  extension: 'csv',
  type: 'file',
  typeSpecificProps: {},
  visible: true,
  inline: false,
})

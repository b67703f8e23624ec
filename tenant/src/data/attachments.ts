export interface Attachment {
  id: number
  url: string
  /** Stands in the text, as `INLINE_IMAGE:<id>`. */
  inline: boolean
  /** Belongs to no published post yet. */
  draft?: boolean
  note?: string | null
  thumbnailUrl?: string | null
  required?: boolean
  [field: string]: unknown
}

const isAttachment = (value: unknown): value is Attachment =>
  typeof value === 'object' && value !== null && 'id' in value && 'url' in value

/** All files of a post: its own, and those of its fields. */
export const filesIn = ({
  attachments,
  form,
}: {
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

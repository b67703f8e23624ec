import type { FieldInBuilder } from '../FieldInBuilder'

const searchable = { defaultSearchRule: 'string', searchRules: ['string', 'none'] } satisfies Partial<FieldInBuilder>

export const filesInBuilder: FieldInBuilder = {
  label: { id: 'files' },
  settings: 'DefaultOption',
  defaultSearchRule: null,
  searchRules: [],
  sample: null,
}
export const atomsInBuilder: FieldInBuilder = {
  ...filesInBuilder,
  label: { id: 'attachments' },
  defaultSearchRule: 'none',
}
export const imagesInBuilder: FieldInBuilder = { ...filesInBuilder, ...searchable, label: { id: 'images' } }
export const videosInBuilder: FieldInBuilder = {
  ...filesInBuilder,
  ...searchable,
  label: { id: 'video_private' },
  settings: 'VideoOptionsSettings',
}

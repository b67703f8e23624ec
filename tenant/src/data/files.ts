import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { zipOf } from '../zipOf.ts'
import type { Member } from './members.ts'
import { backgrounds, banners, covers, icon, logo, storeBadge } from './pictures.ts'
import { portrait } from './portraits.ts'

export interface StoredFile {
  type: string
  content: string | Uint8Array
  /** Under which browsers save the file, whatever page asks for it; without it they show what they can. */
  savedAs?: string
}

const types: Record<string, string> = {
  jpg: 'image/jpeg',
  mp4: 'video/mp4',
  pdf: 'application/pdf',
  vtt: 'text/vtt; charset=utf-8',
}
// All tenants share what takes long to make or to read.
export const stored = ['films', 'papers', 'photos'].flatMap((folder) =>
  readdirSync(join(import.meta.dirname, '../..', folder)).map((name) => ({
    path: `/cdn/${folder}/${name}`,
    type: types[name.split('.').at(-1)!]!,
    content: readFileSync(join(import.meta.dirname, '../..', folder, name)),
  })),
)

/** The tenant's file store, by path: its own pictures at first, then what members upload. */
export function createFiles(members: Member[]) {
  const files = new Map<string, StoredFile>()
  // Browsers go by the content type, whatever the ending says.
  const draw = (path: string, content: string) => files.set(path, { type: 'image/svg+xml', content })
  draw('/cdn/icon.svg', icon())
  draw('/favicon.ico', icon())
  draw('/cdn/logo.svg', logo())
  draw('/utils/images/store_badge/v1/app_store.svg', storeBadge('App Store'))
  draw('/utils/images/store_badge/v1/play_store.png', storeBadge('Play Store'))
  files.set('/cdn/checklist.csv', {
    type: 'text/csv',
    content: 'part,state\nhull,good\nengine,good\nbow door,scratched\n',
  })
  files.set('/cdn/courses/knots.zip', {
    type: 'application/zip',
    content: zipOf([{ name: 'imsmanifest.xml', content: '<manifest />' }]),
  })
  for (const { path, ...file } of stored) files.set(path, file)
  for (const member of members) draw(`/cdn/members/${member.id}.svg`, portrait(member))
  for (const [index, cover] of covers().entries()) draw(`/cdn/covers/${index}.svg`, cover)
  for (const [index, background] of backgrounds().entries()) draw(`/cdn/backgrounds/${index}.svg`, background)
  for (const [name, banner] of Object.entries(banners)) draw(`/cdn/banners/${name}.svg`, banner)
  return files
}

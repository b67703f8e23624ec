import { faFile } from '@fortawesome/free-solid-svg-icons/faFile'
import { faFileAudio } from '@fortawesome/free-solid-svg-icons/faFileAudio'
import { faFileCode } from '@fortawesome/free-solid-svg-icons/faFileCode'
import { faFileCsv } from '@fortawesome/free-solid-svg-icons/faFileCsv'
import { faFileExcel } from '@fortawesome/free-solid-svg-icons/faFileExcel'
import { faFileImage } from '@fortawesome/free-solid-svg-icons/faFileImage'
import { faFilePdf } from '@fortawesome/free-solid-svg-icons/faFilePdf'
import { faFilePowerpoint } from '@fortawesome/free-solid-svg-icons/faFilePowerpoint'
import { faFileVideo } from '@fortawesome/free-solid-svg-icons/faFileVideo'
import { faFileWord } from '@fortawesome/free-solid-svg-icons/faFileWord'
import { faFileZipper } from '@fortawesome/free-solid-svg-icons/faFileZipper'
import type { IconDefinition } from 'kits/icons/iconIndex'
import mime from 'mime'

const icons: [icon: IconDefinition, ...types: string[]][] = [
  [faFileImage, 'image/gif', 'image/jpeg', 'image/png'],
  [faFilePdf, 'application/pdf'],
  [faFileWord, 'application/msword', 'application/vnd.openxmlformats-officedocument.wordprocessingml.document'],
  [
    faFilePowerpoint,
    'application/mspowerpoint',
    'application/vnd.ms-powerpoint',
    'application/vnd.openxmlformats-officedocument.presentationml.presentation',
  ],
  [
    faFileExcel,
    'application/msexcel',
    'application/vnd.ms-excel',
    'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet',
  ],
  [faFileCsv, 'text/csv'],
  [faFileAudio, 'audio/aac', 'audio/wav', 'audio/mpeg', 'audio/mp4', 'audio/ogg'],
  [
    faFileVideo,
    'video/x-msvideo',
    'video/mpeg',
    'video/mp4',
    'video/ogg',
    'video/quicktime',
    'video/webm',
    'video/x-m4v',
    'video/x-matroska',
  ],
  [faFileZipper, 'application/gzip', 'application/zip'],
  [faFileCode, 'text/css', 'text/html', 'text/javascript', 'application/javascript'],
  [faFile, 'text/plain', 'text/richtext', 'text/rtf'],
]

/** The icon of each type of file that has one of its own. */
export const mimeToIconMap: Partial<Record<string, IconDefinition>> = Object.fromEntries(
  icons.flatMap(([icon, ...types]) => types.map((type) => [type, icon])),
)

/** By the ending: stored files have no type of their own. */
export const getMimeType = ({ extension, name }: { extension?: string | null; name?: string | null }) =>
  mime.getType(extension || (/\.([^.]+)$/.exec(name ?? '')?.[1] ?? '')) ?? ''

/** How a file of this type is shown; only images and films have a `preview`. */
export function getFileKind(type: string) {
  const icon = mimeToIconMap[type.split(';')[0]!.trim()] ?? faFile
  const preview = icon === faFileImage ? ('image' as const) : icon === faFileVideo ? ('video' as const) : undefined
  return { icon, preview }
}

/*
 * Draws the icon for a file's kind, which is found through its MIME type from the extension and
 * the name. If that is the general file icon, the extension is written over it. The whole is
 * hidden from screen readers, so the file's name has to be given elsewhere.
 */
import { faFile } from '@fortawesome/free-solid-svg-icons/faFile'
import { Icon } from 'kits/icons/iconIndex'
import { readableInk, styled } from 'kits/settings-theme/themeIndex'
import { getFileKind, getMimeType } from '~/_components/Post/fieldTypes/FileAttachments/FilePreview/fileKinds'

/**
 * Both children share the one grid cell, which lays the extension over the middle of the icon.
 */
const Layers = styled('span')(({ theme }) => ({
  display: 'grid',
  placeItems: 'center',
  color: readableInk(theme.color.primary, theme),
  '& > *': { gridArea: '1 / 1' },
  '& > .icon': { fontSize: '2rem' },
  '& > .extension': {
    maxWidth: '1.375rem',
    overflow: 'hidden',
    color: theme.color.white,
    fontSize: '0.5rem',
    fontWeight: 700,
  },
}))

export interface FileIconProps {
  fileExtension?: string | null
  name?: string | null
}

/** The icon of a file's type; a type without one of its own is named on it. */
export default function FileIcon({ fileExtension, name }: FileIconProps) {
  // The icon is compared with faFile by identity below, so the label depends on getFileKind
  // returning that same object for general files.
  const { icon } = getFileKind(getMimeType({ extension: fileExtension, name }))
  return (
    <Layers aria-hidden>
      <Icon icon={icon} />
      {fileExtension && icon === faFile && <span className="extension">{fileExtension}</span>}
    </Layers>
  )
}

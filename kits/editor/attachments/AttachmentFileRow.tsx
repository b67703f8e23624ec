/*
 * Shows one file in a line, with its size if that is known and a spinner while it is uploaded.
 */
import { faCircleNotch } from '@fortawesome/free-solid-svg-icons/faCircleNotch'
import { faFile } from '@fortawesome/free-solid-svg-icons/faFile'
import { Icon } from 'kits/icons/iconIndex'
import type { MediaFile } from 'kits/session-native/nativeShell'
import { useText } from 'kits/settings-theme/failureText'
import { styled, T6, useTheme } from 'kits/settings-theme/themeIndex'
import { formatFileSize } from './fileSize'

const Row = styled('div')({ display: 'flex', alignItems: 'center', gap: '0.25rem', minWidth: 0 })
/**
 * Takes the room that the others leave. Without the zero minimum a flex item doesn't get narrower
 * than its text, and a long name would push the size out instead of ending in an ellipsis.
 */
const Name = styled(T6)({
  flex: '1 1 auto',
  minWidth: 0,
  overflow: 'hidden',
  textOverflow: 'ellipsis',
  whiteSpace: 'nowrap',
})
const Size = styled(T6)(({ theme }) => ({ flex: 'none', padding: '0 0.5rem', color: theme.color.neutral[500] }))

export interface AttachmentFileRowProps {
  file: File | MediaFile
  uploading?: boolean
}

/**
 * The size is compared with undefined, so an empty file still shows `0 B`, while a file without a
 * size shows nothing there.
 */
export function AttachmentFileRow({ file, uploading = false }: AttachmentFileRowProps) {
  const { primary } = useTheme().color
  const isOnItsWay = useText('uploading', 'Uploading')
  return (
    <Row>
      <Icon icon={faFile} color={primary} />
      <Name>{file.name}</Name>
      {file.size !== undefined && <Size>{formatFileSize(file.size)}</Size>}
      {uploading && <Icon icon={faCircleNotch} spin label={isOnItsWay} />}
    </Row>
  )
}

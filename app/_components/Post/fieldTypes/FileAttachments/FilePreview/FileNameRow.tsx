import { formatFileSize } from 'kits/editor/attachments/fileSize'
import { Icon, type IconDefinition } from 'kits/icons/iconIndex'
import { styled, T6, T7, useTheme } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'

// What stands at the end goes below where it would leave the name no room.
const Row = styled('div')({ display: 'flex', flexWrap: 'wrap', alignItems: 'center', columnGap: '0.25rem' })
const Texts = styled('div')({ flex: '1 1 6rem', minWidth: 0 })
const Name = styled(T6)({ overflowWrap: 'anywhere' })
const Size = styled(T7)(({ theme }) => ({ color: theme.color.neutral[500] }))

interface FileNameRowProps {
  icon: IconDefinition
  /** It stands in a text. */
  isInline?: boolean
  name?: string | null
  /** In bytes; servers may also send it as a text to be shown. */
  size?: number | string | null
  /** At the end of the row. */
  children?: ReactNode
}

export const FileNameRow = ({ icon, isInline, name, size, children }: FileNameRowProps) => (
  <Row>
    <Icon icon={icon} color={useTheme().color.primary} />
    <Texts>
      {isInline && <Size as="div">(Inline attachment)</Size>}
      {name && (
        <Name as="div" title={name}>
          {name}
        </Name>
      )}
      {size != null && <Size as="div">{typeof size === 'number' ? formatFileSize(size) : size}</Size>}
    </Texts>
    {children}
  </Row>
)

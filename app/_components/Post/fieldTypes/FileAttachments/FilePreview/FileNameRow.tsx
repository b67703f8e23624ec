import { formatFileSize } from 'kits/editor/attachments/fileSize'
import { Icon, type IconDefinition } from 'kits/icons/iconIndex'
import { styled, T6, T7, useTheme } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'

const Row = styled('div')({ display: 'flex', alignItems: 'center', gap: '0.25rem', minWidth: 0 })
const Texts = styled('div')({ flex: 1, minWidth: 0 })
const Name = styled(T6)({ overflow: 'hidden', textOverflow: 'ellipsis', whiteSpace: 'nowrap' })
const Size = styled(T7)(({ theme }) => ({ color: theme.color.neutral[500] }))

interface FileNameRowProps {
  icon: IconDefinition
  name?: string | null
  /** In bytes; servers may also send it as a text to be shown. */
  size?: number | string | null
  /** At the end of the row. */
  children?: ReactNode
}

export const FileNameRow = ({ icon, name, size, children }: FileNameRowProps) => (
  <Row>
    <Icon icon={icon} color={useTheme().color.primary} />
    <Texts>
      <Name as="div" title={name ?? undefined}>
        {name}
      </Name>
      {size != null && <Size as="div">{typeof size === 'number' ? formatFileSize(size) : size}</Size>}
    </Texts>
    {children}
  </Row>
)

import { formatFileSize } from 'kits/editor/attachments/fileSize'
import { Icon, type IconDefinition } from 'kits/icons/iconIndex'
import { readableInk, styled, T6, T7 } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'

const Row = styled('div')({ display: 'flex', flexWrap: 'wrap', alignItems: 'center', columnGap: '0.25rem' })
// What stands at the end goes below where it would leave the name less.
const Head = styled('div')({ flex: '1 1 60%', display: 'flex', alignItems: 'center', gap: '0.25rem', minWidth: 0 })
const Texts = styled('div')({ minWidth: 0 })
const KindIcon = styled(Icon)(({ theme }) => ({ color: readableInk(theme.color.primary, theme) }))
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
    <Head>
      <KindIcon icon={icon} />
      <Texts>
        {isInline && <Size as="div">(Inline attachment)</Size>}
        {name && (
          <Name as="div" title={name}>
            {name}
          </Name>
        )}
        {size != null && <Size as="div">{typeof size === 'number' ? formatFileSize(size) : size}</Size>}
      </Texts>
    </Head>
    {children}
  </Row>
)

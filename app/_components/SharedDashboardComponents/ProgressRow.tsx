import { styled, T6 } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'
import { Texts, Title } from '~/_components/ListItems/Base/rowParts'
import { ProgressBar, type ProgressBarProps } from '~/_components/ProgressBar/ProgressBar'

const Row = styled('div')({ display: 'flex', alignItems: 'center', gap: '0.75rem', padding: '0.5rem' })
const Heading = styled('div')({ display: 'flex', justifyContent: 'space-between', gap: '0.5rem' })
/** Stands in the corner, and makes no line higher. */
const Corner = styled('div')({ flex: 'none', margin: '-0.25rem -0.25rem -0.75rem 0' })

interface ProgressRowProps extends Pick<ProgressBarProps, 'completed' | 'total' | 'labelId' | 'label'> {
  cover: ReactNode
  name?: string | null
  /** For what else is named by it. */
  nameId?: string
  /** In the top right corner. */
  action?: ReactNode
  /** A line below the name. */
  about?: ReactNode
}

/** The inside of a row that tells how far somebody or something is. */
export const ProgressRow = ({ cover, name, nameId, action, about, ...progress }: ProgressRowProps) => (
  <Row>
    {cover}
    <Texts>
      <Heading>
        <Title id={nameId}>{name}</Title>
        {action && <Corner>{action}</Corner>}
      </Heading>
      {about && <T6 as="div">{about}</T6>}
      <ProgressBar {...progress} padded />
    </Texts>
  </Row>
)

import { styled, T7 } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'
import { Translate } from '~/_translate/Translate'

const Column = styled('div')({ display: 'flex', flexDirection: 'column', gap: '1rem' })
const Row = styled('div')({ display: 'flex', flexWrap: 'wrap', gap: '0.5rem', '& > *': { flex: '1 1 max-content' } })
const Hint = styled(T7)(({ theme }) => ({ marginTop: '0.25rem', color: theme.color.neutral[500] }))

const Recommended = ({ size }: { size: string }) => (
  <Hint as="div">
    {size} <Translate id="recommended" />
  </Hint>
)

interface EditImagesButtonsProps {
  uploadIconComponent: ReactNode
  uploadCoverComponent: ReactNode
  resetIconComponent?: ReactNode
  resetCoverComponent?: ReactNode
}

/** Changes what `IconCoverComponent` shows. */
export const EditImagesButtons = ({
  uploadIconComponent,
  uploadCoverComponent,
  resetIconComponent,
  resetCoverComponent,
}: EditImagesButtonsProps) => (
  <Column>
    <Row>
      <div>
        {uploadIconComponent}
        <Recommended size="256 x 256" />
      </div>
      <div>
        {uploadCoverComponent}
        <Recommended size="1200 x 260" />
      </div>
    </Row>
    {(resetIconComponent || resetCoverComponent) && (
      <Row>
        {resetIconComponent}
        {resetCoverComponent}
      </Row>
    )}
  </Column>
)

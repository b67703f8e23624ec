/*
 * Lays out the controls for icon and cover in a grid, each upload with its recommended size below.
 * The caller supplies the controls with all their behaviour; nothing here holds state.
 */
import { styled } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'
import { Hint } from '~/_components/FormElements/Hint'
import { Translate } from '~/_translate/Translate'

/** Icon on the left, cover on the right; below one another where long captions find no room. */
const Columns = styled('div')({
  display: 'grid',
  gridTemplateColumns: 'repeat(auto-fit, minmax(max(8rem, 50% - 0.25rem), 1fr))',
  gap: '1rem 0.5rem',
  maxWidth: '28rem',
})

/**
 * Advice only: no picture is measured against `size` here.
 */
const Recommended = ({ size }: { size: string }) => (
  <Hint style={{ marginTop: '0.25rem' }}>
    {size} <Translate id="recommended" />
  </Hint>
)

interface EditImagesButtonsProps {
  uploadIconComponent: ReactNode
  uploadCoverComponent: ReactNode
  /**
   * Both resets go into the grid directly, after the uploads, so with two columns they share the
   * second row.
   */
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
  <Columns>
    <div>
      {uploadIconComponent}
      <Recommended size="256 x 256" />
    </div>
    <div>
      {uploadCoverComponent}
      <Recommended size="1200 x 260" />
    </div>
    {resetIconComponent}
    {resetCoverComponent}
  </Columns>
)

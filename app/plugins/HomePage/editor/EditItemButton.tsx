import { faPen } from '@fortawesome/free-solid-svg-icons/faPen'
import { styled } from 'kits/settings-theme/themeIndex'
import type { ComponentProps } from 'react'
import { IconButton } from '~/_components/Buttons/IconButton'
import { useTranslate } from '~/_translate/useTranslate'

/** Beside the button that removes the component. */
const Corner = styled(IconButton)({ position: 'absolute', right: '3.5rem', bottom: '0.5rem' })

export const EditItemButton = (button: Pick<ComponentProps<typeof IconButton>, 'ref' | 'onClick'>) => (
  <Corner {...button} className="item-action" secondary label={useTranslate({ id: 'edit' })} rightIcon={faPen} />
)

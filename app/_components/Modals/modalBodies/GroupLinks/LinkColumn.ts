import { styled } from 'kits/settings-theme/themeIndex'
import { BodyColumn } from '~/_components/Modals/BodyColumn'
import { ModalButtons } from '~/_components/Modals/ModalButtons'

/** A list of what is linked to a group over what adds to it. The list makes room for the rest; the frame may be narrower. */
export const LinkColumn = styled(BodyColumn)({ maxWidth: '100%', maxHeight: 'calc(100dvh - 10.5rem)' })

/** The way out at the left, what adds to the list at the right. */
export const LinkButtons = styled(ModalButtons)({ justifyContent: 'space-between' })

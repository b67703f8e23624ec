import { styled } from 'kits/settings-theme/themeIndex'
import { BodyColumn } from '~/_components/Modals/BodyColumn'

/** A list of what is linked to a group over what adds to it. The list makes room for the rest; the frame may be narrower. */
export const LinkColumn = styled(BodyColumn)({ maxWidth: '100%', maxHeight: 'calc(100dvh - 10.5rem)' })

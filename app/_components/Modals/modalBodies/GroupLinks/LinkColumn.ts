import { styled } from 'kits/settings-theme/themeIndex'
import { BodyColumn } from '~/_components/Modals/BodyColumn'

/** A list of what is linked to a group over what adds to it. The list makes room for the rest; the frame may be narrower. */
export const LinkColumn = styled(BodyColumn)({
  maxWidth: '100%',
  maxHeight: 'max(100dvh - 10.5rem, 28rem)', // beside a phone's keyboard the dialog scrolls
})

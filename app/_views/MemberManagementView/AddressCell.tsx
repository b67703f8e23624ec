import { styled } from 'kits/settings-theme/themeIndex'
import { Address } from '~/_components/FormElements/Address'

/** As many lines as a row holds, clear of its edges. */
const Lines = styled(Address)({
  display: '-webkit-box',
  overflow: 'hidden',
  lineHeight: 1.1,
  whiteSpace: 'normal',
  WebkitBoxOrient: 'vertical',
  WebkitLineClamp: 3,
})

/** The addresses of a row, to be read in full where the column is narrow. Its column is a flex box. */
export const AddressCell = ({ value }: { value?: string | null }) => <Lines>{value}</Lines>

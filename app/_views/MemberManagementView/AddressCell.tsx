import { styled } from 'kits/settings-theme/themeIndex'
import { Fragment } from 'react'

/** As many lines as a row holds. */
const Addresses = styled('span')({
  display: '-webkit-box',
  overflow: 'hidden',
  lineHeight: 1.2,
  whiteSpace: 'normal',
  overflowWrap: 'anywhere',
  WebkitBoxOrient: 'vertical',
  WebkitLineClamp: 3,
})

/** One address or several, joined by commas, to be read in full where the column is narrow. Its column is a flex box. */
export const AddressCell = ({ value }: { value?: string | null }) => (
  <Addresses title={value ?? undefined}>
    {value?.split(/(?=@)|(?<=,)/).map((part, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: parts may be equal
      <Fragment key={index}>
        {index > 0 && <wbr />}
        {part}
      </Fragment>
    ))}
  </Addresses>
)

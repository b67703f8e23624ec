import { styled } from 'kits/settings-theme/themeIndex'
import { Fragment } from 'react'

const Text = styled('span')({ overflowWrap: 'anywhere' })

interface AddressProps {
  /** Nothing, an email address, or several joined by commas. */
  children?: string | null
  className?: string
}

/** In a narrow column it breaks between its parts; within one only where that is too long for a line. Each address begins a line. */
export const Address = ({ children, className }: AddressProps) => (
  <Text className={className} title={children ?? undefined}>
    {children?.split(/(?=[@.])|(?<=,)/).map((part, index, parts) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: parts may be equal
      <Fragment key={index}>
        {index > 0 && (parts[index - 1]!.endsWith(',') ? <br /> : <wbr />)}
        {part}
      </Fragment>
    ))}
  </Text>
)

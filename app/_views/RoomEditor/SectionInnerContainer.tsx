import { styled, T6 } from 'kits/settings-theme/themeIndex'
import { type ComponentProps, useId } from 'react'
import { Card } from '~/_components/FormElements/Card'
import { Translate } from '~/_translate/Translate'

const Section = styled('section')({ display: 'flex', flexDirection: 'column', gap: '0.5rem' })
const Caption = styled(T6)({ margin: 0 })

interface SectionInnerContainerProps extends ComponentProps<'section'> {
  /** The phrase of its caption. */
  labelId: string
}

/** One matter of a room that can be changed, on a card under its name. */
export function SectionInnerContainer({ labelId, children, ...section }: SectionInnerContainerProps) {
  const captionId = useId()
  return (
    <Section tabIndex={-1} {...section} aria-labelledby={captionId}>
      <Caption as="h2" id={captionId}>
        <Translate id={labelId} />
      </Caption>
      <Card>{children}</Card>
    </Section>
  )
}

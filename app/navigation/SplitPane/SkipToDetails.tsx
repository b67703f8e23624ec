import { styled } from 'kits/settings-theme/themeIndex'
import { createContext, type MouseEvent, useContext } from 'react'
import { SkipButton } from '~/_components/SkipButton/SkipButton'
import { Translate } from '~/_translate/Translate'

/** Takes the keyboard from a list to the details beside it. Undefined where there are none, and on a phone. */
export const WayToDetails = createContext<(() => void) | undefined>(undefined)

/** Over the end of its row, which is positioned. */
const Button = styled(SkipButton)({
  position: 'absolute',
  top: 0,
  left: 'auto',
  right: 0,
  margin: '0.25rem',
  padding: '0.25rem 0.75rem',
})

/** Stands right behind the row that is open: the list would go on for hundreds of others before its details. */
export function SkipToDetails() {
  const goToDetails = useContext(WayToDetails)
  const handleClick = (event: MouseEvent) => {
    event.stopPropagation() // the card around it opens the row
    goToDetails!()
  }
  return (
    goToDetails && (
      <Button type="button" onClick={handleClick}>
        <Translate id="skip_to_details" defaultText="Skip to details" />
      </Button>
    )
  )
}

import { Button } from 'kits/buttons/buttonIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { Translate } from '~/_translate/Translate'

/** Beside the button that removes the component. */
const Row = styled('div')({
  display: 'flex',
  justifyContent: 'flex-end',
  gap: '0.5rem',
  margin: '0.5rem 3rem 0 0',
})

interface EndButtonsProps {
  cancel: () => void
  done: () => void
  /** "Done" waits for something. */
  isEnding?: boolean
}

/** The ways out of a component that is edited. */
export const EndButtons = ({ cancel, done, isEnding }: EndButtonsProps) => (
  <Row className="item-end">
    <Button tertiary width="fit-content" text={<Translate id="cancel" />} onClick={cancel} />
    <Button width="fit-content" text={<Translate id="done" />} loading={isEnding} onClick={done} />
  </Row>
)

import { Button } from 'kits/buttons/buttonIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { Translate } from '~/_translate/Translate'

const Row = styled('div')({ display: 'flex', justifyContent: 'flex-end', gap: '0.5rem', marginTop: '0.5rem' })

/** The ways out of a component that is edited. */
export const EndButtons = ({ cancel, done }: { cancel: () => void; done: () => void }) => (
  <Row>
    <Button type="button" tertiary width="fit-content" text={<Translate id="cancel" />} onClick={cancel} />
    <Button type="button" width="fit-content" text={<Translate id="done" />} onClick={done} />
  </Row>
)

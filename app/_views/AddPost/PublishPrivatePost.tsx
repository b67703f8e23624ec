/*
 * Gives a private post its send button, without any scheduling.
 */
import { faPaperPlane } from '@fortawesome/free-solid-svg-icons/faPaperPlane'
import { Button } from 'kits/buttons/buttonIndex'
import { Translate } from '~/_translate/Translate'
import { Publishing, usePublish } from './Publishing'

/**
 * A component of its own, because `usePublish` finds its handler only below `Publishing`.
 */
const SendButton = () => (
  <Button center text={<Translate id="publish" />} rightIcon={faPaperPlane} onClick={usePublish()} />
)

/** Sends a private post to its recipients. */
export const PublishPrivatePost = () => (
  <Publishing>
    <SendButton />
  </Publishing>
)

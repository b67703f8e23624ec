import { Translate } from '~/_translate/Translate'

/** What the frame knows of invitations that are written in its drawer. Nothing else of this folder comes with the frame. */

/** The name under which they outlive the member's session. */
export const INVITATIONS = 'invitations'

/** Asked before they go. */
export const closeQuestion = {
  message: (
    <>
      <p>
        <Translate id="writing_invites" defaultText="You are in the middle of sending your invites." />
      </p>
      <p>
        <Translate id="writing_invites_question" defaultText="Do you want close your invite screen?" />
      </p>
    </>
  ),
  confirmButtonText: <Translate id="writing_invites_close" defaultText="Yes, close invite screen" />,
}

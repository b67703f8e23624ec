/** What the frame knows of invitations that are written in its drawer. Nothing else of this folder comes with the frame. */

/** The name under which they outlive the member's session. */
export const INVITATIONS = 'invitations'

/** Asked before they go. */
export const closeQuestion = {
  message: (
    <>
      <p>You are in the middle of sending your invites.</p>
      <p>Do you want close your invite screen?</p>
    </>
  ),
  confirmButtonText: 'Yes, close invite screen',
}

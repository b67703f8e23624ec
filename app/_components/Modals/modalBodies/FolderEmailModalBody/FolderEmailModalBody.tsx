import { EmailInBody } from './EmailInBody'
import { HelpDeskEmail } from './HelpDeskEmail'

export interface FolderEmailModalBodyProps {
  /** Of the folder's form. */
  type?: string | null
  /** Brings mails into the folder. */
  email: string
  /** The help desk's own address, as far as it is known. */
  defaultInboundEmail?: string | null
  /** Saves a new one. */
  confirmAction?: (inboundEmail: string) => unknown
}

export default function FolderEmailModalBody({
  type,
  email,
  defaultInboundEmail,
  confirmAction,
}: FolderEmailModalBodyProps) {
  return type === 'help_desk' ? (
    <HelpDeskEmail email={email} defaultInboundEmail={defaultInboundEmail} onClick={confirmAction} />
  ) : (
    <EmailInBody email={email} />
  )
}

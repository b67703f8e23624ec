/*
 * Shows a folder's address together with a button that starts a mail to it.
 */
import { faEnvelope } from '@fortawesome/free-solid-svg-icons/faEnvelope'
import { Button } from 'kits/buttons/buttonIndex'
import { openExternal } from 'kits/session-native/NativeContext/openExternal'
import { BodyColumn } from '~/_components/Modals/BodyColumn'
import { Translate } from '~/_translate/Translate'
import { FolderAddress } from './FolderAddress'

export const EmailInBody = ({ email }: { email: string }) => (
  <BodyColumn style={{ width: 'auto' }}>
    <FolderAddress email={email} />
    <Button
      width="fit-content"
      text={<Translate id="email" />}
      rightIcon={faEnvelope}
      onClick={() => openExternal(`mailto:${encodeURIComponent(email)}`)}
    />
  </BodyColumn>
)

/*
 * Takes in a JSON credential file and, separately, lists credentials in a table. An upload is read
 * and parsed in the browser, put to the caller's test and handed on through a callback; the only
 * thing kept here is whether the last file was refused. The table knows nothing of the upload: it
 * draws what it is given, and the caller decides by key what is masked.
 */
import { faFileArrowUp } from '@fortawesome/free-solid-svg-icons/faFileArrowUp'
import { FieldGroup } from 'kits/form-controls/formControlsIndex'
import { ErrorMessageBox } from 'kits/settings-theme/ErrorMessageBox'
import { styled } from 'kits/settings-theme/themeIndex'
import { useState } from 'react'
import { FileButton } from '~/_components/Buttons/FileButton'
import { PhraseError } from '~/_translate/PhraseError'
import { useTranslate } from '~/_translate/useTranslate'
import { parseSettings } from './parseSettings'
import type { TypeSettings } from './TypeSettingsForm'

const noCredentials = new PhraseError(
  'no_credential_file',
  'This is no credential file. The settings stay as they were.',
)

interface CredentialFileProps {
  /** Whether it is what was asked for, and not just any JSON object. */
  isMeant?: (credentials: TypeSettings) => boolean
  onRead: (credentials: TypeSettings) => void
}

/** Takes the file with which another service lets the tenant in. */
export function CredentialFile({ isMeant = () => true, onRead }: CredentialFileProps) {
  const [isWrong, setWrong] = useState(false)
  async function read([file]: File[]) {
    // A file that cannot be read counts as empty text, which is no JSON. So a failed read ends in
    // the error message like a wrong file does, and not in a rejected promise that nobody handles.
    const credentials = file && parseSettings(await file.text().catch(() => ''))
    const isRight = !!credentials && isMeant(credentials)
    // Set for right files too, which clears the message that an earlier wrong one has left.
    setWrong(!isRight)
    if (isRight) onRead(credentials)
  }
  return (
    <>
      <FileButton
        secondary
        accept="application/json,.json"
        width="fit-content"
        text="Upload new auth config file"
        rightIcon={faFileArrowUp}
        onFiles={(files) => void read(files)}
      />
      {isWrong && <ErrorMessageBox error={noCredentials} />}
    </>
  )
}

const Table = styled('table')(({ theme }) => ({
  width: '100%',
  borderSpacing: 0,
  color: theme.color.neutral[600],
  fontSize: '0.875rem',
  'th, td': { padding: '0.25rem 0.5rem', textAlign: 'left', verticalAlign: 'top', overflowWrap: 'anywhere' },
  th: { width: '40%' },
}))

interface CredentialsProps {
  label: string
  /**
   * Texts show as they are and other values as JSON, so a list reads ["north",7] and a missing
   * value null.
   */
  credentials: TypeSettings
  isSecret: (key: string) => boolean
}

/** The credentials that are in force. Secret ones don't show. */
export function Credentials({ label, credentials, isSecret }: CredentialsProps) {
  // Read aloud in place of the dots. Their number is fixed, so they don't give away how long the
  // secret is.
  const hidden = useTranslate({ id: 'hidden', defaultText: 'Hidden' })
  return (
    <FieldGroup label={label}>
      <Table>
        <tbody>
          {Object.entries(credentials).map(([key, value]) => (
            <tr key={key}>
              <th scope="row">{key}</th>
              <td>
                {isSecret(key) ? (
                  <span role="img" aria-label={hidden}>
                    ••••••••
                  </span>
                ) : typeof value === 'string' ? (
                  value
                ) : (
                  JSON.stringify(value)
                )}
              </td>
            </tr>
          ))}
        </tbody>
      </Table>
    </FieldGroup>
  )
}

import { faXmark } from '@fortawesome/free-solid-svg-icons/faXmark'
import { Button } from 'kits/buttons/Button'
import { RetryUploadButton } from 'kits/editor/attachments/RetryUploadButton'
import { ErrorMessageBox } from 'kits/settings-theme/ErrorMessageBox'
import { Column, Row } from 'kits/settings-theme/themeIndex'
import { Translate } from '~/_translate/Translate'

interface UploadProgressManagementProps {
  error: unknown
  retry: () => void
  onCancel: () => void
}

/** A failed upload, and what can be done about it. */
export const UploadProgressManagement = ({ error, retry, onCancel }: UploadProgressManagementProps) => (
  <Column>
    <ErrorMessageBox error={error} />
    <Row wrap>
      <RetryUploadButton onClick={retry} />
      <Button
        tertiary
        width="fit-content"
        text={<Translate id="cancel_upload" defaultText="Cancel upload" />}
        rightIcon={faXmark}
        onClick={onCancel}
      />
    </Row>
  </Column>
)

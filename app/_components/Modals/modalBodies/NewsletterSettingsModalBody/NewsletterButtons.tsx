import { faClockRotateLeft } from '@fortawesome/free-solid-svg-icons/faClockRotateLeft'
import { faFloppyDisk } from '@fortawesome/free-solid-svg-icons/faFloppyDisk'
import { Button } from 'kits/buttons/buttonIndex'
import { useStore } from 'kits/react-tools/useStore'
import { ErrorMessageBox } from 'kits/settings-theme/ErrorMessageBox'
import { Row } from 'kits/settings-theme/themeIndex'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { Translate } from '~/_translate/Translate'
import { useNewsletterSettingsContext } from './NewsletterSettingsContext'

function ViewNewsletterJobsButton({ newsletterId }: { newsletterId: number }) {
  const { openModal } = useModal()
  return (
    <Button
      type="button"
      secondary
      width="fit-content"
      text="View schedule"
      rightIcon={faClockRotateLeft}
      onClick={() => openModal(ModalTypes.newsletterJobs, { noPadding: true }, { newsletterId })}
    />
  )
}

/** Stores the newsletter, and tells why when that fails. */
export function NewsletterButtons({ onSaved }: { onSaved: () => void }) {
  const { form, newsletterId } = useNewsletterSettingsContext()
  const { failure, isSaving } = useStore(form, ({ failure, isSaving }) => ({ failure, isSaving }))
  const save = async () => {
    if (await form.save()) onSaved()
  }
  return (
    <>
      <Row wrap>
        {newsletterId && <ViewNewsletterJobsButton newsletterId={newsletterId} />}
        <Button
          type="button"
          width="fit-content"
          text={newsletterId ? <Translate id="save_newsletter" /> : 'Create newsletter'}
          rightIcon={faFloppyDisk}
          loading={isSaving}
          onClick={() => void save()}
        />
      </Row>
      {!!failure && <ErrorMessageBox error={failure} style={{ width: '100%' }} />}
    </>
  )
}

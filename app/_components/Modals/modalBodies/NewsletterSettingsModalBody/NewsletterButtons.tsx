/*
 * Ends the settings dialog with its buttons: one opens the schedule, the other saves the shared
 * form. An existing `newsletterId` decides both whether there is a schedule to view and how the
 * save button reads. A failed save is told below the row, and `onSaved` is left to the save
 * button.
 */
import { faClockRotateLeft } from '@fortawesome/free-solid-svg-icons/faClockRotateLeft'
import { Button } from 'kits/buttons/buttonIndex'
import { Row } from 'kits/settings-theme/themeIndex'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { SaveButton, SaveFailure } from '~/_components/RecordForm/FormEnd'
import { Translate } from '~/_translate/Translate'
import { useNewsletterSettingsContext } from './NewsletterSettingsContext'

/**
 * Opened without padding, since the body of that dialog brings its own.
 */
function ViewNewsletterJobsButton({ newsletterId }: { newsletterId: number }) {
  const { openModal } = useModal()
  return (
    <Button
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
  return (
    <>
      <Row wrap>
        {newsletterId && <ViewNewsletterJobsButton newsletterId={newsletterId} />}
        <SaveButton
          form={form}
          text={newsletterId ? <Translate id="save_newsletter" /> : 'Create newsletter'}
          onSaved={onSaved}
        />
      </Row>
      <SaveFailure form={form} />
    </>
  )
}

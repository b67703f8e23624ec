/*
 * Draws the two master switches, for email and for push, above the table of single kinds. Turning
 * one on is saved at once; turning one off only opens a dialog, and the setting changes when the
 * member confirms there. What the switches show comes from the props, so a switch stays on while
 * its dialog is open.
 */
import { Checkbox, CheckboxVariant } from 'kits/form-controls/formControlsIndex'
import { Loader } from 'kits/loaders/loaderIndex'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { Row } from 'kits/settings-theme/themeIndex'
import { useErrorSnackbar } from 'kits/toasts/toastIndex'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { Translate } from '~/_translate/Translate'
import { useSetUserNotificationSetting } from '~/graphql/hooks/user/mutations/useSetUserNotificationSetting'
import { useProfileContext } from '../ProfileContext'

type SettingType = 'email' | 'push'

/**
 * Both channels share the same two texts; the channel and the app's name are filled in through
 * extraProps.
 */
function WarningMessage({ settingType }: { settingType: SettingType }) {
  const { app_name } = useAppSettings()
  const extraProps = { setting_type: settingType, app_name }
  return (
    <>
      <p>
        <Translate id="turn_off_email_notification_msg" extraProps={extraProps} />
      </p>
      <br />
      <p>
        <Translate id="click_manage_subscriptions" extraProps={extraProps} />
      </p>
    </>
  )
}

interface GlobalNotificationsSettingProps {
  /**
   * Null counts as off, here and for push.
   */
  globalEmail: boolean | null
  globalPush: boolean | null
  userId: number
}

/** The master switches. They follow the server; to turn one off takes a second word. */
export function GlobalNotificationsSetting({ globalEmail, globalPush, userId }: GlobalNotificationsSettingProps) {
  // The name 'global' tells the mutation that a master switch is meant and not one kind of notice.
  // Both switches share this one hook, so the loader shows beside both labels whichever is being
  // saved.
  const { setUserNotificationSetting, loading } = useSetUserNotificationSetting({ userId, settingName: 'global' })
  const { showTab } = useProfileContext()
  const { openModal } = useModal()
  const { enqueueError } = useErrorSnackbar()

  const confirmTurningOff = (settingType: SettingType) =>
    openModal(
      ModalTypes.confirmAction,
      { title: <Translate id="are_you_sure" /> },
      {
        message: <WarningMessage settingType={settingType} />,
        confirmButtonText: <Translate id="turn_off" />,
        // The promise is handed back to the dialog, whereas turning on reports its failure through
        // enqueueError below.
        confirmAction: () => setUserNotificationSetting({ settingType, active: false }),
        cancelButtonText: <Translate id="manage_subscriptions" />,
        // The second button is more than a way out: it leaves the setting as it is and leads to
        // the tab where single subscriptions are managed.
        cancelAction: () => showTab('#subscriptions'),
      },
    )
  // The labels are ids of translations, and as const keeps settingType narrow enough for the
  // mutation and the dialog.
  const switches = [
    { settingType: 'email', label: 'notification_set_all_email', isOn: globalEmail },
    { settingType: 'push', label: 'notification_set_all_push', isOn: globalPush },
  ] as const
  return switches.map(({ settingType, label, isOn }) => (
    <Checkbox
      key={settingType}
      variant={CheckboxVariant.switch}
      label={
        <Row as="span">
          <Translate id={label} />
          {loading && <Loader size={40} isRelative noPadding />}
        </Row>
      }
      inlineLabel
      padded
      checked={!!isOn}
      onChange={(_, active) => {
        // The value passed in is the state the member wants, not the one that is shown.
        if (active) setUserNotificationSetting({ settingType, active }).catch(enqueueError)
        else confirmTurningOff(settingType)
      }}
    />
  ))
}

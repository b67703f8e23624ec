/*
 * Shows the version the phone runs on a button that also starts an update, with the switch for
 * automatic updates below it. The version is read from the native shell once, after mounting. A
 * press ends in one of three ways: a message that there is nothing to fetch, an update at once, or
 * a question first if unsaved input would be lost. The update itself runs in the native update
 * context, which also knows whether one is under way.
 */
import { faDownload } from '@fortawesome/free-solid-svg-icons/faDownload'
import { Button } from 'kits/buttons/buttonIndex'
import { asksBefore } from 'kits/router/LeaveGate'
import { LocalStorageKey } from 'kits/session-native/LocalStorageKey'
import { nativeShell } from 'kits/session-native/nativeShell'
import { styled, T5, T7 } from 'kits/settings-theme/themeIndex'
import { useSnackbar } from 'kits/toasts/toastIndex'
import { useEffect, useState } from 'react'
import { useLocation } from 'react-router'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { Translate } from '~/_translate/Translate'
import { useNativeUpdateContext } from '~/mobile/NativeUpdateContext'
import { PreferenceSwitch } from './PreferenceSwitch'

const Version = styled('span')({ display: 'flex', flexWrap: 'wrap', alignItems: 'baseline', gap: '0 0.25rem' })

/**
 * Waits for the check and then for the installed release, and makes one label of them: version
 * 1.4.0 with label v7 gives "1.4.0 - (v7)".
 */
async function readVersion() {
  const { build, hotUpdate } = nativeShell()
  // without a line there is no update, but still a version
  const update = await hotUpdate?.check().catch(() => null)
  const installed = await hotUpdate?.getInstalled()
  // Without an installed release the binary's own version is shown, and an update counts as
  // available wherever the shell has hotUpdate, whatever the check found.
  return installed
    ? { versionLabel: `${installed.appVersion} - (${installed.label})`, updateIsAvailable: !!update }
    : { versionLabel: `${build?.version} - binary`, updateIsAvailable: !!hotUpdate }
}

/** Says which release of the client this phone has, and fetches a newer one. */
export function NativeAppVersionManagement() {
  // Until the version is read no update counts as available, so an early press only brings the
  // message.
  const [{ versionLabel, updateIsAvailable }, setVersion] = useState({
    versionLabel: 'Fetching app information...',
    updateIsAvailable: false,
  })
  useEffect(() => {
    readVersion().then(setVersion, (error) => console.error(error))
  }, [])

  const { isUpdating, updateByHand } = useNativeUpdateContext()
  const { enqueueSnackbar } = useSnackbar()
  const { openModal } = useModal()
  const location = useLocation()
  const update = () => {
    // isUpdating is read through its current value at the moment of the press, so an update that
    // is already running isn't started twice.
    if (!updateIsAvailable || isUpdating.current)
      return enqueueSnackbar(
        <Translate id="native_update_not_available" defaultText="An update for the app is not currently available." />,
      )
    // an update starts the app anew, which a form that is still to be saved doesn't outlast
    if (!asksBefore({ ...location, pathname: '/' })) return updateByHand()
    openModal(
      ModalTypes.confirmAction,
      { title: <Translate id="unsaved_content" defaultText="Unsaved Content" /> },
      {
        message: <Translate id="update_leaves_unsaved" defaultText="Update the app, and lose what isn't saved yet?" />,
        // The promise is dropped with void, so the dialog gets nothing to wait for.
        confirmAction: () => void updateByHand(),
      },
    )
  }
  return (
    <>
      <Button padded tertiary withBorder rightIcon={updateIsAvailable ? faDownload : null} onClick={update}>
        <Version>
          <T5>
            <Translate id="app_version" />
          </T5>
          {versionLabel}
          {updateIsAvailable && (
            <T7>
              (<Translate id="updates_available" defaultText="Updates available" />)
            </T7>
          )}
        </Version>
      </Button>
      <PreferenceSwitch preference={LocalStorageKey.autoUpdate} initial="true" label="Auto update" />
    </>
  )
}

/*
 * Draws the switch of one external synchronisation and has the server change it. Switching off
 * runs at once; switching on first opens a modal, which is given the mutation to run. No state is
 * held here: checked comes from the setting, so the switch moves when the setting does and not at
 * the press.
 */
import { Switch } from 'kits/form-controls/formControlsIndex'
import { useAction } from 'kits/toasts/toastIndex'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import { useSetExternalSyncActive } from '~/graphql/hooks/settings/mutations/useSetExternalSyncActive'
import { useSetExternalSyncInactive } from '~/graphql/hooks/settings/mutations/useSetExternalSyncInactive'
import type { SyncSettingRecord } from '~/graphql/hooks/settings/query/useExternalSyncSettings'

interface ActiveSyncSwitchProps {
  name: string
  setting: SyncSettingRecord
}

/** Follows the server: nobody takes a synchronisation for switched off that still runs. To switch one on takes a second word. */
export function ActiveSyncSwitch({ name, setting: { id, active } }: ActiveSyncSwitchProps) {
  const { setExternalSyncActive } = useSetExternalSyncActive({ syncSettingId: id })
  const { setExternalSyncInactive } = useSetExternalSyncInactive({ syncSettingId: id })
  const { openModal } = useModal()
  const { run, running } = useAction({ failure: 'toast' })
  // Hands the mutation over without calling it. It does not go through run, so the loading state
  // and the failure toast of this switch belong to switching off alone.
  const confirmSwitchingOn = () =>
    openModal(
      ModalTypes.confirmAction,
      { title: name },
      {
        message: <Translate id="enable_sync_warning_message" />,
        confirmButtonText: 'Enable sync',
        confirmAction: setExternalSyncActive,
      },
    )
  return (
    <Switch
      relative
      aria-label={`${useTranslate({ id: 'active' })}: ${name}`}
      checked={!!active}
      loading={running}
      onChange={(_, isOn) => {
        // The value asked for, not the present one: a press on a switch that is off gives true and
        // opens the modal.
        if (isOn) confirmSwitchingOn()
        else run(setExternalSyncInactive)
      }}
    />
  )
}

/*
 * Offers the auth servers from the synchronisation settings and passes the chosen id to the
 * caller, who keeps it. While the settings aren't there, FailedRead stands in place of the whole
 * choice. A button below opens the dialog for another auth server.
 */
import { faPlus } from '@fortawesome/free-solid-svg-icons/faPlus'
import { Button } from 'kits/buttons/buttonIndex'
import { Select } from 'kits/form-controls/formControlsIndex'
import { Column, Row } from 'kits/settings-theme/themeIndex'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { FailedRead } from '~/_components/ReadFailure/ReadFailure'
import { useMissingRead } from '~/_components/ReadFailure/useMissingRead'
import { useExternalSyncSettings } from '~/graphql/hooks/settings/query/useExternalSyncSettings'

interface AuthSeverDropdownProps {
  authServerId: number | null
  setAuthServerId: (id: number) => void
}

/** Chooses where the members of the directory sign in. */
export function AuthSeverDropdown({ authServerId, setAuthServerId }: AuthSeverDropdownProps) {
  const { data, isHeld, ...read } = useExternalSyncSettings()
  const failedRead = useMissingRead(isHeld, read)
  const { openModal } = useModal()
  if (!isHeld) return <FailedRead {...failedRead} />
  // Locked and deleted servers can't be chosen. The id in the label tells servers of the same name
  // apart; one with id 7 and no name reads " (7)".
  const options = (data.authSettings ?? [])
    .filter(({ locked, deleted }) => !locked && !deleted)
    .map(({ id, name }) => ({ value: id, label: `${name ?? ''} (${id})` }))
  // A stored id that isn't among the options shows as an empty choice, but the caller's value is
  // untouched until something is chosen.
  return (
    <Column>
      <Select
        label="Select Auth Server"
        options={options}
        value={options.some(({ value }) => value === authServerId) ? authServerId! : ''}
        onChange={({ target }) => setAuthServerId(Number(target.value))}
      />
      <Row>
        or
        <Button
          secondary
          width="fit-content"
          text="Create new Auth Server"
          rightIcon={faPlus}
          onClick={() => openModal(ModalTypes.authServer, { noPadding: true }, {})}
        />
      </Row>
    </Column>
  )
}

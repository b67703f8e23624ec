import { faPen } from '@fortawesome/free-solid-svg-icons/faPen'
import { faPlus } from '@fortawesome/free-solid-svg-icons/faPlus'
import { faXmark } from '@fortawesome/free-solid-svg-icons/faXmark'
import { Button } from 'kits/buttons/buttonIndex'
import { DescriptionTooltip } from 'kits/content/DescriptionTooltip'
import { FieldGroup } from 'kits/form-controls/formControlsIndex'
import { styled, T4 } from 'kits/settings-theme/themeIndex'
import { useState } from 'react'
import { Card } from '~/_components/FormElements/Card'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { ReadFailure } from '~/_components/ReadFailure/ReadFailure'
import { useGetMyUserAdminLevel } from '~/_helpers/hooks/useGetMyUserAdminLevel'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import { useIsOrgChartsViewOnly } from '~/graphql/hooks/settings/featureSwitches'
import { useUserOrgCharts } from '~/graphql/hooks/user/query/useUserOrgCharts'
import { UserRow } from './UserRow'

const Header = styled('div')({
  display: 'flex',
  alignItems: 'center',
  justifyContent: 'space-between',
  minHeight: '2.5rem',
  margin: '-0.5rem 0', // the card has the room for the button
})
const Body = styled('div', { shouldForwardProp: (name) => name !== 'isEdited' })<{ isEdited: boolean }>(
  ({ theme, isEdited }) => ({
    margin: '0 calc(-0.5rem - 2px) calc(-0.5rem - 2px)', // what it holds keeps the edge of the card
    padding: '0.5rem',
    border: `2px dashed ${isEdited ? theme.color.neutral[500] : 'transparent'}`,
    borderRadius: 6,
  }),
)

function EditButton({ isEdited, onClick }: { isEdited: boolean; onClick: () => void }) {
  const edit = useTranslate({ id: 'edit_org_charts', defaultText: 'Edit the organisation' })
  const finish = useTranslate({ id: 'done_editing_org_charts', defaultText: 'Finish editing' })
  const label = isEdited ? finish : edit
  return (
    <DescriptionTooltip title={label}>
      <Button tertiary width="2.5rem" rightIcon={isEdited ? faXmark : faPen} aria-label={label} onClick={onClick} />
    </DescriptionTooltip>
  )
}

const AddButton = ({ id, text, onClick }: { id: string; text: string; onClick: () => void }) => (
  <Button
    tertiary
    withBorder
    width="fit-content"
    leftIcon={faPlus}
    text={<Translate id={id} defaultText={text} />}
    onClick={onClick}
  />
)

/** To whom a member reports, and who reports to the member. Administrators change it here. */
export function UserOrgCharts({ userId }: { userId: number }) {
  const { data, error, refetch } = useUserOrgCharts({ userId })
  const { isTeamAdmin } = useGetMyUserAdminLevel()
  const allowEdit = !useIsOrgChartsViewOnly() && isTeamAdmin
  const [editMode, setEditMode] = useState(false)
  const { openModal } = useModal()

  if (!data.id) return <ReadFailure error={error} onRetry={refetch} />
  const managers = data.directManagerUsers ?? []
  const directReportUsers = data.directReportUsers ?? []
  const hasManagers = managers.length > 0 || editMode
  const hasDirectReports = directReportUsers.length > 0 || editMode
  if (!hasManagers && !hasDirectReports && !allowEdit) return null

  const add = (given: object) => openModal(ModalTypes.addDirectReportUserInOrgCharts, {}, { userId, ...given })
  const row = { editMode, currentUserId: userId }
  return (
    <Card>
      <Header>
        <T4 as="h2">
          <Translate id="organization_information" defaultText="Organisation" />
        </T4>
        {allowEdit && <EditButton isEdited={editMode} onClick={() => setEditMode(!editMode)} />}
      </Header>
      <Body isEdited={editMode} tabIndex={-1}>
        {hasManagers && (
          <FieldGroup noBorder padded={hasDirectReports} label={<Translate id="manager" defaultText="Manager" />}>
            {managers.map((user) => (
              <UserRow key={user.id} isManager user={user} {...row} />
            ))}
            {editMode && (
              <AddButton
                {...(managers.length
                  ? { id: 'update_manager', text: 'Name another manager' }
                  : { id: 'add_manager', text: 'Add a manager' })}
                onClick={() => add({ isAddManager: true, currentManagerUser: managers[0] ?? null })}
              />
            )}
          </FieldGroup>
        )}
        {hasDirectReports && (
          <FieldGroup noBorder label={<Translate id="direct_reports" defaultText="Direct reports" />}>
            {directReportUsers.map((user) => (
              <UserRow key={user.id} isManager={false} user={user} {...row} />
            ))}
            {editMode && (
              <AddButton id="add_direct_report" text="Add a direct report" onClick={() => add({ directReportUsers })} />
            )}
          </FieldGroup>
        )}
      </Body>
    </Card>
  )
}

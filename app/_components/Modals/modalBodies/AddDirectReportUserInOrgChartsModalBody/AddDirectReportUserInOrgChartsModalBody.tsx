/*
 * Serves both directions of reporting with one search field. `isAddManager` decides which side of
 * the relation the picked member takes, whom the search leaves out and how the dialog is worded.
 * The pick is local state; the button sends it through `run`, which supplies the loading state and
 * the error and is handed the closing of the dialog.
 */
import { faUserPlus } from '@fortawesome/free-solid-svg-icons/faUserPlus'
import { Button } from 'kits/buttons/buttonIndex'
import type { ModalBodyProps } from 'kits/editor/modals/modalIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { useAction } from 'kits/toasts/toastIndex'
import { useState } from 'react'
import { AsyncSearchAutoComplete } from '~/_components/AutoComplete/AsyncSearchAutoComplete'
import { BodyColumn } from '~/_components/Modals/BodyColumn'
import { BodyHeading } from '~/_components/Modals/BodyHeading'
import { ModalButtons } from '~/_components/Modals/ModalButtons'
import type { ChartedUser } from '~/_components/Profile/ProfileDetails/UserOrgCharts/ChartedUser'
import { Translate } from '~/_translate/Translate'
import { getSearchUserEntity } from '~/graphql/hooks/search/searchHooksIndex'
import { useAddUserToManagerInOrgCharts } from '~/graphql/hooks/user/mutations/useAddUserToManagerInOrgCharts'
import { SearchEntityType } from '~/types/typesIndex'

const Column = styled(BodyColumn)({ width: '25rem' })

interface AddDirectReportUserInOrgChartsModalBodyProps extends ModalBodyProps {
  /** Who gets a manager or a direct report. */
  userId: number
  directReportUsers?: ChartedUser[]
  /**
   * Matters only with `isAddManager` as far as the wording goes, but is preselected whenever it is
   * given.
   */
  currentManagerUser?: ChartedUser | null
  isAddManager?: boolean
}

/** Picks a member's manager, or somebody who reports to the member. */
export function AddDirectReportUserInOrgChartsModalBody({
  userId,
  directReportUsers = [],
  currentManagerUser,
  isAddManager = false,
  closeModal,
  titleId,
}: AddDirectReportUserInOrgChartsModalBodyProps) {
  // The field works with search entities, so the present manager is converted to one. This is read
  // on the first render alone.
  const [selected, setSelected] = useState(currentManagerUser ? [getSearchUserEntity(currentManagerUser)] : [])
  const { addUserToManagerInOrgCharts } = useAddUserToManagerInOrgCharts()
  const { run, running, error } = useAction({ failure: 'here', close: closeModal })

  // Undefined while nothing is picked; the button is disabled then, so `add` doesn't run without
  // an id.
  const pickedId = selected[0]?.typeSpecificProps.id
  // The two ids swap places. For member 7 and pick 9, adding a manager sends `userId` 7 with
  // `managerUserId` 9, and adding a report sends `userId` 9 with `managerUserId` 7.
  const add = () =>
    addUserToManagerInOrgCharts(
      isAddManager ? { userId, managerUserId: pickedId } : { userId: pickedId, managerUserId: userId },
    )
  // Translation ids for the heading and the button. A present manager turns adding into updating.
  const [title, button] = !isAddManager
    ? ['add_direct_report', 'add_as_direct_report']
    : currentManagerUser
      ? ['update_manager', 'update_manager']
      : ['add_manager', 'add_as_manager']
  // When a report is added, the search leaves out the member and those who report to them already:
  // member 7 with report 9 gives "user-7" and "user-9".
  return (
    <Column>
      <BodyHeading as="h2" id={titleId}>
        <Translate id={title} />
      </BodyHeading>
      <AsyncSearchAutoComplete
        padded
        autoFocus
        multiple={false}
        label={<Translate id="member" />}
        type={SearchEntityType.user}
        suppressionList={
          isAddManager ? [] : [userId, ...directReportUsers.map(({ id }) => id)].map((id) => `user-${id}`)
        }
        value={selected}
        onStateChange={setSelected}
      />
      <ModalButtons error={error}>
        <Button
          width="fit-content"
          rightIcon={faUserPlus}
          text={<Translate id={button} />}
          loading={running}
          disabled={!selected.length}
          onClick={() => run(add)}
        />
      </ModalButtons>
    </Column>
  )
}

/*
 * Shows the task counts of a mini app and lets the user start a chosen number of containers or
 * stop them. The figures come from the Apollo cache laid over the app that was passed in, so they
 * follow cache updates while the dialog is open. Both buttons share one useAction, and each
 * handler reports success only after its mutation has resolved.
 */
import { useFragment } from '@apollo/client/react'
import { faRocket } from '@fortawesome/free-solid-svg-icons/faRocket'
import { faStop } from '@fortawesome/free-solid-svg-icons/faStop'
import { Button } from 'kits/buttons/buttonIndex'
import { Input } from 'kits/form-controls/formControlsIndex'
import { useAction } from 'kits/toasts/toastIndex'
import { useState } from 'react'
import { HorizontalLine } from '~/_components/FormElements/HorizontalLine'
import { ModalButtons } from '~/_components/Modals/ModalButtons'
import { Translate } from '~/_translate/Translate'
import { MINI_APP_FIELDS } from '~/graphql/gql/src/miniApps/fragments/miniAppFields'
import { useStartMiniAppTask } from '~/graphql/hooks/miniApps/mutations/useStartMiniAppTask'
import { useStopMiniAppTask } from '~/graphql/hooks/miniApps/mutations/useStopMiniAppTask'
import { Detail } from './Detail'
import { CloseButton, DialogFields } from './dialogParts'
import type { MiniAppDialogProps } from './MiniAppDialogProps'

/** Starts as many containers of a mini app as are wanted, or stops all. */
export default function MiniappDeployBody({ app, accountId, onSuccess, closeModal }: MiniAppDialogProps) {
  // It may have been started though its answer got lost: the dialog stays open then.
  const { data: known } = useFragment({ fragment: MINI_APP_FIELDS, from: { __typename: 'MiniApp', id: app.id } })
  // Fields found in the cache win over those of the prop; what the cache lacks keeps the value the
  // dialog was opened with.
  const { status, tasks } = { ...app, ...known }
  // Three running containers suggest "3", while none or an unknown count suggests "1". This is
  // read on the first render only, so later counts do not overwrite what is being typed. It is
  // kept as text so that the field can be emptied.
  const [text, setText] = useState(String(Math.max(tasks?.runningCount ?? 0, 1)))
  // "2.7" becomes 2, and an empty field becomes 0, which disables the start button.
  const taskCount = Math.trunc(Number(text))
  const { startMiniAppTask } = useStartMiniAppTask()
  const { stopMiniAppTask } = useStopMiniAppTask()
  // running holds the name given to run, so only the pressed button shows that it is loading.
  const { run, running, error } = useAction<'start' | 'stop'>({ failure: 'here', close: closeModal })
  const chosen = { accountId, miniAppId: app.id }
  // A rejected mutation skips onSuccess and reaches run, which provides the error for the buttons'
  // row.
  const start = async () => {
    await startMiniAppTask({ ...chosen, taskCount })
    onSuccess()
  }
  // No count is sent here; whatever stands in the number field has no effect on stopping.
  const stop = async () => {
    await stopMiniAppTask(chosen)
    onSuccess()
  }
  return (
    <DialogFields>
      <div>
        <Detail label="status" value={status} />
        <HorizontalLine />
        <Detail label="desired_tasks" value={tasks?.desiredCount} />
        <Detail label="pending_tasks" value={tasks?.pendingCount} />
        <Detail label="running_tasks" value={tasks?.runningCount} />
      </div>
      <Input
        type="number"
        min={1}
        label={<Translate id="desired_tasks" />}
        value={text}
        onChange={({ target }) => setText(target.value)}
      />
      <ModalButtons error={error}>
        <Button
          tertiary
          withBorder
          text={<Translate id="deploy_new_containers" />}
          rightIcon={faRocket}
          loading={running === 'start'}
          disabled={taskCount < 1}
          onClick={() => run(start, 'start')}
        />
        <Button
          tertiary
          withBorder
          text={<Translate id="stop_containers" />}
          rightIcon={faStop}
          loading={running === 'stop'}
          onClick={() => run(stop, 'stop')}
        />
        <CloseButton onClick={closeModal} />
      </ModalButtons>
    </DialogFields>
  )
}

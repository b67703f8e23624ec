/*
 * Shows the reader of a post the input for their answer, or what stands in its place.
 * ViewerInputDefaultViewMode runs its hooks, then passes a fixed series of checks, of which the
 * first that applies decides what is drawn: no usable options, a message, a closed input,
 * unfinished material. AnswerInput mounts only after them; it derives the current choice from the
 * saved value, gives each option its lock and draws a checkbox, a radio list or a pair of buttons.
 * A choice goes to setViewerInput, bound to the post and the field.
 */
import { faCircleInfo } from '@fortawesome/free-solid-svg-icons/faCircleInfo'
import { keyBy } from 'es-toolkit'
import { Button } from 'kits/buttons/Button'
import { ErrorBoundary } from 'kits/error-boundary/ErrorBoundary'
import { usePassedFocus } from 'kits/react-tools/usePassedFocus'
import { styled } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'
import type { FieldComponentProps } from '~/_components/Post/fieldTypes/FieldComponentProps'
import { useRequiredFieldsContext } from '~/_components/Post/PostContext/RequiredFieldsContext'
import { useSetViewerInput } from '~/graphql/hooks/posts/postsHooksIndex'
import { useVFrameTriggerTrainingComplete } from '~/plugins/vFrame/useVFrameTriggerTrainingComplete'
import { CheckboxInput } from '../CheckboxInput'
import { getOptions } from '../getOptions'
import { getSelectedValue } from '../getSelectedValue'
import { RadioInput } from '../RadioInput'
import { TwoOptionsRadio } from '../TwoOptionsRadio/TwoOptionsRadio'
import { useIsEditable } from '../useIsEditable'
import type { Answer, ViewerInputOptions, ViewerInputValue } from '../ViewerInputOptions'
import { Note } from './Note'

const Undefined = styled('div')(({ theme }) => ({ color: theme.color.errorColor || theme.color.primary }))

export interface AnswerProps extends Pick<FieldComponentProps<ViewerInputValue>, 'id' | 'label' | 'savedValue'> {
  options?: ViewerInputOptions | null
  postId: number
  requirementsMet?: boolean | null
  prerequisitesCompleted?: boolean | null
}

interface DefaultViewProps extends AnswerProps {
  /** In place of the input. */
  overrideMessage?: ReactNode
  isRecurring?: boolean
  /** What explains why an answer can't be chosen; nothing for one that can. */
  getLock?: (answer: Answer) => (() => void) | undefined
}

/** The field takes the focus when they go, such as with the last seat. */
const Answers = ({ children }: { children: ReactNode }) => <div ref={usePassedFocus<HTMLDivElement>()}>{children}</div>

function AnswerInput({ options, savedValue, id, postId, label, isRecurring, getLock }: DefaultViewProps) {
  const { setViewerInput } = useSetViewerInput({ postId, formFieldId: id })
  const selectedValue = getSelectedValue({ options, savedValue })
  // The lock is asked for while rendering, once per option, so it is as old as the last render.
  // Without getLock no option has one.
  const choices = getOptions({ fieldOptions: options }).map((option) => ({
    ...option,
    explainLock: getLock?.(option.value),
  }))
  // The checkbox looks its options up by value rather than by position. Of two options with the
  // same value, keyBy keeps the last.
  if (options?.type === 'checkbox') {
    const byValue = keyBy(choices, ({ value }) => value)
    return (
      <CheckboxInput options={byValue} selectedValue={selectedValue} onClick={(answer) => setViewerInput(answer)} />
    )
  }
  const shared = { options: choices, selectedValue, label: label?.post }
  // Three choices make a list, two a pair of buttons. Only the pair is told about recurrence, and
  // it gets setViewerInput itself, so it sees what the call returns, which the list discards.
  if (choices.length > 2) return <RadioInput {...shared} onClick={(answer) => void setViewerInput(answer)} />
  return <TwoOptionsRadio {...shared} onClick={setViewerInput} isRecurring={isRecurring} />
}

/** Takes the reader's answer, as soon as they may give one. */
export function ViewerInputDefaultViewMode(props: DefaultViewProps) {
  const { options, requirementsMet, prerequisitesCompleted, overrideMessage } = props
  const { editable } = useIsEditable({ fieldOptions: options })
  const { enableInput } = useVFrameTriggerTrainingComplete({ requirementsMet: !!requirementsMet })
  const requiredFields = useRequiredFieldsContext()

  // A radio needs at least two values: with one or none there is nothing to choose, and it counts
  // as undefined. A checkbox has no such minimum.
  const isChoice = options?.type === 'radio' && (options.values?.length ?? 0) > 1
  if (!isChoice && options?.type !== 'checkbox') return <Undefined>Viewer Input not defined</Undefined>
  // Stands before the check for editability, so the message shows even where the input is closed.
  if (overrideMessage) return <Note label={overrideMessage} />
  // A missing prerequisitesCompleted counts as not completed and hides the field.
  if (!editable || !prerequisitesCompleted) return null
  if (!enableInput)
    return (
      <Button
        width="fit-content"
        text="Please complete required material"
        rightIcon={faCircleInfo}
        onClick={requiredFields?.notifyRequiredFields}
      />
    )
  return (
    <ErrorBoundary>
      <Answers>
        <AnswerInput {...props} />
      </Answers>
    </ErrorBoundary>
  )
}

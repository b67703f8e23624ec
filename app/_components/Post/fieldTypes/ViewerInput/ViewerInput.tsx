/*
 * Joins the two sides of the field: `withFaces` gets one component for reading and one for
 * writing. The reading side takes the saved post from the context and draws the answers above a
 * dashboard; without a saved post it draws nothing.
 */
import { Column } from 'kits/settings-theme/themeIndex'
import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import type { FieldComponentProps } from '../FieldComponentProps'
import { withFaces } from '../withFaces'
import { ViewerInputDashboard } from './dashboards'
import { ViewerInputAddEditMode } from './ViewerInputAddEditMode'
import type { ViewerInputValue } from './ViewerInputOptions'
import { ViewerInputViewMode } from './ViewerInputViewMode/ViewerInputViewMode'

function ReadViewerInput(props: FieldComponentProps<ViewerInputValue>) {
  const post = usePostContextState(({ saved }) => saved)
  if (!post) return null
  const { id, requirementsMet, prerequisitesCompleted } = post
  // Can take the focus by script but not by the Tab key, so the focus has a place to go when the
  // answer buttons disappear.
  return (
    <Column gap={1} tabIndex={-1}>
      <ViewerInputViewMode {...props} postId={id} {...{ requirementsMet, prerequisitesCompleted }} />
      <ViewerInputDashboard post={post} options={props.options} />
    </Column>
  )
}

/** Readers answer the post here; who writes it says how many may. */
export const ViewerInput = withFaces<ViewerInputValue>(ReadViewerInput, ViewerInputAddEditMode)

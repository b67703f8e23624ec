import type { ComponentType } from 'react'
import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import { ModeTypes } from '~/_components/Post/PostContext/types'
import { ValidationWrapper } from '~/_components/Post/ValidationWrapper'
import type { FieldComponentProps } from './FieldComponentProps'

/** A field that shows one part where the post is read, and another where it is written. */
export const withFaces = <Written, Saved = Written>(
  ViewMode: ComponentType<FieldComponentProps<Written, Saved>>,
  AddEditMode: ComponentType<FieldComponentProps<Written, Saved>>,
) =>
  function Field(props: FieldComponentProps<Written, Saved>) {
    const isRead = usePostContextState(({ mode }) => mode === ModeTypes.view)
    if (isRead) return <ViewMode {...props} />
    return (
      <ValidationWrapper inputName={props.name}>
        <AddEditMode {...props} />
      </ValidationWrapper>
    )
  }

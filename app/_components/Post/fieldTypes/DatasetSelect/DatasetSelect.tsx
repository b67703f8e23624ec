import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import { ModeTypes } from '~/_components/Post/PostContext/types'
import { ValidationWrapper } from '~/_components/Post/ValidationWrapper'
import type { FieldComponentProps } from '../FieldComponentProps'
import { DataSelectViewMode } from './DataSelectViewMode'
import { DatasetSelectAddEditMode } from './DatasetSelectAddEditMode'
import type { DataItem } from './dataSet'

/** Items of a data set that the tenant keeps. */
export function DatasetSelect(props: FieldComponentProps<string, DataItem[]>) {
  const mode = usePostContextState(({ mode }) => mode)
  if (mode === ModeTypes.view) return <DataSelectViewMode {...props} />
  return (
    <ValidationWrapper inputName={props.name}>
      <DatasetSelectAddEditMode {...props} />
    </ValidationWrapper>
  )
}

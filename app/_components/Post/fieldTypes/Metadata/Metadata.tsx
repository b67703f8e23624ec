import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import { ModeTypes } from '~/_components/Post/PostContext/types'
import { ValidationWrapper } from '~/_components/Post/ValidationWrapper'
import type { FieldComponentProps } from '../FieldComponentProps'
import { MetadataAddEditMode } from './MetadataAddEditMode'
import type { MetadataPair } from './MetadataPair'
import { MetadataViewMode } from './MetadataViewMode'

/** Names and values of the member's own. */
export function Metadata(props: FieldComponentProps<MetadataPair[]>) {
  const mode = usePostContextState(({ mode }) => mode)
  if (mode === ModeTypes.view) return <MetadataViewMode {...props} />
  return (
    <ValidationWrapper inputName={props.name}>
      <MetadataAddEditMode {...props} />
    </ValidationWrapper>
  )
}

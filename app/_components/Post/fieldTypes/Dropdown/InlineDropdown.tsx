import { usePostContextStore } from '~/_components/Post/PostContext/PostContext'
import { useTranslate } from '~/_translate/useTranslate'
import { usePublishPostFormField } from '~/graphql/hooks/posts/postsHooksIndex'
import type { FieldComponentProps } from '../FieldComponentProps'
import { RadioInput } from '../ViewerInput/RadioInput'
import { getDropdownOptions } from './getDropdownOptions'

interface InlineDropdownProps extends Pick<FieldComponentProps<string>, 'name' | 'label' | 'values' | 'options'> {
  value: string
}

/** A drop-down that readers change in the published post. */
export function InlineDropdown({ name, label, values, options, value }: InlineDropdownProps) {
  const post = usePostContextStore()
  const none = useTranslate({ id: 'none', defaultText: 'None' })
  const { publishPostFormField } = usePublishPostFormField({ postId: post.get().saved?.id ?? Number.NaN })
  const publish = (formFieldValue: string) => {
    const { saved } = post.get()
    if (saved) void publishPostFormField({ formFieldName: name, formFieldValue, folderId: saved.folder?.id })
  }
  const choices = getDropdownOptions({ values, fieldOptions: options })
  return (
    <RadioInput
      label={label?.post}
      options={choices.map((choice) => ({ ...choice, label: choice.label || none }))}
      selectedValue={value}
      onClick={publish}
    />
  )
}

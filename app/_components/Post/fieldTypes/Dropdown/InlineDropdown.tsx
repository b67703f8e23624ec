/*
 * Publishes a choice as soon as it is clicked, without opening the post for editing. The post
 * comes from the post store, and the list includes the current value even if the form has dropped
 * it since.
 */
import { usePostContextStore } from '~/_components/Post/PostContext/PostContext'
import { usePublishPostFormField } from '~/graphql/hooks/posts/postsHooksIndex'
import type { FieldComponentProps } from '../FieldComponentProps'
import { RadioInput } from '../ViewerInput/RadioInput'
import { useDropdownChoices } from './useDropdownChoices'

interface InlineDropdownProps extends Pick<FieldComponentProps<string>, 'name' | 'label' | 'values' | 'options'> {
  value: string
}

/** A drop-down that readers change in the published post. */
export function InlineDropdown({ name, label, values, options, value }: InlineDropdownProps) {
  const post = usePostContextStore()
  // Without a saved post the id is NaN, and publish below sends nothing.
  const { publishPostFormField } = usePublishPostFormField({ postId: post.get().saved?.id ?? Number.NaN })
  const publish = (formFieldValue: string) => {
    // Read anew at each click, so that the folder is that of the post as it then stands.
    const { saved } = post.get()
    if (saved) void publishPostFormField({ formFieldName: name, formFieldValue, folderId: saved.folder?.id })
  }
  const choices = useDropdownChoices({ values, options }, value)
  return <RadioInput label={label?.post || name} options={choices} selectedValue={value} onClick={publish} />
}

import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { useState } from 'react'
import { AsyncSearchAutoComplete } from '~/_components/AutoComplete/AsyncSearchAutoComplete'
import { usePostContextStore } from '~/_components/Post/PostContext/PostContext'
import { ActionTypes } from '~/_components/Post/PostContext/reducer'
import { PostFormFields } from '~/_components/Post/PostFormFields'
import { useTranslate } from '~/_translate/useTranslate'
import type { SearchEntity } from '~/graphql/hooks/search/searchHooksIndex'
import { EntityType, SearchEntityType } from '~/types/typesIndex'
import { getRecipients, RECIPIENTS } from './getRecipients'
import { PostColumn } from './PostColumn'
import { PublishPrivatePost } from './PublishPrivatePost'

/** A post that only its recipients get to see: members, and whoever reads mails at an address. */
export function PrivatePost() {
  const post = usePostContextStore()
  const formId = useAppSettings().private_message_form_id
  const [recipients] = useState(() => getRecipients(post.get()))

  const handleChange = (chosen: SearchEntity[]) => {
    const { dispatch, setChosenEntities } = post.get()
    const ofType = (wanted: EntityType) => chosen.filter(({ type }) => type === wanted)
    setChosenEntities(RECIPIENTS, chosen)
    dispatch({
      type: ActionTypes.setRecipientUserIds,
      recipientUserIds: ofType(EntityType.user).map(({ typeSpecificProps }) => typeSpecificProps.id),
    })
    dispatch({
      type: ActionTypes.setRecipientEmails,
      recipientEmails: ofType(EntityType.unknown).map(({ label }) => label!.trim()),
    })
  }
  return (
    <PostColumn>
      <AsyncSearchAutoComplete
        type={SearchEntityType.user}
        multiple
        required
        allowCreateOption
        allowPaste
        autoSelect // an address that was typed counts without Enter, too
        limitTags={99}
        label={useTranslate({ id: 'pm_head' })}
        placeholder={useTranslate({ id: 'email_address_or_names' })}
        defaultValue={recipients}
        onStateChange={handleChange}
      />
      {formId && (
        <>
          <PostFormFields formId={formId} />
          <PublishPrivatePost />
        </>
      )}
    </PostColumn>
  )
}

/*
 * Lets a member choose who receives a private post, and shows the fields and the send button below
 * once the settings name a form for such posts. The picker gets its list from local state, which
 * is read from the post store at first and again after a change from outside. What the member
 * chooses goes to the store through `handleChange`, which also reports it as this component's own
 * doing.
 */
import { useOutsideChange } from 'kits/react-tools/useOutsideChange'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { useState } from 'react'
import { AsyncSearchAutoComplete } from '~/_components/AutoComplete/AsyncSearchAutoComplete'
import { usePostContextState, usePostContextStore } from '~/_components/Post/PostContext/PostContext'
import type { PostContextState } from '~/_components/Post/PostContext/PostContextState'
import { ActionTypes } from '~/_components/Post/PostContext/reducer'
import { PostFormFields } from '~/_components/Post/PostFormFields'
import { useTranslate } from '~/_translate/useTranslate'
import type { SearchEntity } from '~/graphql/hooks/search/searchHooksIndex'
import { EntityType, SearchEntityType } from '~/types/typesIndex'
import { getRecipients, RECIPIENTS } from './getRecipients'
import { PostColumn } from './PostColumn'
import { PublishPrivatePost } from './PublishPrivatePost'

/**
 * Written out as text, so that two lists with the same entries in the same order compare as equal,
 * even when the arrays are new ones.
 */
const writeRecipients = ({ state: { recipientUserIds, recipientEmails } }: PostContextState) =>
  JSON.stringify([recipientUserIds, recipientEmails])

/** A post that only its recipients get to see: members, and whoever reads mails at an address. */
export function PrivatePost() {
  const post = usePostContextStore()
  const formId = useAppSettings().private_message_form_id
  const [recipients, setRecipients] = useState(() => getRecipients(post.get()))
  const noteReport = useOutsideChange(usePostContextState(writeRecipients), (_, known) => {
    // changed on another device
    if (known.length) setRecipients(getRecipients(post.get()))
  })

  const handleChange = (chosen: SearchEntity[]) => {
    const { dispatch, setChosenEntities } = post.get()
    // Entries of any type but these two reach neither list. A typed name counts as `unknown`, so
    // it lands among the addresses: nothing here checks that it is one.
    const ofType = (wanted: EntityType) => chosen.filter(({ type }) => type === wanted)
    setChosenEntities(RECIPIENTS, chosen)
    dispatch({
      type: ActionTypes.setRecipientUserIds,
      recipientUserIds: ofType(EntityType.user).map(({ typeSpecificProps }) => typeSpecificProps.id),
    })
    // Reported after each dispatch, since the lists change one after the other. When Ben (id 2)
    // and an address are added to an empty post, the text is first `[[2],[]]`, and only then has
    // the address. Unreported, the step between could pass for a change from outside.
    noteReport(writeRecipients(post.get()))
    dispatch({
      type: ActionTypes.setRecipientEmails,
      recipientEmails: ofType(EntityType.unknown).map(({ label }) => label!.trim()),
    })
    noteReport(writeRecipients(post.get()))
  }
  return (
    <PostColumn>
      <AsyncSearchAutoComplete
        type={SearchEntityType.user}
        multiple
        required
        allowCreateOption
        allowPaste
        limitTags={99}
        label={useTranslate({ id: 'pm_head' })}
        placeholder={useTranslate({ id: 'email_address_or_names' })}
        value={recipients}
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

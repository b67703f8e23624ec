import { useState } from 'react'
import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import { ModeTypes } from '~/_components/Post/PostContext/types'
import { PublishChanges } from './writtenParts'

/** Publishes the changes of the post around. Members who only read fetch nothing of it. */
export function PublishButtons() {
  const isEdited = usePostContextState(({ mode }) => mode === ModeTypes.edit)
  const [wasEdited, setWasEdited] = useState(false)
  if (isEdited && !wasEdited) setWasEdited(true) // a publication may outlast its edit
  return wasEdited && <PublishChanges />
}

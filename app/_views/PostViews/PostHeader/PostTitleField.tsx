import { styled } from 'kits/settings-theme/themeIndex'
import { useEffect, useRef } from 'react'
import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import { TitleInput } from '~/_components/Post/TitleInput'

/** As high as the field, whose form may still be on its way. */
const Place = styled('div')({ minHeight: '4rem' })

/** The title of a post that is edited; the edit begins there. */
export default function PostTitleField() {
  const formId = usePostContextState(({ form }) => form?.id)
  const place = useRef<HTMLDivElement>(null)
  useEffect(() => {
    if (formId) place.current!.querySelector('input')?.focus({ preventScroll: true })
  }, [formId])
  return <Place ref={place}>{formId && <TitleInput formId={formId} />}</Place>
}

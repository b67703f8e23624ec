import { faLanguage } from '@fortawesome/free-solid-svg-icons/faLanguage'
import { Select } from 'kits/form-controls/formControlsIndex'
import { Icon } from 'kits/icons/iconIndex'
import { screenOnly, styled } from 'kits/settings-theme/themeIndex'
import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import { useTranslate } from '~/_translate/useTranslate'
import { firstLanguages, type Language } from './languages'
import { useTranslatePost } from './useTranslatePost'

/** The field looks like one only while it is used. */
const Row = styled('div')({
  display: 'flex',
  alignItems: 'center',
  gap: '0.375rem',
  '& > .input-wrapper > :not(:hover, :focus-within)': { background: 'none', boxShadow: 'none' },
})
const Field = styled('div')({ maxWidth: '20rem', ...screenOnly })

export default function PostLanguageTranslatorContent({ languages = firstLanguages }: { languages?: Language[] }) {
  const isFull = usePostContextState(({ saved }) => !!saved && !saved.cached)
  const { language, translateTo } = useTranslatePost()
  const label = useTranslate({ id: 'translate_plugin_label' })
  const original = { value: '', label: useTranslate({ id: 'original_text', defaultText: 'Original text' }) }
  return (
    <Field>
      <Row>
        <Icon icon={faLanguage} size={1.5} />
        <Select
          fullWidth={false}
          aria-label={label}
          placeholder={label}
          options={language ? [original, ...languages] : languages}
          value={language}
          locked={!isFull}
          onChange={({ target }) => void translateTo(String(target.value))}
          onChooseAgain={() => void translateTo(language)} // what has been written since isn't translated yet
        />
      </Row>
    </Field>
  )
}

/*
 * Draws the name of the suppression list as a button with a question mark beside it. The tooltip
 * explains the list, and a press hands the address of the knowledge base from the configuration to
 * openExternal.
 */
import { faCircleQuestion } from '@fortawesome/free-solid-svg-icons/faCircleQuestion'
import { Tooltip } from 'kits/content/Tooltip'
import { Icon } from 'kits/icons/iconIndex'
import { openExternal } from 'kits/session-native/NativeContext/openExternal'
import { styled } from 'kits/settings-theme/themeIndex'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import { CONFIG } from '~/config/config'

/**
 * Takes away the browser's look of a button and inherits font and colour, so that it reads like
 * the label it stands in. The outline is tied to focus-visible and so shows where the focus is for
 * those who use the keyboard.
 */
const HelpButton = styled('button')({
  display: 'flex',
  alignItems: 'center',
  gap: '0.5rem',
  padding: 0,
  border: 0,
  borderRadius: 2,
  background: 'none',
  color: 'inherit',
  font: 'inherit',
  textAlign: 'left',
  cursor: 'pointer',
  '&:focus-visible': { outline: '2px solid', outlineOffset: 2 },
})

/** The name of the list, which leads to the article that explains it. */
export const HelpLabel = () => (
  <Tooltip title={useTranslate({ id: 'email_suppression_explanation' })} describeChild>
    <HelpButton type="button" onClick={() => openExternal(CONFIG.knowledgeBaseUrl)}>
      <Translate id="email_suppression_list" defaultText="Email Suppression List" />
      <Icon icon={faCircleQuestion} size={1} />
    </HelpButton>
  </Tooltip>
)

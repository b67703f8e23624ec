import { Checkbox, ColorPicker } from 'kits/form-controls/formControlsIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { withStyledBorderAndBackground } from '~/_components/HomeCard/withStyledBorderAndBackground'
import { useTranslate } from '~/_translate/useTranslate'
import { LegacyHomePage } from '../LegacyHomePage'
import { CustomHomePageEditor } from './CustomHomePageEditor'
import { useHomePageLayout } from './useHomePageLayout'

const Row = styled('div')({ display: 'flex', flexWrap: 'wrap', alignItems: 'center', gap: '0.5rem 1rem' })

const CustomHomePageEditorWithBackground = withStyledBorderAndBackground(CustomHomePageEditor)

/** Composes the members' home page where the administrator sees it. */
export default function HomePageEditor() {
  const { isNewDesign, background, setOption } = useHomePageLayout()
  const backgroundText = useTranslate({ id: 'background', defaultText: 'Background' })
  return (
    <>
      <Checkbox
        variant="switch"
        inlineLabel
        label="Use new HomePage design"
        checked={isNewDesign}
        onChange={() => setOption({ name: 'isNewDesign', value: !isNewDesign })}
      />
      <Row>
        <Checkbox
          variant="switch"
          inlineLabel
          label="Use padded background"
          checked={!!background}
          onChange={() => setOption({ name: 'background', value: background ? null : {} })}
        />
        {background && (
          <ColorPicker
            aria-label={backgroundText}
            value={background.color}
            onChange={({ hex }) => setOption({ name: 'background', value: { color: `#${hex}` } })}
          />
        )}
      </Row>
      {isNewDesign ? (
        <CustomHomePageEditorWithBackground hasCard={!!background} color={background?.color} />
      ) : (
        <div inert>
          <LegacyHomePage />
        </div>
      )}
    </>
  )
}

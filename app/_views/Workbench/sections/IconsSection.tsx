/*
 * Renders icon previews over a grid of styles and names, then a spinning one and two with images
 * that fail to load. The `data:,` address holds no image, so it fails without a network request.
 */
import { IconImageSvgPreview, type SvgIconRecord } from 'kits/icons/iconIndex'
import { Row, T6 } from 'kits/settings-theme/themeIndex'
import { Section } from '../Section'

/**
 * Spread into each icon of the grid, so differences between its rows come from the style alone.
 */
const colors = { color: '#ffffff', secondaryColor: '#f2a93b', backgroundColor: '#1d6b5f' }
const styles = ['regular', 'solid', 'light', 'dualTone']
/**
 * Five names in four styles make 20 previews.
 */
const names = ['faGlobe', 'faCommentAltLines', 'faPizza', 'faNoSuchIcon', null]
/**
 * Given to the first broken image and not to the second, which shows both ways of falling back.
 */
const fallback: SvgIconRecord = { name: 'faBroadcastTower', type: 'solid' }

/** Stored icons in each style, the last two without a glyph of their own; then uploaded ones that can't be shown. */
export const IconsSection = () => (
  <Section title="Icons">
    {styles.map((type) => (
      <Row key={type} wrap>
        {names.map((name) => (
          <IconImageSvgPreview key={name} svgIcon={{ ...colors, name, type }} size={80} />
        ))}
        <T6>{type}</T6>
      </Row>
    ))}
    <Row wrap>
      <IconImageSvgPreview svgIcon={{ name: 'faCog', spin: true }} size={80} border="square" />
      <T6>spinning, in the theme's colours</T6>
    </Row>
    <Row wrap>
      <IconImageSvgPreview src="data:," size={80} fallbackSvgIcon={fallback} />
      <IconImageSvgPreview src="data:," size={80} />
      <T6>broken images: own fallback, the tenant's icon</T6>
    </Row>
  </Section>
)

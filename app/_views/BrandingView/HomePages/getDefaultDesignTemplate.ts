/*
 * Builds the design that a home page from the template starts with: one row with one column that
 * holds the logo, a heading and a paragraph. Small helpers add the values that the parts have in
 * common, and the caller supplies the logo and the two texts. The texts go into the design
 * unescaped, so plain text such as a tenant's name has to be escaped beforehand.
 */
import { whiteLabelAppSettings } from 'kits/settings-theme/settings/builtInSettings'
import type { MailDesign } from '~/_components/EmailEditor/mailDesigner'

/**
 * Without a logoUrl the image block takes the logo of the built-in settings.
 */
interface Content {
  logoUrl?: string
  /** Both are HTML. */
  headerText: string
  homeIntroParagraph: string
}

/**
 * This one object is shared by the heading, the body and every design made here, so it must not be
 * changed in place.
 */
const ARIAL = { label: 'Arial', value: 'arial,helvetica,sans-serif' }

/**
 * The class is the id without its number: "u_row_2" gets the class "u_row". A name without a
 * number at its end, like "u_body", serves as both.
 */
const meta = (name: string, htmlClassNames = name.replace(/_\d+$/, '')) => ({
  _meta: { htmlID: name, htmlClassNames },
})
/** What the designer notes of every part. */
const flags = {
  hideDesktop: false,
  displayCondition: null,
  selectable: true,
  draggable: true,
  duplicatable: true,
  deletable: true,
  hideable: true,
}
/**
 * The given values are spread last, so they win over the flags and the meta data. The number in
 * the id is fixed at 1: an "image" becomes "u_content_image_1", and a second block of the same
 * type would repeat that id. The counters of the design agree with this, with 1 for each type of
 * content and 2 for the row and the column, whose names end in 2.
 */
const block = (id: string, type: string, values: object) => ({
  id,
  type,
  values: { ...flags, ...meta(`u_content_${type}_1`), ...values },
})

/** A page to begin with: the tenant's logo above its welcome. */
export const getDefaultDesignTemplate = ({ logoUrl = '', headerText, homeIntroParagraph }: Content): MailDesign => ({
  counters: {
    u_row: 2,
    u_column: 2,
    u_content_html: 1,
    u_content_text: 1,
    u_content_image: 1,
    u_content_heading: 1,
  },
  body: {
    id: 'hQ3vT9sKdL',
    rows: [
      {
        id: 'bN7xR2mWpE',
        cells: [1],
        columns: [
          {
            id: 'yC5jF8uZaG',
            contents: [
              block('kL4wS6nVtD', 'image', {
                containerPadding: '30px',
                src: { url: logoUrl || whiteLabelAppSettings['com.brevanto.all'].app_logo, width: 455, height: 100 },
                textAlign: 'center',
                altText: 'App Logo',
                action: { name: 'web', values: { href: '', target: '_blank' } },
              }),
              block('pX9gB1rYhM', 'heading', {
                containerPadding: '10px',
                headingType: 'h1',
                fontFamily: ARIAL,
                fontSize: '22px',
                textAlign: 'center',
                lineHeight: '140%',
                text: headerText,
              }),
              block('eJ2zQ7cUfW', 'text', {
                containerPadding: '10px',
                textAlign: 'center',
                lineHeight: '140%',
                text: `<p style="font-size: 14px; line-height: 140%;">${homeIntroParagraph}</p>`,
              }),
            ],
            values: { backgroundColor: '', padding: '0px', border: {}, borderRadius: '0px', ...meta('u_column_2') },
          },
        ],
        values: {
          ...flags,
          columns: false,
          backgroundColor: '',
          columnsBackgroundColor: '',
          padding: '0px',
          ...meta('u_row_2'),
        },
      },
    ],
    values: {
      textColor: '#000000',
      backgroundColor: 'transparent',
      backgroundImage: { url: '', fullWidth: true, repeat: 'no-repeat', size: 'custom', position: 'center' },
      borderRadius: '10px',
      contentWidth: '500px',
      contentAlign: 'center',
      contentVerticalAlign: 'center',
      fontFamily: ARIAL,
      preheaderText: '',
      linkStyle: {
        body: true,
        linkColor: '#0000ee',
        linkHoverColor: '#0000ee',
        linkUnderline: true,
        linkHoverUnderline: true,
      },
      popupWidth: '600px',
      popupHeight: 'auto',
      popupPosition: 'center',
      popupBackgroundColor: '#FFFFFF',
      popupOverlay_backgroundColor: 'rgba(0, 0, 0, 0.1)',
      popupCloseButton_position: 'top-right',
      ...meta('u_body'),
    },
  },
  schemaVersion: 9,
})

/*
 * Builds the stored form of a mail as a plain object: one row with one column, which holds an
 * image, a text with the placeholder for the posts and a closing line. The constants and small
 * helpers above the template fill in what its parts have in common, and the body's own values
 * follow after the rows. Each call makes a new outer object, but some inner ones are the same in
 * each design, so a design has to be copied before anything deep within it is changed.
 */
import type { MailDesign } from '~/_components/EmailEditor/mailDesigner'
import { NEWSLETTER_LIST_PLACEHOLDER } from '~/types/newsletterPlaceholders'

/**
 * White with an alpha of 0, so whatever lies behind the row and its columns shows through.
 */
const clear = 'rgba(255,255,255,0)'
/**
 * The row points to this very object, while the body spreads it to switch on center or cover for
 * its own backgrounds. A change made in place through one design would show up in the row of each
 * later one.
 */
const noImage = { url: '', cover: false, center: false, repeat: false, fullWidth: true }
/**
 * Both texts share this one object and have inherit set. The body has a link style of its own
 * further down, with inherit off: black, and underlined only under the pointer.
 */
const linkStyle = {
  inherit: true,
  linkColor: '#0000ee',
  linkUnderline: true,
  linkHoverColor: '#0000ee',
  linkHoverUnderline: true,
}
/** What the designer lets administrators do with a part. */
const free = {
  hideable: true,
  deletable: true,
  draggable: true,
  selectable: true,
  duplicatable: true,
  hideDesktop: false,
  displayCondition: null,
  anchor: '',
}
/**
 * Gives the id and the class of a part, so nameOf('u_row', 2) is the id "u_row_2" with the class
 * "u_row". The number has to be unique within its kind. None here is above the counter of its kind
 * at the end of the design: the texts have 4 and 15, and u_content_text stands at 15. Keep to that
 * when a part is added.
 */
const nameOf = (kind: string, number: number) => ({ htmlID: `${kind}_${number}`, htmlClassNames: kind })

/**
 * Puts both strings into the markup as they are, without escaping. The closing line needs that,
 * since its text is a span with a style of its own. A style must not contain double quotes,
 * because they would end the attribute early.
 */
const paragraph = (style: string, text: string) => `<p style="${style}">${text}</p>`

/**
 * The design that every new newsletter begins with: logo, posts, and where they end. Mail programs show no logo but one that
 * has an address on the web.
 */
export const getDefaultHtmlBodyDesignTemplate = (logo = ''): MailDesign => ({
  body: {
    id: 'nLkPtbodY1',
    rows: [
      {
        id: 'rOw2nLkPt1',
        cells: [1],
        columns: [
          {
            id: 'cOl2nLkPt1',
            contents: [
              {
                id: 'iMg5nLkPt1',
                type: 'image',
                values: {
                  containerPadding: '10px',
                  src: { url: logo, width: 455, height: 100 },
                  textAlign: 'center',
                  altText: '',
                  action: { name: 'web', values: { href: '', target: '_blank' } },
                  _meta: nameOf('u_content_image', 5),
                  ...free,
                },
              },
              {
                id: 'tXt15LkPt1',
                type: 'text',
                values: {
                  containerPadding: '10px',
                  textAlign: 'left',
                  lineHeight: '140%',
                  linkStyle,
                  text: paragraph('font-size: 14px; line-height: 140%; text-align: left;', NEWSLETTER_LIST_PLACEHOLDER),
                  _meta: nameOf('u_content_text', 15),
                  ...free,
                },
              },
              {
                id: 'tXt4nLkPt1',
                type: 'text',
                values: {
                  containerPadding: '5px 10px 10px',
                  textAlign: 'center',
                  lineHeight: '160%',
                  linkStyle,
                  text: paragraph(
                    'font-size: 14px; line-height: 160%;',
                    '<span style="font-size: 18px; line-height: 28.8px; color: #505050;">End of the posts</span>',
                  ),
                  _meta: nameOf('u_content_text', 4),
                  ...free,
                },
              },
            ],
            values: { _meta: nameOf('u_column', 2) },
          },
        ],
        values: {
          columns: false,
          backgroundColor: clear,
          columnsBackgroundColor: clear,
          backgroundImage: noImage,
          padding: '10px',
          _meta: nameOf('u_row', 2),
          ...free,
        },
      },
    ],
    values: {
      popupPosition: 'center',
      popupWidth: '600px',
      popupHeight: 'auto',
      borderRadius: '10px',
      contentAlign: 'center',
      contentVerticalAlign: 'center',
      contentWidth: '600px',
      fontFamily: { label: 'Tahoma', value: 'tahoma,arial,helvetica,sans-serif', url: '', defaultFont: true },
      textColor: '#000000',
      popupBackgroundColor: '#FFFFFF',
      popupBackgroundImage: { ...noImage, cover: true, center: true },
      popupOverlay_backgroundColor: 'rgba(0, 0, 0, 0.1)',
      popupCloseButton_position: 'top-right',
      popupCloseButton_backgroundColor: '#DDDDDD',
      popupCloseButton_iconColor: '#000000',
      popupCloseButton_borderRadius: '0px',
      popupCloseButton_margin: '0px',
      popupCloseButton_action: {
        name: 'close_popup',
        attrs: { onClick: "document.querySelector('.u-popup-container').style.display = 'none';" },
      },
      backgroundColor: 'transparent',
      backgroundImage: { ...noImage, center: true },
      preheaderText: '',
      linkStyle: {
        body: true,
        inherit: false,
        linkColor: '#000000',
        linkUnderline: false,
        linkHoverColor: '#0000ee',
        linkHoverUnderline: true,
      },
      _meta: { htmlID: 'u_body', htmlClassNames: 'u_body' },
    },
  },
  counters: {
    u_row: 11,
    u_column: 14,
    u_content_text: 15,
    u_content_image: 5,
    u_content_button: 5,
    u_content_divider: 4,
  },
  schemaVersion: 9,
})

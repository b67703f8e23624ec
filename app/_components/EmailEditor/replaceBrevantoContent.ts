import type { MailDesign } from './mailDesigner'

/** A copy in which the client's own blocks are plain text, which the designer can export. */
export const replaceBrevantoContent = ({ designTemplate }: { designTemplate: MailDesign }): MailDesign => ({
  ...designTemplate,
  body: {
    ...designTemplate.body,
    rows: (designTemplate.body?.rows ?? []).map((row) => ({
      ...row,
      columns: row.columns.map((column) => ({
        ...column,
        contents: (column.contents ?? []).map((block) =>
          block.type === 'custom' && block.slug === 'brevanto_content'
            ? { ...block, type: 'text', values: { ...block.values, text: block.values?.content_types } }
            : block,
        ),
      })),
    })),
  },
})

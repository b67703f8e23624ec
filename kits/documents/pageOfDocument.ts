/** What a page is called, as a phrase. */
export const pageOfDocument = (page: number, pages: number) => ({
  id: 'page_of_document',
  defaultText: `Page ${page} of ${pages}`,
  extraProps: { page, pages },
})

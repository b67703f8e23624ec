const mediaBox = { tag: 'span', className: 'fr-video' }

/** By its defaults the component rewrites stored texts and loads code from elsewhere. */
export const keepContent = {
  cleanHTML: {
    replaceNBSP: false,
    fillEmptyParagraph: false,
    removeEmptyElements: false,
    replaceOldTags: false,
    denyTags: 'script,object,embed',
    sandboxIframesInContent: false,
    safeLinksTarget: false,
    singleQuotesInFontFamily: false,
    collapseEmptyValueToEmptyString: true,
  },
  // these need no paragraph around them; 'br' among them would tear bare text apart
  wrapNodes: {
    emptyBlockAfterInit: false,
    exclude: new Set(['audio', 'center', 'details', 'dir', 'hr', 'iframe', 'menu', 'search', 'style', 'video']),
  },
  mediaWrappers: { video: mediaBox, audio: mediaBox, iframe: mediaBox },
  alignClasses: { img: { left: 'fr-dii fr-fil', right: 'fr-dii fr-fir', center: 'fr-dib' } },
  imageDefaultWidth: null,
  imageProcessor: { replaceDataURIToBlobIdInView: false },
  resizer: { forImageChangeAttributes: false }, // the renderer reads the width from the style
  table: { selectionCellStyle: 'outline: 2px solid var(--marked-cell); outline-offset: -2px;' },
  beautifyHTML: false,
}

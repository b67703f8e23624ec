/** The style of what nobody needs on paper. */
export const screenOnly = { '@media print': { display: 'none' } }

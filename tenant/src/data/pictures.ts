/*
 * Draws the tenant's pictures as strings of SVG markup, so that no image files are needed.
 * Complete pictures pass through `svg`, which makes the viewBox as large as the picture; the
 * smaller pieces are bare fragments that a picture places by a transform. What comes later in the
 * markup is painted over what came before, so the order of the pieces matters as much as their
 * coordinates. Content goes into the markup as it stands: whoever adds text from outside has to
 * escape it first, as the store badge does.
 */
import { escape as escapeHtml } from 'es-toolkit/string'

/** Small drawings in place of image files. */
export const svg = (width: number, height: number, content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}" font-family="Helvetica,Arial,sans-serif" font-weight="700">${content}</svg>`
/**
 * Drawn for a box of 64 by 64, from x 8 to 56 and from y 10 to 56, so the icon can take it without
 * a transform. The logo enlarges it by 1.2 and moves it, which puts it between about x 40 and 97,
 * clear of the lettering that begins at 112. A change of its outline shows in both.
 */
const beam = '<path d="M32 10 50 46H14Z" fill="#f2a93b"/><path d="M8 50q12-8 24 0t24 0v6H8Z" fill="#fff"/>'

/**
 * The corners beyond the rounded square stay transparent, as nothing is painted behind it.
 */
export const icon = () => svg(64, 64, `<rect width="64" height="64" rx="14" fill="#1f7a6c"/>${beam}`)

/** "Nordlicht Crew" in the client's own font, a line for each letter: pictures can't load fonts. */
const letters = `
M79 0v-652h141l180 338l66 142h4q-5-52-12-114q-6-62-6-119v-247h131v652h-141l-180-339l-66-141h-4q5 52 12 113q6 61 6 118v249z
M939 12q-63 0-117-30q-55-31-89-89q-34-58-34-140q0-82 34-140q34-58 89-89q54-31 117-31q62 0 117 31q54 31 88 89q34 58 34 140q0 82-34 140q-34 58-88 89q-55 30-117 30zM939-99q32 0 54-18q22-18 33-51q11-34 11-79q0-45-11-79q-11-33-33-52q-22-18-54-18q-33 0-55 18q-22 19-33 52q-11 34-11 79q0 45 11 79q11 33 33 51q22 18 55 18z
M1282 0v-495h112l10 87h4q27-49 64-74q38-25 76-25q20 0 34 3q14 2 24 7l-23 119q-13-4-25-6q-11-2-27-2q-29 0-60 21q-31 21-52 74v291z
M1838 12q-92 0-148-69q-55-69-55-190q0-81 29-139q30-58 78-90q47-31 100-31q42 0 70 14q28 14 54 39l-5-77v-171h137v702h-112l-10-50h-4q-26 26-62 44q-35 18-72 18zM1873-100q26 0 47-11q21-11 41-37v-212q-21-19-43-26q-23-8-45-8q-26 0-48 16q-22 16-35 48q-14 33-14 81q0 75 26 112q25 37 71 37z
M2360 12q-47 0-75-20q-28-19-41-54q-12-35-12-83v-557h137v563q0 22 9 31q8 9 17 9q5 0 9-1q3 0 9-1l17 101q-12 5-29 8q-17 4-41 4z
M2513 0v-495h137v495zM2582-571q-33 0-55-21q-22-21-22-53q0-32 22-53q22-20 55-20q34 0 56 20q21 21 21 53q0 32-21 53q-22 21-56 21z
M2998 12q-68 0-123-30q-55-31-87-89q-33-58-33-140q0-82 36-140q36-58 94-89q58-31 125-31q46 0 82 15q36 16 63 39l-66 89q-18-17-35-24q-16-8-36-8q-37 0-64 18q-28 19-43 52q-15 34-15 79q0 45 15 79q15 33 41 51q27 18 61 18q26 0 50-11q24-11 43-27l55 90q-36 31-79 45q-43 14-84 14z
M3251 0v-702h137v174l-6 92q29-27 66-49q38-22 89-22q80 0 117 53q36 53 36 146v308h-137v-290q0-56-16-78q-16-22-50-22q-30 0-51 14q-21 13-48 39v337z
M4004 12q-90 0-128-52q-39-52-39-136v-211h-68v-102l76-6l16-132h113v132h121v108h-121v210q0 42 18 61q17 20 48 20q13 0 26-3q13-3 23-7l22 100q-20 6-47 12q-27 6-60 6z
M4675 12q-83 0-151-38q-68-38-109-113q-41-75-41-184q0-81 24-144q24-63 66-107q43-45 98-68q56-22 117-22q63 0 113 25q49 25 81 59l-73 88q-25-24-53-39q-28-15-65-15q-47 0-85 26q-38 27-60 76q-22 49-22 117q0 69 20 119q20 49 57 75q38 26 88 26q41 0 74-18q32-18 57-45l73 86q-40 47-93 72q-53 24-116 24z
M4974 0v-495h112l10 87h4q27-49 64-74q38-25 76-25q20 0 34 3q14 2 24 7l-23 119q-13-4-25-6q-11-2-27-2q-29 0-60 21q-31 21-52 74v291z
M5573 12q-70 0-127-31q-56-31-89-89q-33-57-33-139q0-80 34-138q33-58 86-90q53-32 112-32q69 0 116 31q46 31 70 84q23 54 23 122q0 18-2 36q-2 17-4 26h-306q5 30 18 51q20 34 52 49q32 15 68 15q30 0 57-9q26-8 53-24l45 83q-37 25-82 40q-46 15-91 15zM5454-299h193q0-46-21-75q-21-28-67-28q-27 0-52 15q-25 15-41 49q-8 17-12 39z
M5947 0l-126-495h136l52 238q6 36 11 73q6 36 12 73h4q7-37 14-73q7-37 16-73l58-238h120l59 238q9 36 17 73q7 36 14 73h4q7-37 12-73q5-37 12-73l51-238h127l-121 495h-161l-49-208q-7-35-13-70q-7-35-14-75h-4q-7 40-13 75q-6 35-14 70l-47 208z`

/**
 * The scene is laid out on 440 by 120 and shrunk to fit: 440 × .91 is 400.4 and 120 × .917 is
 * 110.04, so it just covers the picture without a gap at the edges. The lettering has its baseline
 * at y 0 and rises into negative numbers, hence the shift down to 73. Its last letter ends at
 * 6540, which is 112 + 6540 × .04, or about 374, and so stays left of the circle at 398. A longer
 * name needs a smaller scale.
 */
export const logo = () =>
  svg(
    400,
    110,
    `<g transform="scale(.91 .917)"><rect width="440" height="120" fill="#1f7a6c"/><circle cx="398" cy="26" r="13" fill="#f6e8b8" opacity=".85"/>
    <path d="M0 66q70-36 150-12t110 4 90-14 90 12v64H0Z" fill="#196559"/><path d="M0 94h440v26H0Z" fill="#11493f"/>
    <path d="M394 90h34l-5 7h-24Zm5-5h19l4 5h-23Zm5-5h5v5h-5Z" fill="#dfeee6"/>
    <path d="M0 108q28-7 55 0t55 0 55 0 55 0 55 0 55 0 55 0 55 0v12H0Z" fill="#0d3a32"/>
    <g transform="translate(30 20) scale(1.2)">${beam}</g>
    <path transform="translate(112 73) scale(.04)" fill="#fff" d="${letters}"/></g>`,
  )

/**
 * The name becomes part of the markup, so `&` and `<` have to be escaped or the picture would not
 * parse. SVG text does not wrap: the name starts at 40 and has 110 units before it runs out of the
 * badge. The rectangle has no fill of its own and is therefore black.
 */
export const storeBadge = (name: string) =>
  svg(
    150,
    44,
    `<rect width="150" height="44" rx="7"/><path d="m14 12 16 10-16 10Z" fill="#fff"/>
    <text x="40" y="28" font-size="17" fill="#fff">${escapeHtml(name)}</text>`,
  )

/**
 * Pairs of sky and sea, one for each cover. The covers move their sun 40 to the right from one
 * pair to the next, from 56 to 256 with these six. A seventh would have it at 296 with a radius of
 * 28, which reaches 324 and is cut off at the edge of 320.
 */
const skies = [
  ['#a9dbe8', '#33808e'],
  ['#f6cfa4', '#3a6b86'],
  ['#31446b', '#16233f'],
  ['#f3b9b0', '#54628f'],
  ['#ccd6da', '#5d747f'],
  ['#bfe5d6', '#2f8577'],
]
/**
 * The hull goes down to y 248, below the place where the covers and banners begin their water.
 * They paint the water afterwards, so that the ship lies in it and doesn't stand on it. The colour
 * is used twice, for the hull and for the stripe on the white decks; banners pass their sea colour
 * to keep to two tones.
 */
const ship = (hull = '#1f7a6c') => `<path d="M30 196h258l-32 52H60Z" fill="${hull}"/>
  <path d="M70 158h150l24 38H70Zm18-32h96l20 32H88Z" fill="#fff"/><path d="M84 172h128v8H84Z" fill="${hull}"/>
  <path d="M106 92h28v34h-28Z" fill="#f2a93b"/>`
/**
 * Its foot is at y 250. In a banner that becomes 16 + 250 × .6 = 166, right on the small hill
 * whose top is at about 164, so the two have to be moved together.
 */
const lighthouse = `<path d="M134 250 146 96h36l12 154Z" fill="#fff"/><path d="m143 140 42 0 3 34h-48Zm-5 68h53l3 34h-59Z" fill="#b4441f"/>
  <path d="M146 72h36v24h-36Z" fill="#f2a93b"/><path d="m140 72 24-22 24 22Z" fill="#b4441f"/>`

/** Pictures for the tops of posts: what one sees at sea, at each time of the day. */
export const covers = () =>
  skies.map(([sky, sea], index) =>
    svg(
      320,
      320,
      `<rect width="320" height="320" fill="${sky}"/><circle cx="${56 + index * 40}" cy="64" r="28" fill="#fff8dc"/>
      ${index % 2 ? lighthouse : ship()}
      <path d="M0 236q40-20 80 0t80 0 80 0 80 0v84H0Z" fill="${sea}"/>`,
    ),
  )

/** Dims a wide picture on dark pages. */
const dusk = `<style>.dusk { display: none } @media (prefers-color-scheme: dark) { .dusk { display: inline } }</style>
  <path class="dusk" d="M0 0h1200v260H0Z" fill="#0b1820" opacity=".12"/>`

/** For the tops of rooms: the same coast in two colours. What matters stays clear of the title and of each crop. */
const banner = (sky: string, sea: string) =>
  svg(
    1200,
    260,
    `<rect width="1200" height="260" fill="${sky}"/>
    <g fill="#fff"><circle cx="590" cy="120" r="88" opacity=".2"/><circle cx="590" cy="120" r="46" opacity=".7"/></g>
    <g fill="${sea}"><path d="M0 128q130-60 260 0t260 24 300-24 380-10v142H0Z" opacity=".22"/>
    <path d="M0 168q90-50 190-22t230 30 280 6 500-34v112H0Z" opacity=".4"/>
    <path d="M780 196q40-34 90-32t100 32Z"/></g>
    <g transform="translate(778 16) scale(.6)">${lighthouse}</g>
    <g transform="translate(625 92) scale(.44)">${ship(sea)}</g>
    <path d="M0 194h1200v66H0Z" fill="${sea}"/>
    <path d="M0 224q50-12 100 0t100 0 100 0 100 0 100 0 100 0 100 0 100 0 100 0 100 0 100 0 100 0v36H0Z" opacity=".14"/>
    ${dusk}`,
  )
/**
 * These are strings made once, when the module loads, while covers and backgrounds are drawn anew
 * on each call. For that reason `ship`, `lighthouse`, `dusk` and `banner` have to be declared
 * further up: as constants they can't be read before their own line has run.
 */
export const banners = {
  morning: banner('#bfe5d6', '#2f8577'),
  noon: banner('#bdd2ec', '#2f5d9b'),
  evening: banner('#f6cfa4', '#3a6b86'),
  dusk: banner('#f3c3b0', '#54628f'),
}

/**
 * The point given is the foot of the mast, so the sails rise above it and the hull hangs below, by
 * 74 and 22 units times the size. A boat at y 152 with size .95 thus reaches from about 82 to 173
 * and dips below the waterline at 148. Backgrounds draw their boats after `dusk`, which leaves
 * them bright on dark pages, whereas a banner is dimmed as a whole.
 */
const sail = (x: number, y: number, size: number) =>
  `<g transform="translate(${x} ${y}) scale(${size})"><path d="M-3-60V0h-34Z" fill="#fff"/><path d="M3-74 40 0H3Z" fill="#fff" opacity=".8"/>
  <path d="M-34 6h72l-12 16h-48Z" fill="#b4441f"/></g>`

/** For the tops of profiles: boats on the same coast, once for each member's liking. They sail clear of portrait, name and button. */
export const backgrounds = () =>
  [
    ['#bdd2ec', '#3f74a8', '#fff'],
    ['#f6cfa4', '#a35d4b', '#fff3d6'],
    ['#31446b', '#1d2c4d', '#f6e8b8'],
    ['#bfe5d6', '#2f8577', '#fff8dc'],
  ].map(([sky, sea, sun], index) =>
    svg(
      1200,
      260,
      `<rect width="1200" height="260" fill="${sky}"/>
      <g fill="${sea}"><path d="M0 116q150-80 330-26t360 6 510-26v190H0Z" opacity=".3"/>
      <path d="M0 136q200-36 420-10t780-20v154H0Z" opacity=".5"/><path d="M0 148h1200v112H0Z"/></g>
      ${dusk}<circle cx="760" cy="54" r="34" fill="${sun}"/>
      ${sail(500 + 50 * index, 152, 0.95)}${sail(640 + 50 * index, 144, 0.5)}${sail(index % 2 ? 440 : 850, 148, 0.7)}
      <path d="M0 204q50-12 100 0t100 0 100 0 100 0 100 0 100 0 100 0 100 0 100 0 100 0 100 0 100 0v56H0Z" opacity=".14"/>`,
    ),
  )

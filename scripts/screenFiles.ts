import { relative } from 'node:path'
import { build, type Plugin, type Rolldown } from 'vite'

/** What is loaded for the first screens, each list with all that its modules import at once. */
const entry = ['app/main.tsx']
const start = ['app/Root/Root.tsx']
const signIn = [...start, 'app/_views/LoginView/index.ts', 'app/_views/LoginView/forms/LoginForm/index.ts']
const home = [
  ...start,
  'app/Root/App.tsx',
  'app/_components/Modals/extendedModalMap.ts',
  ...['SidebarNavigator.tsx', 'HeaderNav/index.ts', 'Sidebar/index.ts'].map((name) => `app/navigation/${name}`),
  'app/_views/HomeView/index.ts',
  'kits/icons/SvgIconPreview.ts', // the menu's icons
]

/** Sent while the rest of home still comes. */
const questions = ['app/Root/askFirst.ts']

/** Home shows a post beside its list, and so do most screens. */
const post = [...home, 'app/_views/PostViews/PostDetails/OpenPost.tsx']

/** A text, and a home page that is composed of texts, among others. */
const text = [...home, 'app/_components/HTMLContent/WebParsedContent.tsx']
const homePage = [...text, 'app/plugins/HomePage/HomePage.tsx']

/** Characters of a file that costs more to ask for than to load with others. */
const SMALL = 2000

/** The modules that come with these, as far as a build keeps them. */
function modulesWith(modules: string[], chunks: Rolldown.OutputChunk[]) {
  const nameOf = (id: string) => relative(process.cwd(), id)
  const found = new Set<Rolldown.OutputChunk>()
  const add = (chunk?: Rolldown.OutputChunk) => {
    if (!chunk || found.has(chunk)) return
    found.add(chunk)
    for (const file of chunk.imports) add(chunks.find(({ fileName }) => fileName === file))
  }
  for (const module of modules) add(chunks.find(({ moduleIds }) => moduleIds.some((id) => nameOf(id) === module)))
  return new Set([...found].flatMap(({ moduleIds }) => moduleIds))
}

/**
 * What every member loads comes in two files: `start` for the sign-in and `home` for what follows. The bundler by itself
 * makes a file of all modules that the same screens need: for the first screens more than a hundred small ones, which
 * take longer and compress worse. Which modules they are, a first build tells. What shows a text is one file more; of what
 * an open post needs, all small files come in one, and so they do for a composed home page.
 *
 * Nearly all of their functions run at once. Chromium reads them with the file where its first line says so, not one by one
 * as they are called.
 */
export const screenFiles = (): Plugin => ({
  name: 'screen-files',
  apply: 'build',
  async config(_, { mode }) {
    if (process.env.SCREEN_FILES) return // in the first build
    process.env.SCREEN_FILES = 'first build'
    const result = await build({ mode, logLevel: 'silent', build: { write: false } })
    delete process.env.SCREEN_FILES
    const files = [result].flat().flatMap((bundle) => ('output' in bundle ? bundle.output : []))
    const chunks = files.filter((file) => file.type === 'chunk')
    const of = (modules: string[]) => modulesWith(modules, chunks)
    const small = new Set(chunks.filter(({ code }) => code.length < SMALL).flatMap(({ moduleIds }) => moduleIds))
    const [first, forSignIn, asked, forHome] = [of(entry), of(signIn), of(questions), of(home)]
    const [forText, forHomePage, forPost] = [of(text), of(homePage), of(post)]
    // The entry comes apart: it sets up the page before the rest runs, and says so when the rest doesn't come.
    const groups = [
      { name: 'entry', test: (id: string) => first.has(id) },
      // also what only an open post shares with the sign-in: from the file of posts it would bring all of home there
      { name: 'start', test: (id: string) => forPost.has(id) && forSignIn.has(id) },
      { name: 'questions', test: (id: string) => asked.has(id) },
      { name: 'home', test: (id: string) => forHome.has(id) },
      { name: 'text', test: (id: string) => forText.has(id) },
      { name: 'post', test: (id: string) => forPost.has(id) && small.has(id) },
      { name: 'homePage', test: (id: string) => forHomePage.has(id) && small.has(id) },
    ].map((group, at) => ({ ...group, priority: 10 - at })) // the first that fits gets a module
    return { build: { rolldownOptions: { output: { codeSplitting: { groups } } } } }
  },
  generateBundle: {
    order: 'post', // it counts only at the very beginning of a file
    handler(_, bundle) {
      for (const file of Object.values(bundle))
        if (file.type === 'chunk' && (file.isEntry || ['start', 'home'].includes(file.name)))
          file.code = `//# allFunctionsCalledOnLoad\n${file.code}`
    },
  },
})

import { type ChildProcess, fork } from 'node:child_process'
import { once } from 'node:events'
import { join } from 'node:path'

/** Runs a peer in a process of its own, since it brings libraries that do not go together with the client's. */
export async function startPeer(name: 'appSync' | 'olderSubprotocol') {
  const start = async (...port: string[]): Promise<[ChildProcess, number]> => {
    const child = fork(join(import.meta.dirname, `servers/${name}.js`), port, { execArgv: [], silent: true })
    const [message] = await Promise.race([
      once(child, 'message'),
      once(child, 'exit').then(() => Promise.reject(new Error(`The peer ${name} did not start`))),
    ])
    return [child, message]
  }
  let [child, port] = await start()
  const stop = async () => {
    child.kill('SIGKILL') // a frozen one would hear nothing else
    await once(child, 'exit')
  }
  return {
    url: `http://127.0.0.1:${port}`,
    stop,
    /** Its connections stay open, but nothing comes from them any more. */
    freeze: () => child.kill('SIGSTOP'),
    thaw: () => child.kill('SIGCONT'),
    async restart() {
      await stop()
      ;[child] = await start(String(port))
    },
  }
}

import { withMainActivity, type ConfigPlugin } from 'expo/config-plugins'
import { replaceInTemplate } from './replaceInTemplate'

const IMPORT = 'import android.os.Build\n'
const CLASS = 'class MainActivity : ReactActivity() {\n'
const START = 'super.onCreate(null)'

/** React Native gives the activity's own intent as the launch link, so that must be the newest. */
const TAKE_NEW_LINK = `  override fun onNewIntent(intent: Intent) {
    super.onNewIntent(intent)
    setIntent(intent)
  }

`

/** The extras stay, for push notifications. */
const FORGET_OLD_LINK = `val isFromRecents = (intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0
    if (savedInstanceState != null || isFromRecents) intent.data = null
    `

/**
 * Makes a link act once for each time that the customer opens it. An activity that Android has ended starts again
 * with its first link; a link that woke it comes only after that.
 *
 * Apply this after Adyen's plugin: the last one applied runs first, and Adyen's extends the `onNewIntent` that it
 * finds.
 */
export const withLatestLink: ConfigPlugin = (config) =>
  withMainActivity(config, (mod) => {
    const edits: [anchor: string, replacement: string][] = [
      [IMPORT, `import android.content.Intent\n${IMPORT}`],
      [CLASS, CLASS + TAKE_NEW_LINK],
      [START, FORGET_OLD_LINK + START],
    ]
    mod.modResults.contents = edits.reduce(
      (text, edit) => replaceInTemplate(text, ...edit),
      mod.modResults.contents,
    )
    return mod
  })

package vantaros.intents

import android.content.Intent
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

private val PRIVATE_SCHEMES = setOf("file", "content", "javascript", "data")

class IntentLauncherModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("IntentLauncher")

    AsyncFunction("open") { address: String ->
      runCatching { open(address) }.getOrDefault(false)
    }
  }

  /** Any page may write the address, so it reaches only what has offered itself to browsers. */
  private fun open(address: String): Boolean {
    val activity = appContext.currentActivity ?: return false
    val intent = Intent.parseUri(address, Intent.URI_INTENT_SCHEME).apply {
      addCategory(Intent.CATEGORY_BROWSABLE)
      component = null
      selector = null
      // This also drops any flag that would grant access to the app's files.
      flags = Intent.FLAG_ACTIVITY_NEW_TASK
    }
    if (intent.scheme.orEmpty().lowercase() in PRIVATE_SCHEMES) return false

    activity.startActivity(intent)
    return true
  }
}

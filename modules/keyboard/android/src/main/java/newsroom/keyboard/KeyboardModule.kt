package newsroom.keyboard

import android.os.Build
import android.view.View
import android.view.ViewTreeObserver
import android.view.WindowInsets
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** Sends an event with the height of the keyboard whenever it changes. */
class KeyboardModule : Module() {
  private val window: View?
    get() = appContext.currentActivity?.window?.decorView
  private var sent = 0.0
  private val listener = ViewTreeObserver.OnPreDrawListener {
    // On Android 10 and older, React Native reports the height itself.
    if (Build.VERSION.SDK_INT >= Build.VERSION_CODES.R) window?.let { report(it) }
    true
  }

  override fun definition() = ModuleDefinition {
    Name("KeyboardHeight")
    Events("change")
    OnStartObserving {
      window?.let { it.post { it.viewTreeObserver.addOnPreDrawListener(listener) } }
    }
    OnStopObserving {
      window?.let { it.post { it.viewTreeObserver.removeOnPreDrawListener(listener) } }
    }
  }

  private fun report(view: View) {
    val covered = view.rootWindowInsets?.getInsets(WindowInsets.Type.ime())?.bottom ?: 0
    val height = covered / view.resources.displayMetrics.density.toDouble()
    if (height == sent) return
    sent = height
    sendEvent("change", mapOf("height" to height))
  }
}

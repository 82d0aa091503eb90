package newsroom.keyboard

import android.os.Build
import android.view.View
import android.view.ViewTreeObserver
import android.view.WindowInsets
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** Tells how much of the window the keyboard covers, each time that this changes. */
class KeyboardModule : Module() {
  private val window: View?
    get() = appContext.currentActivity?.window?.decorView
  private var told = 0.0
  private val look = ViewTreeObserver.OnPreDrawListener {
    // Below Android 11 React Native tells it by itself.
    if (Build.VERSION.SDK_INT >= Build.VERSION_CODES.R) window?.let { tell(it) }
    true
  }

  override fun definition() = ModuleDefinition {
    Name("KeyboardHeight")
    Events("change")
    OnStartObserving {
      window?.let { it.post { it.viewTreeObserver.addOnPreDrawListener(look) } }
    }
    OnStopObserving {
      window?.let { it.post { it.viewTreeObserver.removeOnPreDrawListener(look) } }
    }
  }

  private fun tell(view: View) {
    val covered = view.rootWindowInsets?.getInsets(WindowInsets.Type.ime())?.bottom ?: 0
    val height = covered / view.resources.displayMetrics.density.toDouble()
    if (height == told) return
    told = height
    sendEvent("change", mapOf("height" to height))
  }
}

package androidx.core.view

import android.view.View
import android.view.Window

class WindowInsetsControllerCompat(@Suppress("unused") val window: Window, @Suppress("unused") val view: View) {
  var isAppearanceLightNavigationBars = false
}

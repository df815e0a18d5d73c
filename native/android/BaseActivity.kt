package com.vendoro.app

import android.content.Intent
import android.content.res.Configuration
import android.os.Build
import android.os.Bundle
import androidx.core.view.WindowInsetsControllerCompat
import com.facebook.react.ReactActivity

/** What the generated MainActivity builds upon. */
abstract class BaseActivity : ReactActivity() {
  private var hasBeenInFront = false

  /**
   * An activity that Android brings back, or starts from its list of recent apps, holds the link or push of its first start once more.
   */
  protected fun forgetEarlierLink(savedInstanceState: Bundle?) {
    val isFromRecents = intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY != 0
    if (savedInstanceState != null || isFromRecents) intent = Intent()
  }

  /**
   * The link or push that is tapped now comes after the earlier one, before the window is in front. The toolkit drops that, as the
   * script isn't running yet; kept as the activity's own, it is the one that the script asks for.
   */
  override fun onNewIntent(intent: Intent) {
    if (!hasBeenInFront) setIntent(intent)
    super.onNewIntent(intent)
  }

  override fun onResume() {
    super.onResume()
    hasBeenInFront = true
  }

  /** The toolkit chooses the colour of the navigation bar's buttons at the start only. */
  override fun onConfigurationChanged(newConfig: Configuration) {
    super.onConfigurationChanged(newConfig)
    if (Build.VERSION.SDK_INT >= Build.VERSION_CODES.Q) {
      val isDark = newConfig.uiMode and Configuration.UI_MODE_NIGHT_MASK == Configuration.UI_MODE_NIGHT_YES
      WindowInsetsControllerCompat(window, window.decorView).isAppearanceLightNavigationBars = !isDark
    }
  }
}

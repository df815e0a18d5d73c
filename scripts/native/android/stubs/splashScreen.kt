package expo.modules.splashscreen

object SplashScreenManager {
  fun registerOnActivity(@Suppress("unused") activity: android.app.Activity) = Unit
}

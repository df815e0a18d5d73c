package com.facebook.react

import android.app.Application
import android.content.Context

/** Written anew by each build, with the packages of all libraries. */
class PackageList(@Suppress("unused") private val application: Application) {
  val packages = ArrayList<ReactPackage>()
}

object ReactNativeApplicationEntryPoint {
  fun loadReactNative(@Suppress("unused") context: Context) = Unit
}

package com.vendoro.app

import com.facebook.react.ReactPackage
import com.facebook.react.ViewManagerOnDemandReactPackage
import com.facebook.react.bridge.ReactApplicationContext
import com.facebook.react.uimanager.ViewManager

private typealias AnyViewManager = ViewManager<in Nothing, in Nothing>

/** Replaces a view of the toolkit's or of a library's: of two packages that know its name, the toolkit asks the first. */
abstract class ViewPackage(private val name: String, private val createManager: () -> AnyViewManager) :
  ReactPackage, ViewManagerOnDemandReactPackage {
  override fun getViewManagerNames(reactContext: ReactApplicationContext) = listOf(name)

  override fun createViewManager(reactContext: ReactApplicationContext, viewManagerName: String): AnyViewManager? =
    if (viewManagerName == name) createManager() else null

  override fun createViewManagers(reactContext: ReactApplicationContext) = emptyList<AnyViewManager>()
}

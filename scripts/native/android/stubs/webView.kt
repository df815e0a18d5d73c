@file:Suppress("unused", "UNUSED_PARAMETER")

package com.reactnativecommunity.webview

import android.content.Context
import android.os.Message
import android.webkit.GeolocationPermissions
import android.webkit.PermissionRequest
import android.webkit.WebChromeClient
import android.webkit.WebView
import android.widget.FrameLayout
import com.facebook.react.uimanager.ThemedReactContext
import com.facebook.react.uimanager.ViewGroupManager

/** The real one is a WebView, which needs a phone. */
open class RNCWebView(context: ThemedReactContext?) {
  open fun setWebChromeClient(client: WebChromeClient?) = Unit
}

open class RNCWebChromeClient(webView: RNCWebView) : WebChromeClient() {
  /** Once the app itself may use position, camera and microphone, the real one says yes, too. */
  override fun onGeolocationPermissionsShowPrompt(origin: String, callback: GeolocationPermissions.Callback) =
    callback.invoke(origin, true, false)

  override fun onPermissionRequest(request: PermissionRequest) = request.grant(request.resources)

  override fun onCreateWindow(view: WebView, isDialog: Boolean, isUserGesture: Boolean, resultMsg: Message) = true
}

class RNCWebViewWrapper(context: Context, webView: RNCWebView) : FrameLayout(context)

class RNCWebViewManagerImpl(newArch: Boolean = false) {
  fun createViewInstance(context: ThemedReactContext, webView: RNCWebView) = RNCWebViewWrapper(context, webView)

  companion object {
    const val NAME = "RNCWebView"
  }
}

open class RNCWebViewManager : ViewGroupManager<RNCWebViewWrapper>() {
  override fun getName() = RNCWebViewManagerImpl.NAME

  override fun createViewInstance(context: ThemedReactContext): RNCWebViewWrapper = TODO()
}

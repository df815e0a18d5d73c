package com.vendoro.app

import android.os.Message
import android.view.View
import android.webkit.GeolocationPermissions
import android.webkit.PermissionRequest
import android.webkit.WebChromeClient
import android.webkit.WebView
import com.facebook.react.uimanager.ThemedReactContext
import com.reactnativecommunity.webview.RNCWebChromeClient
import com.reactnativecommunity.webview.RNCWebView
import com.reactnativecommunity.webview.RNCWebViewManager
import com.reactnativecommunity.webview.RNCWebViewManagerImpl

/**
 * Once people have let the app use position, camera and microphone, the library would let every web page use them, too, without asking.
 * All else is left to the library's own client.
 */
private open class PageClient(page: RNCWebView, protected val client: RNCWebChromeClient) : RNCWebChromeClient(page) {
  override fun onGeolocationPermissionsShowPrompt(origin: String, callback: GeolocationPermissions.Callback) =
    callback.invoke(origin, false, false)

  override fun onPermissionRequest(request: PermissionRequest) = request.deny()

  override fun getDefaultVideoPoster() = client.defaultVideoPoster

  override fun onCreateWindow(view: WebView, isDialog: Boolean, isUserGesture: Boolean, resultMsg: Message) =
    client.onCreateWindow(view, isDialog, isUserGesture, resultMsg)
}

private class FullScreenPageClient(page: RNCWebView, client: RNCWebChromeClient) : PageClient(page, client) {
  override fun onShowCustomView(view: View?, callback: CustomViewCallback?) = client.onShowCustomView(view, callback)

  override fun onHideCustomView() = client.onHideCustomView()
}

/** Android offers the full screen to a page whose client declares how to show it. */
private fun showsFullScreen(client: WebChromeClient) =
  client.javaClass.declaredMethods.any { it.name == "onShowCustomView" }

fun toDiscreetClient(page: RNCWebView, client: RNCWebChromeClient): RNCWebChromeClient =
  if (showsFullScreen(client)) FullScreenPageClient(page, client) else PageClient(page, client)

private class WebPage(context: ThemedReactContext) : RNCWebView(context) {
  override fun setWebChromeClient(client: WebChromeClient?) =
    super.setWebChromeClient(if (client is RNCWebChromeClient) toDiscreetClient(this, client) else client)
}

private class WebPageManager : RNCWebViewManager() {
  override fun createViewInstance(context: ThemedReactContext) =
    RNCWebViewManagerImpl(true).createViewInstance(context, WebPage(context))
}

class WebPagePackage : ViewPackage(RNCWebViewManagerImpl.NAME, ::WebPageManager)

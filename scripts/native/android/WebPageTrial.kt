import android.net.Uri
import android.view.View
import android.webkit.PermissionRequest
import android.webkit.WebChromeClient
import com.reactnativecommunity.webview.RNCWebChromeClient
import com.reactnativecommunity.webview.RNCWebView
import com.vendoro.app.removeCaptures
import com.vendoro.app.toDiscreetClient
import kotlin.io.path.createTempDirectory

/** Lets a web page ask for position and camera, and play videos on the full screen. */

private class CameraRequest : PermissionRequest() {
  var answer = "none"

  override fun getOrigin(): Uri? = null

  override fun getResources() = arrayOf(RESOURCE_VIDEO_CAPTURE)

  override fun grant(resources: Array<String>) {
    answer = "granted"
  }

  override fun deny() {
    answer = "denied"
  }
}

private val page = RNCWebView(null)
private val shown = mutableListOf<String>()

private val plainClient = object : RNCWebChromeClient(page) {}
private val videoClient =
  object : RNCWebChromeClient(page) {
    override fun onShowCustomView(view: View?, callback: WebChromeClient.CustomViewCallback?) {
      shown += "full screen"
    }

    override fun onHideCustomView() {
      shown += "page"
    }
  }

/** As Android finds out whether a page may be offered the full screen. */
private fun offersFullScreen(client: WebChromeClient): Boolean =
  generateSequence<Class<*>>(client.javaClass) { it.superclass }
    .takeWhile { it != WebChromeClient::class.java }
    .any { owner -> owner.declaredMethods.any { it.name == "onShowCustomView" } }

private fun listLeftCaptures(): Set<String> {
  val folder = createTempDirectory().toFile()
  listOf("image-1.jpg", "video-2.mp4", "other.jpg").forEach { folder.resolve(it).writeText("private") }
  removeCaptures(folder)
  return folder.list().orEmpty().toSet().also { folder.deleteRecursively() }
}

fun main() {
  for ((client, isForVideos) in listOf(plainClient to false, videoClient to true)) {
    val discreet = toDiscreetClient(page, client)
    val request = CameraRequest()
    discreet.onPermissionRequest(request)
    check(request.answer == "denied") { "A page that asks for the camera: ${request.answer}" }
    discreet.onGeolocationPermissionsShowPrompt("https://site.example") { _, isAllowed, _ ->
      check(!isAllowed) { "A page may know where people are" }
    }
    check(offersFullScreen(discreet) == isForVideos) { "The full screen: expected $isForVideos" }
  }
  val videos = toDiscreetClient(page, videoClient)
  videos.onShowCustomView(null, null)
  videos.onHideCustomView()
  check(shown == listOf("full screen", "page")) { "A video's full screen: $shown" }
  check(listLeftCaptures() == setOf("other.jpg")) { "What was photographed for a page outlives the next start" }
  println("Web pages get neither position nor camera, and videos keep their full screen.")
}

package com.vendoro.app

import android.app.Application
import com.facebook.react.modules.network.OkHttpClientProvider
import java.io.File
import kotlin.concurrent.thread

/** What people photograph and film for a web page, passports among it, is left there for good. */
fun removeCaptures(folder: File?) {
  folder?.listFiles { file -> file.name.startsWith("image-") || file.name.startsWith("video-") }?.forEach(File::delete)
}

/** What the generated MainApplication builds upon. */
abstract class BaseApplication : Application() {
  override fun onCreate() {
    super.onCreate()
    OkHttpClientProvider.setOkHttpClientFactory(::createHttpClient)
    // Asked for the first of these folders alone, Android 7 ends an app that starts before the shared storage is there.
    thread { getExternalFilesDirs(null).forEach(::removeCaptures) }
  }
}

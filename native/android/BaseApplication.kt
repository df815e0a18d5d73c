package com.vendoro.app

import android.app.Application
import com.facebook.react.modules.network.OkHttpClientProvider

/** What the generated MainApplication builds upon. */
abstract class BaseApplication : Application() {
  override fun onCreate() {
    super.onCreate()
    OkHttpClientProvider.setOkHttpClientFactory(::createHttpClient)
  }
}

package com.vendoro.app

import com.facebook.react.modules.network.OkHttpClientProvider
import java.util.concurrent.TimeUnit
import okhttp3.Interceptor
import okhttp3.OkHttpClient
import okhttp3.Request
import okhttp3.RequestBody
import okhttp3.Response
import okhttp3.internal.http2.ErrorCode
import okhttp3.internal.http2.StreamResetException
import okio.BufferedSink

/** In seconds: less than the app's own 30, so that a dead connection is noticed, and more than the chat's polls of some 25. */
private const val PATIENCE = 28
private const val UPLOAD_PATIENCE = 120

/** The toolkit's client waits for ever, keeps dead connections and sends again whatever got no answer, purchases, too. */
fun createHttpClient(): OkHttpClient =
  OkHttpClientProvider.createClientBuilder()
    .connectTimeout(10, TimeUnit.SECONDS)
    .addInterceptor(::send)
    .build()

private fun send(chain: Interceptor.Chain): Response {
  val request = chain.request()
  val body = request.body
  return when {
    mayStaySilent(request) -> chain.proceed(request)
    body != null && isUpload(body) -> chain.withReadTimeout(UPLOAD_PATIENCE, TimeUnit.SECONDS).proceed(request)
    else -> {
      val patient = chain.withReadTimeout(PATIENCE, TimeUnit.SECONDS)
      if (body == null || isSearch(body)) patient.proceed(request) else sendOnce(patient, request, body)
    }
  }
}

/** The chat's socket, and in development the bundler at its first start. */
private fun mayStaySilent(request: Request): Boolean =
  request.header("Upgrade") != null || request.header("Accept") == "multipart/mixed"

/** Photos, and the parts of a chat's files, which have no type. */
private fun isUpload(body: RequestBody): Boolean =
  body.contentType()?.let { it.type == "image" } ?: (body.contentLength() > 0)

private fun isSearch(body: RequestBody): Boolean = body.contentType()?.subtype == "x-ndjson"

private fun sendOnce(chain: Interceptor.Chain, request: Request, body: RequestBody): Response {
  val once = request.newBuilder().method(request.method, OneShotBody(body)).build()
  return try {
    chain.proceed(once)
  } catch (error: StreamResetException) {
    // Only what the server refused unread may go out again.
    if (error.errorCode != ErrorCode.REFUSED_STREAM) throw error
    chain.proceed(once)
  }
}

private class OneShotBody(private val body: RequestBody) : RequestBody() {
  override fun contentType() = body.contentType()

  override fun contentLength() = body.contentLength()

  override fun writeTo(sink: BufferedSink) = body.writeTo(sink)

  override fun isOneShot() = true
}

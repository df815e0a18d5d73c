package com.vendoro.pictures

import android.graphics.Bitmap
import android.graphics.Canvas
import android.graphics.Color
import android.graphics.PorterDuff
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import expo.modules.kotlin.sharedobjects.SharedRef

class PicturesModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("Pictures")

    AsyncFunction("layOnWhite") { picture: SharedRef<Bitmap> ->
      if (picture.ref.hasAlpha()) SharedRef(layOnWhite(picture.ref), runtime) else picture
    }
  }

  private fun layOnWhite(picture: Bitmap): Bitmap =
    picture.copy(Bitmap.Config.ARGB_8888, true).also {
      Canvas(it).drawColor(Color.WHITE, PorterDuff.Mode.DST_OVER)
    }
}

package expo.modules.kotlin.sharedobjects

import expo.modules.kotlin.runtime.Runtime

open class SharedRef<RefType>(val ref: RefType, @Suppress("unused") val runtime: Runtime?)

@file:Suppress("unused", "UNUSED_PARAMETER")

package expo.modules.kotlin.modules

import expo.modules.kotlin.runtime.Runtime

class ModuleDefinitionData

class ModuleDefinitionBuilder {
  fun Name(name: String) = Unit

  inline fun <reified R, reified P0> AsyncFunction(name: String, crossinline body: (p0: P0) -> R) = Unit
}

abstract class Module {
  val runtime: Runtime
    get() = TODO()

  abstract fun definition(): ModuleDefinitionData
}

inline fun Module.ModuleDefinition(crossinline block: ModuleDefinitionBuilder.() -> Unit) = ModuleDefinitionData()

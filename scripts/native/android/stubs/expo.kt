@file:Suppress("unused", "UNUSED_PARAMETER")

package expo.modules

import android.app.Application
import android.content.Context
import android.content.res.Configuration
import com.facebook.react.ReactActivity
import com.facebook.react.ReactActivityDelegate
import com.facebook.react.ReactHost
import com.facebook.react.ReactPackage

object ApplicationLifecycleDispatcher {
  fun onApplicationCreate(application: Application) = Unit

  fun onConfigurationChanged(application: Application, newConfig: Configuration) = Unit
}

object ExpoReactHostFactory {
  fun getDefaultReactHost(context: Context, packageList: List<ReactPackage>): ReactHost = TODO()
}

class ReactActivityDelegateWrapper(activity: ReactActivity, isNew: Boolean, delegate: ReactActivityDelegate) :
  ReactActivityDelegate(activity, null)

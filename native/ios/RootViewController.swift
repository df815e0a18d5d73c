internal import Expo
import UIKit

/// An iPhone asks the screens of the navigator how to show its status bar, and they know nothing of the app's calls of StatusBar. The
/// window's root does, so it answers for them.
class RootViewController: ExpoRootViewController {
  override var childForStatusBarStyle: UIViewController? { nil }
  override var childForStatusBarHidden: UIViewController? { nil }
}

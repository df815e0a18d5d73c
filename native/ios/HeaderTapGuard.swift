import UIKit

/// From iOS 27 on, a tap at the height of a header scrolls the page to its top. The system's recognizer knows nothing of the toolkit's
/// buttons there, so it has to wait for this one to fail. Taps on the status bar and below headers are none of its business.
class HeaderTapGuard: UITapGestureRecognizer, UIGestureRecognizerDelegate {
  private let headerHeight: CGFloat = 100

  override init(target: Any?, action: Selector?) {
    super.init(target: target, action: action)
    // Else the toolkit would cancel each press.
    cancelsTouchesInView = false
    delegate = self
  }

  func gestureRecognizer(_ gestureRecognizer: UIGestureRecognizer, shouldReceive touch: UITouch) -> Bool {
    let height = touch.location(in: view).y - (view?.safeAreaInsets.top ?? 0)
    return height > 0 && height < headerHeight
  }

  func gestureRecognizer(
    _ gestureRecognizer: UIGestureRecognizer,
    shouldRecognizeSimultaneouslyWith otherGestureRecognizer: UIGestureRecognizer
  ) -> Bool {
    true
  }

  func gestureRecognizer(
    _ gestureRecognizer: UIGestureRecognizer,
    shouldBeRequiredToFailBy otherGestureRecognizer: UIGestureRecognizer
  ) -> Bool {
    guard let view, otherGestureRecognizer is UITapGestureRecognizer else { return false }
    return otherGestureRecognizer.view?.isDescendant(of: view) != true
  }
}

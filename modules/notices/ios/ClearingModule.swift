import ExpoModulesCore
import UserNotifications

public class ClearingModule: Module {
  public func definition() -> ModuleDefinition {
    Name("jpushiOS")
    AsyncFunction("clear\u{8}Notification") { () async throws in
      let center = UNUserNotificationCenter.current()
      center.removeAllDeliveredNotifications()
      try await center.setBadgeCount(0)
    }
  }
}

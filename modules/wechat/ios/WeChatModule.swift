import ExpoModulesCore
import WechatOpenSDK

public class WeChatModule: Module {
  public func definition() -> ModuleDefinition {
    Name("WeChat")
    AsyncFunction("registerApp") { (appId: String, universalLink: String) -> Bool in
      WXApi.registerApp(appId, universalLink: universalLink)
    }.runOnQueue(.main)
  }
}

Pod::Spec.new do |s|
  s.name = 'WeChat'
  s.version = '1.0.0'
  s.summary = 'Registers the app with WeChat'
  s.author = 'Newsroom'
  s.homepage = 'https://app.example.invalid'
  s.platforms = { :ios => '16.4' }
  s.source = { :git => '' }
  s.swift_version = '5.9'
  s.static_framework = true
  s.pod_target_xcconfig = { 'DEFINES_MODULE' => 'YES' }
  s.dependency 'ExpoModulesCore'
  s.dependency 'WechatOpenSDK-XCFramework', '~> 2.0.5'
  s.source_files = '*.swift'
end

Pod::Spec.new do |s|
  s.name = 'Notices'
  s.version = '1.0.0'
  s.summary = 'Asks whether the app may show notices'
  s.author = 'Newsroom'
  s.homepage = 'https://app.example.invalid'
  s.platforms = { :ios => '16.4' }
  s.source = { :git => '' }
  s.swift_version = '5.9'
  s.static_framework = true
  s.pod_target_xcconfig = { 'DEFINES_MODULE' => 'YES' }
  s.dependency 'ExpoModulesCore'
  s.source_files = '*.swift'
end

namespace HVPlugins;

/// What the player reads when he is asked for his location.
public record struct LocationPopupParams(string permissionDisabledTitle, string permissionDisabledMsg,
    string serviceDisabledTitle, string serviceDisabledMsg, string appSettingsEducationalMsg, string appSettingText,
    string settingsText, string cancelText, string okText);

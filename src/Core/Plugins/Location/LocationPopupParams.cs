namespace HVPlugins;

/// <summary>What players read when they are asked for their location.</summary>
public record struct LocationPopupParams(string permissionDisabledTitle, string permissionDisabledMsg,
    string serviceDisabledTitle, string serviceDisabledMsg, string appSettingsEducationalMsg, string appSettingText,
    string settingsText, string cancelText, string okText);

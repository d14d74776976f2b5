namespace HVPlugins;

/// <summary>What players read when they are asked for their location: only <paramref name="permissionDisabledMsg"/>. Nothing reads the other texts.</summary>
public record struct LocationPopupParams(string permissionDisabledTitle, string permissionDisabledMsg,
    string serviceDisabledTitle, string serviceDisabledMsg, string appSettingsEducationalMsg, string appSettingText,
    string settingsText, string cancelText, string okText);

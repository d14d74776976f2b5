namespace Kestrova;

/// <summary>Nothing in the game uses this. On panels that write their texts themselves: they do it again when the language changes.</summary>
public abstract class Q_LocalizationPanel : Component
{
    protected override void OnCreated() => Listen(MessageManagerScript.RefreshLocalizationList, SetTextToLanguage);

    public abstract void SetTextToLanguage();
}

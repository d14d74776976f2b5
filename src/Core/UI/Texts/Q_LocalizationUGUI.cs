namespace Kestrova;

/// <summary>
/// Nothing in the game uses this. Translates the texts below it. The key is the name of a text's object; a text without a translation keeps its
/// words.
/// </summary>
public sealed class Q_LocalizationUGUI : Q_LocalizationPanel
{
    protected override void OnCreated()
    {
        base.OnCreated();
        SetTextToLanguage();
    }

    public override void SetTextToLanguage()
    {
        if (Game.Current.Canvases.Language is "ru" or "ar")
            return;

        foreach (var text in Owner.GetAllBelow<Text>(inactiveToo: true))
            text.Value = LocalizationPlatform.GetTranslatedText(text.Owner.Name, text.Value);
    }
}

namespace Kestrova.Tests;

/// <summary>Finds texts on the screen that players can't read: words that are cut or broken, and keys without a text.</summary>
static class Unreadable
{
    public static string[] Words => [.. Scene.GetAll<Text>().Select(text => (text.ShownText, text.Block))
        .Concat(Scene.GetAll<Button>().Where(button => button.Label != "").Select(button => (button.ShownText, button.Block)))
        .Where(shown => shown.Block.IsCut || shown.Block.BreaksWord || shown.ShownText.StartsWith(']'))   // a key without a text shows as "]key["
        .Select(shown => $"{LocalizationPlatform.GetCurrentLanguage()}: {shown.ShownText}")];
}

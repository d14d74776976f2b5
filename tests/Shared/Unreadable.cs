namespace Kestrova;

/// <summary>Finds texts on the screen that players can't read: words that are cut or broken, and keys without a text.</summary>
static class Unreadable
{
    public static string[] Words => [.. Scene.GetAll<Text>().Select(text => (text.Shown, text.Block))
        .Concat(Scene.GetAll<Button>().Where(button => button.Label != "").Select(button => (button.Shown, button.Block)))
        .Where(it => it.Block.IsCut || it.Block.BreaksWord || it.Shown.StartsWith(']'))
        .Select(it => $"{LocalizationPlatform.GetCurrentLanguage()}: {it.Shown}")];
}

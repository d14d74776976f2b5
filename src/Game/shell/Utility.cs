using System.Globalization;

namespace Kestrova;

/// Small helpers that many parts of the game share.
public static partial class Utility
{
    /// Draws an index by weight. The weights are percent; when they stay below 100 together, all get an equal share of
    /// the rest.
    public static int GetProbabiltyIndex(IReadOnlyList<float> weights, float total)
    {
        var rest = MathF.Max(0, 100 - total) / weights.Count;
        var drawn = Game.Current.Random.NextSingle() * 100;
        for (var i = 0; i < weights.Count; i++)
        {
            drawn -= weights[i] + rest;
            if (drawn < 0)
                return i;
        }
        return 0;
    }

    /// Calls something later, unless the component is gone by then.
    public static void Invoke(Component on, Action action, float delay)
    {
        on.StartTask(Wait());

        Steps Wait()
        {
            yield return Engine.Wait.Seconds(delay);
            action();
        }
    }

    public static string GetEnglishText(string key) => LocalizationPlatform.GetEnglishText(key);

    public static string WeaponGroupTypeName(WeaponStaticData.WeaponType type) =>
        type is > WeaponStaticData.WeaponType.None and < WeaponStaticData.WeaponType.Count
            ? LocalizationPlatform.GetTranslatedText($"Label_{type}")
            : "";

    /// "hELLO wORLD" becomes "Hello World".
    public static string FirstLetterUpperCase(string? text) =>
        CultureInfo.InvariantCulture.TextInfo.ToTitleCase((text ?? "").ToLowerInvariant());

    /// By the last look at the network, without a new one.
    public static bool CheckInternetConnectionWithOutHittingURL() => HVInternetConnection.IsInternetConnected;

    public static void ShiftX(SceneObject o, float offset) => o.LocalPosition += new Vector3(offset, 0, 0);

    public static void DestroyTransformChild(SceneObject parent)
    {
        foreach (var child in parent.Children.Reverse().ToArray())
            child.Destroy();
    }

    /// Moves a mark of choice to what is chosen now.
    public static void OnChangeSelectionParent(SceneObject parent, SceneObject mark, bool first)
    {
        mark.SetParent(parent, keepPlace: false);
        mark.LocalPosition = Vector3.Zero;
        mark.Active = true;
        if (first)
            mark.MoveToFront();
        else
            mark.MoveToEnd();
    }

    /// For developers: silent unless the game's log is switched on.
    public static void DebugLogError(string message)
    {
        if (HVGameVariable.Instance.ISDebugLog)
            Game.Current.Log.Error(message);
    }
}

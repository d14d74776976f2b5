namespace Kestrova;

/// What a wait between two scenes shows: a picture, and something worth knowing.
public sealed class LoadingBackgrounds
{
    /// None means the place that is flown to.
    public string spriteName = "";

    public string titleKey = "", bodyKey = "";

    /// The shipped ones; each stands at the place that the loading screen knows.
    public static List<LoadingBackgrounds> All =>
        HVJsonHelper.Deserialize<List<LoadingBackgrounds>>(Resources.Text("loading.json")) ?? [];
}

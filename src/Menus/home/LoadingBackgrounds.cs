namespace Kestrova;

/// What a wait between two scenes shows: a picture, and something worth knowing.
public sealed class LoadingBackgrounds
{
    /// None means the place that is flown to.
    public string spriteName = "";

    public string titleKey = "", bodyKey = "";

    /// Stands in the text.
    public string name = "";

    /// The class of weapon that it is about; it isn't shown to players who carry none.
    public string weapon = "";

    public bool IsOfUse => weapon == "" || PersistentDataManager.playerData != null
        && FlightHints.Weapons.Exists(carried => $"{carried.type}" == weapon);

    /// The shipped ones; each stands at the place that the loading screen knows.
    public static List<LoadingBackgrounds> All =>
        HVJsonHelper.Deserialize<List<LoadingBackgrounds>>(Resources.Text("loading.json")) ?? [];
}

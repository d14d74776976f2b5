namespace Kestrova;

/// <summary>What a wait between two scenes shows: a picture, and something worth knowing.</summary>
public sealed class LoadingBackgrounds
{
    /// <summary>None means the place that is flown to.</summary>
    public string spriteName = "";

    public string titleKey = "";
    public string bodyKey = "";

    /// <summary>Stands in the text.</summary>
    public string name = "";

    /// <summary>The class of weapon that it is about; it isn't shown to players who carry none.</summary>
    public string weapon = "";

    public bool IsOfUse => weapon == "" || (PersistentDataManager.playerData != null
        && FlightHints.Weapons.Exists(carried => $"{carried.type}" == weapon));

    /// <summary>The shipped ones; each stands at the place that the loading screen knows.</summary>
    public static List<LoadingBackgrounds> All =>
        HVJsonHelper.Deserialize<List<LoadingBackgrounds>>(Resources.Text("loading.json")) ?? [];
}

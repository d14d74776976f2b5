namespace Kestrova;

/// <summary>Shows what a player needs for matches, and sells what is missing.</summary>
[InitializedAtStart]
public sealed class D_Panel_PVPEventCriteriaPopup : Q_Panel
{
    public const string Name = "PVPEvenCriteriaPopup_UGUI";

    static readonly Popup<PVPFightData> popup = new(Name, (o, rules) =>
    {
        var dialog = o.Add<D_Panel_PVPEventCriteriaPopup>();
        var drones = rules.m_RequiredownRudidList.Select(drone => StaticDataFinder.GetRudid($"{drone}")).OfType<GearStaticData>();
        var weapons = rules.m_RequiredOwnWeaponList.Select(weapon => StaticDataFinder.GetWeapon($"{weapon}")).OfType<GearStaticData>();
        new RequiredGear([.. drones, .. weapons]).Build(o, "Entry_Criteria_Label", dialog.OnClose);
    });

    public static void Open(PVPFightData rules) => popup.Open(rules);
}

namespace Kestrova;

/// Shows what an event asks for, and sells what is missing.
[Templates]
public sealed class D_Panel_EventCriteriaPopup : Q_Panel
{
    public const string Name = "EvenCriteriaPopup_UGUI";

    static readonly Popup<EventData> popup = new(Name, (o, about) =>
    {
        var (it, needs) = (o.Add<D_Panel_EventCriteriaPopup>(), about.eligibilityData);
        new RequiredGear([.. new GearStaticData?[] { needs.Drone }.OfType<GearStaticData>(), .. needs.Weapons], needs.CurrencyDiscount)
            .Build(o, "Event_Criteria_Title", it.OnClose);
    });

    public static void Open(EventData of) => popup.Open(of);
}

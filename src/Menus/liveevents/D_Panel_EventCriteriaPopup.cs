namespace Kestrova;

/// <summary>Shows what an event asks for, and sells what is missing.</summary>
[Templates]
public sealed class D_Panel_EventCriteriaPopup : Q_Panel
{
    public const string Name = "EvenCriteriaPopup_UGUI";

    static readonly Popup<EventData> popup = new(Name, (o, about) =>
    {
        var it = o.Add<D_Panel_EventCriteriaPopup>();
        GearFor(about).Build(o, "Event_Criteria_Title", it.OnClose);
    });

    internal static RequiredGear GearFor(EventData of) => of.eligibilityData is var needs && needs.Drone is { } drone
        ? new([drone, .. needs.Weapons], needs.CurrencyDiscount)
        : new([.. needs.Weapons], needs.CurrencyDiscount);

    public static void Open(EventData of) => popup.Open(of);
}

namespace Kestrova;

/// <summary>Shows what an event asks for, and sells what is missing.</summary>
[InitializedAtStart]
public sealed class D_Panel_EventCriteriaPopup : Q_Panel
{
    public const string Name = "EvenCriteriaPopup_UGUI";

    static readonly Popup<EventData> popup = new(Name, (o, liveEvent) =>
    {
        var dialog = o.Add<D_Panel_EventCriteriaPopup>();
        GearFor(liveEvent).Build(o, "Event_Criteria_Title", dialog.OnClose);
    });

    internal static RequiredGear GearFor(EventData liveEvent)
    {
        var needs = liveEvent.eligibilityData;
        return needs.Drone is { } drone
            ? new([drone, .. needs.Weapons], needs.CurrencyDiscount)
            : new([.. needs.Weapons], needs.CurrencyDiscount);
    }

    public static void Open(EventData liveEvent) => popup.Open(liveEvent);
}

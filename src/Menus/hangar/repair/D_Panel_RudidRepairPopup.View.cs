namespace Kestrova;

[Templates]
partial class D_Panel_RudidRepairPopup
{
    static readonly Popup<Ask> popup = new(Name, (o, ask) =>
    {
        var it = o.Add<D_Panel_RudidRepairPopup>(p => p.ask = ask);
        var drone = ask.Drone;
        ContinueFromReapirPopup = null;
        var panel = o.Popup(LocalizationPlatform.GetTranslatedText("Label_repairDetailPart1")
            .Fill(LocalizationPlatform.GetTranslatedText(drone?.nameKey ?? "")), 1080, close: it.OnClose);
        it.close = panel.Find("Close")!;
        it.facts = panel.DroneHealth(drone, out it.health);
        it.time = it.facts.Fact("timer", "", colour: Look.Text).Named("Time");
        it.facts.Paragraph("label_premiumBenefitApplied");
        it.price = it.facts.Cost(Currency, 0);

        var answers = it.answers = panel.Answers();
        if (ask.IsOfDay || ask.IsOfEvent)
            answers.Button("Label_FlyAnyway").Clicked += it.FlyAnyway;
        else
            answers.Button("Label_NotNow", key: Key.Escape).Clicked += it.OnClose;

        it.clip = answers.Button("Label_WatchClip", "play").Hidden();
        it.clip.Clicked += it.WatchClip;
        it.pay = answers.Button("Label_Repair", "repair", ButtonKind.Main, Key.Enter).Grow();
        it.pay.Clicked += it.Pay;
    }, new());
}

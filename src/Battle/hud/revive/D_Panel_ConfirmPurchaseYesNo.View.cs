namespace Kestrova;

[Templates]
partial class D_Panel_ConfirmPurchaseYesNo
{
    static readonly Popup<Ask> popup = new(Name, (o, asked) =>
    {
        var it = o.Add<D_Panel_ConfirmPurchaseYesNo>(p => p.ask = asked);
        var panel = o.Popup(asked.Title, 1080);
        it.time = panel.Fact("timer", "", Look.Amber, colour: Look.Text).Named("Time");
        it.time.Owner.Parent!.Active = IsMatch;
        var facts = panel.DroneHealth(StaticDataFinder.GetRudid(PersistentDataManager.GetCurrentRudidPK()), out it.health);
        facts.Paragraph(asked.Description, Look.Text);
        if (asked.Cost > 0)
            facts.Cost(asked.Currency, asked.Cost);

        it.answers = panel.Answers();
        var refusal = it.answers.Button("Label_GiveUp", key: IsMatch ? Key.None : Key.Escape);
        refusal.Clicked += it.Refuse;
        if (OffersClip)
            it.answers.Button("Label_WatchClip", "play").Clicked += it.WatchClip;

        if (asked.Cost == 0 || (!asked.IsPaidFromPurse && !RUDID_PanelManager.HasPopUp(RUDID_PanelManager.Store)))
            refusal.Grow();   // nothing to pay, or no way to more gold
        else
        {
            var pay = it.answers.Button("Label_ReviveNow", "repair", ButtonKind.Main, Key.Enter).Grow();
            pay.Price = (Utility.GetCurrencySprite(asked.Currency), Utility.Amount(asked.Cost));
            pay.IsTooDear = !asked.IsPaidFromPurse;
            pay.Clicked += it.Pay;
        }

        it.warning = panel.Column(20).Hidden();
        it.warning.Paragraph("Label_LeaveMatch", Look.Text);
        var choice = it.warning.Row(20, Align.Stretch).Height(68);
        choice.Button("Label_Leave", kind: ButtonKind.Danger).Clicked += it.Refuse;
        choice.Button("Label_Continue", kind: ButtonKind.Main, key: Key.Enter).Grow().Clicked += it.Stay;
    });
}

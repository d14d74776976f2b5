namespace Kestrova;

[InitializedAtStart]
partial class D_Panel_EnergyExaustPopup
{
    Text m_energyInfo = null!;
    Text next = null!;
    Bar charge = null!;

    static readonly Popup<DialogOptions> popup = new(Name, (o, options) =>
    {
        var dialog = o.Add<D_Panel_EnergyExaustPopup>(p => p.options = options);
        var panel = o.Popup(options.Title);
        var row = panel.Row(32);
        row.Icon("energy", 112);
        var facts = row.Column(14).Grow();
        facts.Paragraph(options.Question, Look.PrimaryText);
        dialog.charge = facts.Bar(BarKind.Progress, 0).Height(20);
        dialog.charge.Colour = Look.Energy;
        var numbers = facts.Row();
        dialog.m_energyInfo = numbers.Text("", Font.PanelTitle).Named("Energy").Grow();
        dialog.next = numbers.IconText("timer", "", colour: Look.PrimaryText).Named("Next");

        var answers = panel.Answers();
        answers.Button(options.NoLabel == "" ? "Label_NotNow" : options.NoLabel, key: Key.Escape).Clicked += () => dialog.ExitPanel();
        answers.Button(options.YesLabel == "" ? "Label_ToTheShop" : options.YesLabel, "shop", ButtonKind.Main, Key.Enter).Grow()
            .Clicked += () => dialog.ExitPanel(YesAnswer);
    }, new());

    void ShowEnergy()
    {
        if (PlayerEnergyController.Instance.GetEnergyData(PersistentDataManager.gameMode) is not { } pool)
            return;

        m_energyInfo.Value = pool.FormatLevel();
        var filledShare = pool.Factor;
        charge.Value = filledShare;
        charge.Segments = pool.MaxEnergylevel;
        next.Owner.Parent!.Active = filledShare < 1;
        next.Value = LocalizationPlatform.FormatText("Label_NextEnergy", pool.FormatWait());
    }
}

namespace Engine;

public static partial class Compose
{
    /// <summary>Makes the object a screen that covers the window. Its panels come in one after the other.</summary>
    public static SceneObject Screen(this SceneObject o, int order = 0)
    {
        o.GetOrAdd<Canvas>().Order = order;
        o.GetOrAdd<Entrance>();
        return o.Fill();
    }

    /// <summary>Holds the contents of a menu: 1920 wide, in the middle of any window.</summary>
    public static SceneObject Page(this SceneObject o) => New(o, "Page").Top(0).Bottom(0).Width(1920);

    /// <summary>A plate with a title; what is added to it stands in a column.</summary>
    public static SceneObject Panel(this SceneObject o, string title = "", string remark = "")
    {
        var panel = New(o, title == "" ? "Panel" : title);
        panel.Add<Plate>();
        panel.Add<ColumnLayout>(c => { c.Gap = 16; c.Padding = new(Look.Padding); });
        if (title == "")
            return panel;

        panel.Pad(Look.Padding, 14, Look.Padding, Look.Padding);
        var head = panel.Column(9).Named("Head");
        var line = head.Row();
        line.Text(title, Font.PanelTitle).Named("Title").Grow();
        if (remark != "")
            line.Text(remark, Font.Label, Look.SecondaryText).Named("Remark");

        head.Hairline();
        return panel;
    }

    /// <summary>
    /// Makes the object a question in front of everything: 560, 720 or 1080 wide. What is added to the given panel
    /// stands below the title; Answers come last.
    /// </summary>
    public static SceneObject Popup(this SceneObject o, string title, float width = 720, int order = 100, Action? close = null)
    {
        o.Screen(order).Get<Canvas>()!.IsModal = true;
        New(o, "Backdrop").Fill().Add<Backdrop>();
        var panel = New(o, "Popup").Width(width);
        panel.Add<Plate>(p => p.Kind = PlateKind.Popup);
        panel.Add<ColumnLayout>(c => { c.Gap = 24; c.Padding = new(40, 40, 40, 36); });
        if (title != "")
            panel.Row(gap: 0).Pad(0, 0, close is null ? 0 : 52, 0).Text(title, new(36, Weight.SemiBold)).Named("Title").Wraps = true;

        if (close != null)
            panel.Button("", "close", ButtonKind.Quiet).Named("Close").IgnoreLayout().Right(24).Top(24).Size(52, 52).Clicked += close;

        return panel;
    }

    /// <summary>The row of buttons that ends a popup: refusal first, with Esc; consent last, with Enter and Grow.</summary>
    public static SceneObject Answers(this SceneObject popup)
    {
        popup.Hairline();
        return popup.Row(20, Align.Stretch).Height(68).Named("Answers");
    }

    /// <summary>Covers everything while something is awaited. Returns the text that says what.</summary>
    public static Text WaitingScreen(this SceneObject o, string message, int order = 100)
    {
        o.Screen(order).Get<Canvas>()!.IsModal = true;
        o.Add<DelayedFadeIn>();
        New(o, "Backdrop").Fill().Add<Backdrop>();
        return o.Loading(message).GetBelow<Text>(inactiveToo: true)!;
    }

    /// <summary>The band at the top of every menu: back and title, and at its end room for counters and buttons.</summary>
    public static HeaderBand Header(this SceneObject o, string title = "", Action? onBack = null)
    {
        var header = New(o, "Header").Left(0).Top(0).Right(0).Height(Look.HeaderHeight).Add<HeaderBand>();
        header.Start = header.Owner.Row(28).Left(Look.Margin).Top(0).Bottom(0).Named("Start");
        header.End = header.Owner.Row(12).Right(Look.Margin).Top(0).Bottom(0).Named("End");
        if (onBack != null)
            header.Start.Button("", "back", key: Key.Escape).Named("Back").Size(64, 64).Clicked += onBack;

        if (title != "")
            header.Start.Text(title, Font.ScreenTitle).Named("Title");

        return header;
    }

    /// <summary>A button that shows how much the player has of something. A thin line parts it from the counter before it.</summary>
    public static Button Counter(this SceneObject o, string icon, string amount)
    {
        if (o.Children.Count > 0)
            o.Box("Line").Size(1.5f, 32).Add<Hairline>();

        return New(o, icon).Height(64).Add<Button>(b =>
            { b.Kind = ButtonKind.Bare; b.IconAndAmount = (icon, amount); });
    }
}

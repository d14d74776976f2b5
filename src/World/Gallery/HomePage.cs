/*
 * Composes a sample menu over the drone in its hangar. Show builds the hangar scene first and then
 * the "Home" object, whose Build lays two dark gradients and five groups: header, missions, drone,
 * events and dock. Each group gets a container that is already anchored to the screen, and fills
 * it with fixed texts and numbers. DialogsPage calls Show as well, so changes here also alter the
 * backdrop of the dialogs.
 */
namespace Kestrova.World;

/// <summary>A sample of a menu, with invented values: panels at the sides of a scene, a header and a dock. Players see <see cref="D_panel_HomeScreen"/>.</summary>
[InitializedAtStart]
static class HomePage
{
    public static readonly Scene Scene = new("Gallery/home", Show);

    public static void Show()
    {
        GearPages.Show("DZ1");
        new SceneObject("Home").Build();
    }

    static void Build(this SceneObject o)
    {
        o.Screen();
        // Darkens the left side, fading out at 760, so that the mission panels, which end at 48 +
        // 456 = 504, stand on a calm background whatever the scene shows.
        o.Gradient(Look.NearBlack.Alpha(0.72f), Look.NearBlack.Alpha(0), across: true).Left(0).Top(0).Bottom(0).Width(760);
        o.Gradient(Look.NearBlack.Alpha(0), Look.NearBlack.Alpha(0.85f)).Left(0).Right(0).Bottom(0).Height(320);
        AddHeader(o);
        AddMissions(o.Column(24).Left(48).Top(136).Width(456));
        AddDrone(o.Column(12, Align.Centre).Bottom(220));
        // Held at top and bottom, so its height follows the screen. 176 clears the dock: 48 below
        // it, 96 for its buttons and 32 of air.
        AddEvents(o.Column(24).Right(48).Top(136).Width(408).Bottom(176));
        AddDock(o.Row(16).Even().Left(48).Right(48).Bottom(48));
    }

    static void AddHeader(SceneObject o)
    {
        var header = o.Header();
        header.Start.Rank("14");
        var player = header.Start.Column(6, Align.Start);
        player.Text("Marek Dvorn");
        var experience = player.Row(14);
        // The share is typed in, not worked out from the text beside it: 3 120 / 5 000 is about
        // 0.62.
        experience.Bar(BarKind.Progress, 0.62f).Width(244);
        experience.Text("3 120 / 5 000", Font.Small, Look.SecondaryText);

        foreach (var (icon, amount) in new[] { ("cash", "86 350"), ("gold", "1 480"), ("token", "260"), ("ticket", "4"), ("energy", "8/10") })
            header.End.Counter(icon, amount);

        header.End.Button("", "inbox").Size(64, 64).Owner.Badge("3");
        header.End.Button("", "settings").Size(64, 64);
    }

    static void AddMissions(SceneObject o)
    {
        var next = o.Panel("Next mission", "Tier 1, 6 of 14");
        next.Photo("Gallery/ford", "Dry Ford", 190);
        next.Paragraph("Hold the crossing until the column is over the river.");
        var rewards = next.Row(28);
        rewards.IconAmount("cash", "4 200", Font.Label);
        rewards.IconAmount("experience", "350", Font.Label);
        rewards.IconAmount("token", "12", Font.Label);
        next.Hairline();
        var facts = next.Row(28);
        facts.IconText("timer", "4 min");
        facts.IconText("apc", "New: armoured carrier", Look.Enemy);
        next.Button("Start", kind: ButtonKind.Main, key: Key.Enter).Height(68).IconAndAmount = ("energy", "1");

        var daily = o.Panel();
        var reward = daily.Row(14);
        reward.Icon("gift", 40, Look.Amber);
        // Growing takes up the free width, which pushes the Claim button to the far edge of the
        // row.
        var day = reward.Column(2).Grow();
        day.Text("Daily reward, day 4", Font.Emphasis);
        day.IconAmount("gold", "40", Font.Label);
        reward.Button("Claim").Size(110, 60).Owner.Badge("1");
        daily.Hairline();
        var mission = daily.Row(20);
        mission.Icon("objective", 40);
        mission.Text("Daily mission").Grow();
        mission.Text("7 attempts left", colour: Look.SecondaryText);
    }

    static void AddDrone(SceneObject o)
    {
        o.Text("DZ1 Kestrel", Font.Large).IsOutlined = true;
        var armour = o.Row(14);
        armour.Icon("armor", 28, Look.PrimaryText).IsOutlined = true;
        armour.Bar(BarKind.Health, 0.82f, 10).Width(220);
        armour.Text("82 %").IsOutlined = true;
        armour.Button("", "repair").Size(52, 52);
    }

    static void AddEvents(SceneObject o)
    {
        // The thin padding lets the photo reach almost to the panel's edges, so the text below it
        // needs a padding of its own.
        var news = o.Panel().Pad(2, 2, 2, 20);
        news.Photo("Gallery/watch", "Winter Watch", 216);
        var text = news.Column().Pad(22, 0);
        text.Paragraph("Night patrol on thermal sight only. Best score wins tokens.");
        var time = text.Row();
        time.IconText("timer", "2 d 04 h", Look.Amber, colour: Look.PrimaryText);
        time.FlexibleSpace();
        time.PageMarks(4);

        // Takes the height that the news panel leaves; the rows inside grow too and divide it
        // among themselves.
        var goals = o.Panel("Goals", "34 of 92").Grow();
        // The share has to be kept in step with the texts by hand: 34 of 50 is 0.68, 9 of 12 is
        // 0.75 and 2 of 5 is 0.4.
        foreach (var (icon, goal, done, share) in new[]
                 { ("truck", "Stop 50 trucks", "34", 0.68f), ("combo", "Reach a combo of 12", "9", 0.75f), ("armor", "Win 5 times undamaged", "2", 0.4f) })
        {
            var row = goals.Row(18).Grow();
            row.Icon(icon, 32);
            var progress = row.Column(8).Grow();
            var line = progress.Row();
            line.Text(goal).Grow();
            line.Text(done, Font.Emphasis, Look.SecondaryText);
            progress.Bar(BarKind.Progress, share);
        }
    }

    static void AddDock(SceneObject o)
    {
        string[] places = ["Missions", "Hangar", "Online", "Events", "Shop"];
        for (var i = 0; i < places.Length; i++)
        {
            // The icon's name is the label in lower case, so "Hangar" needs an icon "hangar", and
            // a new label needs an icon to match. Adding i to F1 gives F1 to F5, which relies on
            // those keys having consecutive values.
            var button = o.Button(places[i], places[i].ToLowerInvariant(), key: Key.F1 + i).Height(96);
            button.Font = new(28, Weight.SemiBold);
            if (i == 1)
                button.Owner.Badge("2");
        }
    }
}

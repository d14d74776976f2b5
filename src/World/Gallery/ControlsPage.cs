/*
 * Builds a single sheet of sample controls for looking at them side by side. Build makes the
 * screen, a backing plate and one tall box, then hands that box to a row of Add methods, each of
 * which places a titled part at fixed coordinates. The parts share nothing but the box and the
 * heading font, so their order does not affect where they stand, but a part that grows can run
 * into its neighbour. States such as hover, pressed and chosen are set by hand, without input. The
 * health bar is kept moving by the Hits component.
 */
using SkiaSharp;

namespace Kestrova.World;

/// <summary>All controls in all their states on one page: how they look, and how a screen asks for them.</summary>
[InitializedAtStart]
static class ControlsPage
{
    static readonly Font heading = Font.PanelTitle;

    public static readonly Scene Scene = new("Gallery/controls", () => new SceneObject("Controls").Build());

    static void Build(this SceneObject o)
    {
        o.Screen();
        o.Plate(PlateKind.Plain, new(0x10, 0x17, 0x1B)).Fill();
        // The height is fixed and has to reach below the lowest part: the colours start at 1528
        // and their captions at 1528 + 121 - 14 = 1635. A part added further down needs a larger
        // number here.
        var page = o.Page().List().Box("Controls").Height(1720);
        AddButtons(page);
        AddPrices(page);
        AddTabs(page);
        AddRows(page);
        AddBars(page);
        AddSwitches(page);
        AddSigns(page);
        AddMessages(page);
        AddSlots(page);
        AddSides(page);
        AddAims(page);
        AddFonts(page);
        AddColours(page);
    }

    /// <summary>
    /// Puts the title 27 above the given point and returns a box that starts at the point and
    /// stretches to the right and bottom edges of the page. Callers therefore place their controls
    /// relative to the part, and the boxes of different parts overlap.
    /// </summary>
    static SceneObject AddPart(SceneObject page, string title, float x, float y)
    {
        page.Text(title, heading).At(x, y - 27);
        return page.Box(title + " part").At(x, y).Right(0).Bottom(0);
    }

    /// <summary>
    /// Centres the text by giving it a box 200 wide around the middle: a middle of 96 spans -4 to
    /// 196. With columns 216 apart, 16 remain between neighbouring captions.
    /// </summary>
    static void AddCaption(SceneObject o, string text, float middle, float y) =>
        o.Text(text, Font.Small, Look.SecondaryText, Align.Centre).At(middle - 100, y - 14).Width(200);

    static void AddButtons(SceneObject page)
    {
        var o = AddPart(page, "Buttons", 48, 64);
        ButtonKind[] kinds = [ButtonKind.Main, ButtonKind.Normal, ButtonKind.Danger, ButtonKind.Quiet];
        string[] labels = ["Start", "Hangar", "Delete", "Not now"];
        string[] states = ["Normal", "Hover", "Pressed", "Disabled", "Focus"];
        for (var row = 0; row < kinds.Length; row++)
            for (var state = 0; state < states.Length; state++)
            {
                // Columns step by 216, a width of 192 and a gap of 24; rows step by 88, a height
                // of 64 and the same gap.
                var button = o.Button(labels[row], kind: kinds[row]).At(state * 216, 28 + row * 88).Size(192, 64);
                // The numbers are positions in the states array, so reordering its names means
                // changing these comparisons and the one for Usable below.
                button.ShowState(hovered: state == 1, pressed: state == 2, focused: state == 4);
                button.Usable = state != 3;
            }

        // 96 is half a button's width. The last row ends at 28 + 3 * 88 + 64 = 356, so 386 leaves
        // the captions below it.
        for (var state = 0; state < states.Length; state++)
            AddCaption(o, states[state], state * 216 + 96, 386);

        var upgrade = o.Button("Upgrade", "upgrade", ButtonKind.Main, Key.U).At(1096, 28).Size(400, 64);
        upgrade.IconAndAmount = ("cash", "12 500");
        o.Button("Unlock").At(1096, 116).Size(400, 64).IconAndAmount = ("gold", "1 200");
        o.Button("", "back").At(1096, 204).Size(64, 64);
        o.Button("", "settings").At(1176, 204).Size(64, 64).ShowState(hovered: true);
        o.Button("", "lock").At(1256, 204).Size(64, 64).Usable = false;
    }

    static void AddPrices(SceneObject page)
    {
        var o = AddPart(page, "Prices", 1600, 64);
        Font size = new(26, Weight.SemiBold);
        (string, string)[] prices = [("cash", "12 500"), ("gold", "340"), ("token", "25"), ("ticket", "1"), ("energy", "1")];
        var column = o.Column(9.6f, Align.Start).At(0, 30);
        foreach (var (icon, amount) in prices)
            column.IconAmount(icon, amount, size);

        // The mark is set by hand here; no balance is compared with the price.
        o.IconAmount("gold", "2 000", size).At(160, 30).IsTooExpensive = true;
        o.Text("too dear", Font.Small, Look.Bad).At(166, 67);
        o.IconAmount("gold", "900", size).At(160, 122);
        o.IconAmount("gold", "1 500", new(22, Weight.Medium)).At(162, 163).IsStruckThrough = true;
    }

    static void AddTabs(SceneObject page)
    {
        var tabs = AddPart(page, "Tabs", 48, 530).Tabs().At(0, 22);
        tabs.Tab("Drones", "drone").Owner.Badge("1");
        tabs.Tab("Weapons", "loadout").IsChosen = true;
        tabs.Tab("Boosters", "damage-up").ShowState(hovered: true);
        tabs.Tab("Locked", "lock");
    }

    static void AddRows(SceneObject page)
    {
        var o = AddPart(page, "List rows", 48, 690);
        var list = o.Column(8).At(0, 22).Width(420);
        list.Add<RadioGroup>();
        (string Name, string Remark)[] rows =
            [("K4-M1 Tern", "Level 8"), ("K4-M2 Halberd", "Hover"), ("K4-M3 Longbow", "Selected"), ("K4-R2 Cluster", "Rank 18")];
        foreach (var (name, remark) in rows)
        {
            var row = list.EmptyButton(name);
            // The remark doubles as the switch for the row's state: "Rank 18" disables it,
            // "Selected" chooses it and "Hover" lights it, while "Level 8" leaves it normal.
            // Rewording a remark changes what the row demonstrates.
            row.Usable = remark != "Rank 18";
            row.IsChosen = remark == "Selected";
            row.ShowState(hovered: remark == "Hover");
            var colour = row.Usable ? Look.PrimaryText : Look.MutedText;
            var parts = row.Owner.Row(20).Left(26).Right(20).Top(0).Bottom(0);
            parts.Icon(row.Usable ? "missile" : "lock", 32, row.Usable ? Look.SecondaryText : Look.MutedText);
            parts.Text(name, Font.Emphasis, colour).Grow();
            parts.Text(remark, Font.Small, Look.SecondaryText);
        }
    }

    static void AddBars(SceneObject page)
    {
        var o = AddPart(page, "Bars", 508, 690);
        o.Statistic("damage", "Damage").At(0, 32).Width(440).Show("480", 0.52f, "+70", 0.62f);
        o.Statistic("accuracy", "Accuracy").At(0, 112).Width(440).ShowFull("Max");
        o.Text("Progress", colour: Look.SecondaryText).At(0, 193);
        o.Bar(BarKind.Progress, 0.62f).At(0, 228).Width(440);
        o.Text("Health after a hit", colour: Look.SecondaryText).At(0, 257);
        o.Bar(BarKind.Health, 0.58f, 10).At(0, 292).Width(440).Owner.Add<Hits>();
        o.Text("Heat", colour: Look.SecondaryText).At(0, 319);
        o.Bar(BarKind.Heat, 0.8f).At(56, 326).Width(384);
    }

    /// <summary>Shows again and again how a bar loses health.</summary>
    sealed class Hits : Component
    {
        /// <summary>
        /// The first hit comes early, after 0.8 seconds, so that a visitor need not wait the full
        /// two for it.
        /// </summary>
        protected override void OnStarted() => Every(2, Hit, first: 0.8f);

        /// <summary>
        /// Any value other than 0.43, such as the 0.58 the bar starts with, drops to 0.43, and 0.43
        /// goes back to 0.58. The exact comparison works as long as Bar returns the very number it
        /// was given.
        /// </summary>
        void Hit() => Get<Bar>()!.Value = Get<Bar>()!.Value == 0.43f ? 0.58f : 0.43f;
    }

    static void AddSwitches(SceneObject page)
    {
        var o = AddPart(page, "Switches", 1000, 530);
        o.Toggle("On", true).At(0, 36);
        o.Toggle("Off").At(96, 36);
        o.Slider("Volume", 0.6f).At(212, 30).Width(300);
        o.Text("60 %", Font.Emphasis).At(536, 37);
    }

    static void AddSigns(SceneObject page)
    {
        var o = AddPart(page, "Rating, badges, keys", 1000, 690).Row(18).At(0, 13);
        o.Stars(3, size: 34).Height(66);
        // Badges must take part in the layout here, so that the row gives them places beside the
        // other signs.
        o.Badge("3").Rect.IgnoresLayout = false;
        o.Badge("12").Rect.IgnoresLayout = false;
        o.KeyCap(Key.F);
        o.KeyCap(Key.Enter);
        o.KeyCap(Key.Space);
        o.Rank("14");
    }

    static void AddMessages(SceneObject page)
    {
        var toasts = AddPart(page, "Toast", 1000, 820);
        toasts.ToastPlate("Halberd is now level 5", isGood: true).At(0, 22).Width(460);
        toasts.ToastPlate("No connection, trying again", isGood: false).At(0, 106).Width(460);
        AddPart(page, "Tooltip", 1510, 820).TipPlate("Thermal view", "Warm targets glow white", Key.T).At(0, 22).Width(362);
        var loading = AddPart(page, "Loading", 1510, 1008).Loading("Looking for a pilot").At(8, 18);
        // The search includes inactive objects, since the spinner may not be showing yet, and the
        // page needs it visible without a wait.
        loading.GetBelow<Spinner>(inactiveToo: true)!.IsVisibleAtOnce = true;
    }

    static void AddSlots(SceneObject page)
    {
        var o = AddPart(page, "Slots", 48, 1112).Row(12).At(0, 22);
        o.Add<RadioGroup>();
        o.Slot("cannon", "Rattler").Size(166, 160);
        o.Slot("missile", "Tern").Size(166, 160).IsChosen = true;
        o.Slot("plus", "Empty").Size(166, 160);
        o.LockedSlot("Level 6").Size(166, 160);
    }

    static void AddSides(SceneObject page)
    {
        var o = AddPart(page, "Sides", 800, 1112);
        string[] icons = ["truck", "tank", "civilian", "zombie"];
        foreach (var side in Enum.GetValues<UnitSide>())
        {
            // The side's number sets both its column and its icon, so the icons must follow the
            // order of UnitSide and there must be one for each value; a side beyond the array
            // would throw. Number 2 gets the middle 40 + 244 = 284 and the icon "civilian".
            var x = 40 + 122 * (int)side;
            o.UnitMark(side, 24, icons[(int)side]).At(x - 30, 24).Health = 0.7f;
            o.UnitMark(side, 9).At(x - 11.25f, 116.75f);
            AddCaption(o, side.ToString(), x, 165);
        }
    }

    static void AddAims(SceneObject page)
    {
        var o = AddPart(page, "Lock and focus", 1320, 1112);
        o.Icon("tank", 56, Look.PrimaryText).At(48, 55);
        // The brackets share their centre with the icon: 16 + 60 and 48 + 28 are both 76, and 38 +
        // 45 and 55 + 28 are both 83. Move the two together, and the caption with them.
        o.Box("Target").At(16, 38).Size(120, 90).Add<Brackets>();
        AddCaption(o, "target", 76, 165);
        o.Button("Repair").At(196, 48).Size(160, 64).ShowState(focused: true);
        AddCaption(o, "keyboard focus", 276, 165);
    }

    static void AddFonts(SceneObject page)
    {
        // Aligning at the end lets samples of very different heights stand on one lower edge. The
        // numbers in the labels are plain text, not read from the fonts.
        var o = AddPart(page, "Type", 48, 1352).Row(26, Align.End).At(0, 0).Height(110);
        (string, Font)[] fonts =
        [
            ("Result 80", Font.Huge), ("Number 60", Font.Number), ("Title 44", Font.Title), ("Name 34", Font.Large),
            ("Panel 26", Font.PanelTitle), ("Button 24", Font.Emphasis), ("Body 22", Font.Label), ("Least 20", Font.Small),
        ];
        foreach (var (name, font) in fonts)
            o.Text(name, font);
    }

    static void AddColours(SceneObject page)
    {
        var o = AddPart(page, "Colours", 48, 1528);
        (string, SKColor)[] colours =
        [
            ("void", Look.NearBlack), ("panel", Look.Panel), ("raised", Look.Raised), ("control", Look.Control),
            ("line", Look.Line), ("text", Look.PrimaryText), ("text2", Look.SecondaryText), ("text3", Look.MutedText),
            ("amber", Look.Amber), ("good", Look.Good), ("bad", Look.Bad), ("friend", Look.Friend),
            ("enemy", Look.Enemy), ("civilian", Look.Civilian), ("infected", Look.Infected),
        ];
        for (var i = 0; i < colours.Length; i++)
        {
            var (name, colour) = colours[i];
            // Swatches step by 122, a width of 112 and a gap of 10; the caption's middle is half
            // the width, 56, further on.
            o.Box(name).At(i * 122, 24).Size(112, 72).Add<Swatch>(s => s.Colour = colour);
            AddCaption(o, name, i * 122 + 56, 121);
        }
    }
}

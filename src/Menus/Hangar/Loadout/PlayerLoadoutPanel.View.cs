namespace Kestrova;

partial class PlayerLoadoutPanel
{
    /// <summary>Enough for a drone's own slots, and for a locked one of each class that it lacks.</summary>
    static int MaxSlots => PersistentDataManager.rudidSoltCount + SlotSequence.Length;

    RudidSlotButton m_droenSlotBtn = null!;
    Text playerLoadOut = null!;
    RudidRepairPanel m_RudidRepair = null!;
    readonly List<WeaponSlotButton> slots = [];

    public LoadoutSidePanel Left { get; private set; } = null!;
    public LoadoutSidePanel Right { get; private set; } = null!;

    /// <summary>The slots, which stay in sight while the player chooses weapons.</summary>
    public SceneObject SlotBar { get; private set; } = null!;

    public static PlayerLoadoutPanel Build(SceneObject page) => page.Add<PlayerLoadoutPanel>(loadout =>
    {
        var left = page.Panel("Label_Drone").AtLeft();
        loadout.m_droenSlotBtn = RudidSlotButton.Build(left);
        loadout.m_RudidRepair = RudidRepairPanel.Build(left);
        loadout.Left = left.Add<LoadoutSidePanel>();

        var right = page.Column().Named("Boosters").AtRight().Bottom(Look.Margin);
        BoosterPanel.BuildAll(right.Panel("Label_Boosters"));
        right.FlexibleSpace();
        right.Button("Label_ToMissions", "missions", ButtonKind.Main, Key.M).Height(80).Clicked = loadout.GoToMissions;
        loadout.Right = right.Add<LoadoutSidePanel>();

        loadout.SlotBar = page.Column(12).Named("SlotBar").InMiddle();
        loadout.playerLoadOut = loadout.SlotBar.Text("", Font.Emphasis).Named("Heading");
        loadout.playerLoadOut.IsOutlined = true;
        var row = loadout.SlotBar.Row(12, Align.Stretch).Even().Height(192);
        for (var i = 0; i < MaxSlots; i++)
            loadout.slots.Add(WeaponSlotButton.Build(row, i));
    });

    void ShowHeading() => playerLoadOut.Value = !PlayerName.IsChosen ? "Label_Weapons"
        : LocalizationPlatform.FormatText("Label_PlayerLoadout", Utility.EscapeName(PersistentDataManager.GetDisplayedName()));
}

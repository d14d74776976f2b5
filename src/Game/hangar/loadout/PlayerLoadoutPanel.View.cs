/*
 * Builds the loadout view: the drone with its repair on the left, boosters and the way to the
 * missions on the right, and a heading and slot bar in the middle. Left and Right are handed to
 * the hangar screen, which counts them among its panels. The slot bar belongs to the page instead,
 * so it is shown and hidden apart from them. ShowHeading fills in the player's name.
 */
namespace Kestrova;

partial class PlayerLoadoutPanel
{
    /// <summary>
    /// Slots are made once for the largest loadout, and a drone with fewer leaves the rest to show
    /// what it lacks.
    /// </summary>
    static int MostSlots => PersistentDataManager.rudidSoltCount + SlotSequence.Length;

    RudidSlotButton m_droenSlotBtn = null!;
    Text playerLoadOut = null!;
    RudidRepairPanel m_RudidRepair = null!;
    readonly List<WeaponSlotButton> slots = [];

    public LoadoutSide Left { get; private set; } = null!;
    public LoadoutSide Right { get; private set; } = null!;

    /// The slots, which stay in sight while the player chooses weapons.
    public SceneObject SlotBar { get; private set; } = null!;

    public static PlayerLoadoutPanel Build(SceneObject page) => page.Add<PlayerLoadoutPanel>(it =>
    {
        var left = page.Panel("Label_Drone").Left(Look.Margin).Top(208).Width(CanvasMenuHanger.ListWidth);
        it.m_droenSlotBtn = RudidSlotButton.Build(left);
        it.m_RudidRepair = RudidRepairPanel.Build(left.Box("Repair"));
        it.Left = left.Add<LoadoutSide>();

        var right = page.Panel("Label_Boosters").Right(Look.Margin).Top(120).Width(CanvasMenuHanger.DetailWidth);
        BoosterPanel.BuildAll(right);
        // Read once, while the screen is built: the button shows only if a Q_StateManager exists
        // and its IsClickMissionBtn is true.
        var ready = right.Button("Label_ToMissions", "missions", ButtonKind.Main, Key.M).Height(72);
        (ready.Clicked, ready.Owner.Active) = (it.OnReady, Q_StateManager.self?.IsClickMissionBtn == true);
        it.Right = right.Add<LoadoutSide>();

        // The heading starts hidden and empty; ShowHeading sets only its text and doesn't bring it
        // into sight.
        it.playerLoadOut = page.Text("", Font.Title).Named("Heading").Left(CanvasMenuHanger.Middle).Top(208);
        (it.playerLoadOut.IsOutlined, it.playerLoadOut.Owner.Active) = (true, false);
        it.SlotBar = page.Row(12, Align.Stretch).Even().Named("SlotBar").Left(CanvasMenuHanger.Middle)
            .Width(CanvasMenuHanger.MiddleWidth).Bottom(Look.Margin).Height(184);
        // The number becomes the slot's m_SlotIndex, so the order in this list and in the bar must
        // match the places in the saved loadout.
        for (var i = 0; i < MostSlots; i++)
            it.slots.Add(WeaponSlotButton.Build(it.SlotBar, i));
    });

    void ShowHeading() => playerLoadOut.Value =
        LocalizationPlatform.GetTranslatedText("Label_PlayerLoadout").Fill(PersistentDataManager.GetDisplayedName() ?? "");
}

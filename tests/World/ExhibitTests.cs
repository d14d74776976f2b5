namespace World.Tests;

public sealed class ExhibitTests
{
    [Theory]
    [InlineData(1920, 1080)]
    [InlineData(1600, 1200)]
    public void Every_drone_and_weapon_turns_whole_between_the_hangars_panels(int width, int height)
    {
        using var game = MenuGame.Start();
        game.Window.Set(width, height);
        Prefs.Set(Q_StateManager.NextScreenKey, CanvasMenuHanger.Name);
        Scene.Load("frontend_F");
        game.Run(1);
        var camera = Scene.GetAll<Camera>().Single();
        game.Press(Key.D);   // opens the list of drones
        var left = Edge("RudidSelectionPanel", 1);
        var right = Edge("RudidLeftPanel", 0);   // stands at the right, despite its name
        var cut = new List<string>();
        foreach (var gear in StaticDataFinder.GetAllDrones().Concat<GearStaticData>(StaticDataFinder.GetAllWeapons()))
        {
            RudidWeaponManager.OnSetUnitEvent.Raise(gear is RudidStaticData ? ModelType.Zuvez : ModelType.Weapon, gear.pk);
            var seen = new List<float>();
            for (var i = 0; i < 8; i++)
            {
                game.Run(2);
                seen.AddRange(RudidWeaponManager.Instance!._Base.GetAllBelow<Model>().SelectMany(model =>
                    model.Mesh!.Vertices.Select(corner => camera.ToScreen(Vector3.Transform(corner.Position, model.Transform)).X)));
            }

            if (seen.Min() < left || seen.Max() > right || seen.Max() - seen.Min() < (right - left) * 0.6f)
                cut.Add($"{gear.pk} from {seen.Min():0} to {seen.Max():0}, panels at {left:0} and {right:0}");
        }

        Assert.True(cut.Count == 0, string.Join('\n', cut));
        Assert.Empty(game.Errors);

        float Edge(string panel, float share)
        {
            var rectangle = Scene.Find(o => o.Name == panel)!.Get<Rectangle>()!;
            return rectangle.ToWindow(rectangle.Size * share).X;
        }
    }
}

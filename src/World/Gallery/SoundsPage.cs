using Kestrova.World.Sounds;

namespace Kestrova.World;

/// <summary>A board with everything that is heard: a click plays it, and ends it. Each click brings another take.</summary>
[InitializedAtStart]
static class SoundsPage
{
    public static readonly Scene Scene = new("Gallery/sounds", () => new SceneObject("Sounds").Build());

    static readonly (string Name, Recipe[] Sounds)[] families =
    [
        ("Menus", Interface.All), ("Rewards", Rewards.All), ("Cockpit", Cockpit.All), ("Radio", Radio.All),
        ("Guns", Guns.All), ("Launches", Launches.All), ("Explosions", Explosions.All), ("Support", Support.All),
        ("The war below", GroundBattle.All),
        ("People", Voices.All), ("Ambience", [.. Ambience.All, .. PlaceAmbiences.All]), ("Music", Recipes.Music),
    ];

    static void Build(this SceneObject o)
    {
        o.Screen();
        o.Plate(PlateKind.Plain).Fill();
        var page = o.Page().List().Column(12).Pad(Look.Margin, Look.Margin);
        foreach (var (name, sounds) in families)
        {
            page.Text(name, Font.PanelTitle);
            var grid = page.Grid(216, 64, 12, columns: 8);
            foreach (var recipe in sounds)
                grid.Button(Path.GetFileName(recipe.Sound.Path), kind: ButtonKind.Tile)
                    .Owner.Add<SoundKey>(key => key.Recipe = recipe);
        }
    }

    /// <summary>Plays a sound when its button is pressed. The button looks chosen while the sound is heard.</summary>
    sealed class SoundKey : Component
    {
        public Recipe Recipe = null!;

        Button button = null!;
        SoundSource source = null!;

        protected override void OnCreated()
        {
            button = Get<Button>()!;
            button.Font = Font.Label;
            button.Clicked = Press;
            source = Owner.Add<SoundSource>(s =>
            {
                s.Clip = Recipe.Sound;
                s.Loops = Recipe.IsLoop;
                s.Is2D = true;
            });
        }

        void Press()
        {
            if (source.IsPlaying)
                source.Stop();
            else
                source.Play();
        }

        protected override void OnFrame()
        {
            button.Usable = Recipe.Sound.IsReady;
            button.IsChosen = source.IsPlaying;
        }
    }
}

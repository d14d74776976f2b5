namespace Kestrova.World;

/// Effects by their names.
[Templates]
public static class EffectTemplates
{
    public static readonly Template
        EngineSmoke = new("Effects/EngineSmoke", o => o.Add<Smoke>(s =>
            (s.Size, s.Colour, s.Cover, s.Seed) = (1.2f, new(.2f, .19f, .18f), .6f, Game.Current.Random.Next()))),
        EngineFire = new("Effects/EngineFire", o => o.Add<Fire>(f => (f.Size, f.Seed) = (.7f, Game.Current.Random.Next())));
}

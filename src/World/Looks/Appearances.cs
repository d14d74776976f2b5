namespace Kestrova.World;

/// <summary>Gives scene objects their looks: o.AddModel("Rifleman").</summary>
public static partial class Appearances
{
    /// <summary>Copies of a kind differ in brightness by this share.</summary>
    const float TintRange = 0.15f;

    public static IEnumerable<Appearance> Units => units.Values;

    /// <summary>Names of buildings, trees and other things that never move.</summary>
    public static IEnumerable<string> Still => PropMeshes.Names;

    /// <summary>A unit by its name, or anything still by the name of its mesh.</summary>
    public static Appearance? Find(string name) =>
        units.GetValueOrDefault(name) ?? (Mesh.Find(name) is { } mesh ? new(name, mesh) { Moves = false } : null);

    /// <summary>Adds the model, its moving parts and, for people, the animator. Parts are children: "Turret", "Gun", "Muzzle"...</summary>
    public static SceneObject AddModel(this SceneObject o, string name)
    {
        if (Find(name) is not { } appearance)
        {
            Game.Current.Log.Error($"There is no look '{name}'.");
            return o;
        }

        var tint = 1 - TintRange + Game.Current.Random.NextSingle() * TintRange * 2;
        o.Show(appearance.Variants.Length > 0 ? GetRandom([appearance.Mesh, .. appearance.Variants]) : appearance.Mesh, appearance, tint);
        if (appearance.Mesh.HasBones)
            o.Add<Animator>(a => { a.Poses = People.Poses; a.InitialClip = appearance.Clip; });

        foreach (var part in appearance.Parts)
            o.Add(part, appearance, tint);

        if (appearance.Moves)
            o.Add<Warmth>(w => w.AliveHeat = appearance.Heat);

        return o;
    }

    static Mesh GetRandom(Mesh[] meshes) => meshes[Game.Current.Random.Next(meshes.Length)];

    static void Show(this SceneObject o, Mesh mesh, Appearance appearance, float tint) => o.Add<Model>(m =>
    {
        m.Mesh = mesh;
        m.Moves = appearance.Moves;
        m.Size = appearance.Size;
        m.Tint = tint;
        m.Heat = appearance.Heat;
    });

    static void Add(this SceneObject o, Part part, Appearance appearance, float tint) => o.Child(part.Name, part.At, child =>
    {
        if (part.Mesh is { } mesh)
            child.Show(mesh, appearance, tint);

        child.LocalRotation = Turn.Euler(-part.Pitch, 0, 0);
        if (part.SpinSpeed != 0)
            child.Add<Spin>(s => s.Speed = part.SpinSpeed);

        foreach (var smaller in part.Parts)
            child.Add(smaller, appearance, tint);
    });
}
